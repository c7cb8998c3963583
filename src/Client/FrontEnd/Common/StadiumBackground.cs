using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>The stadium behind a match's teams, mostly by night: lights and colours in front of it shine then.</summary>
internal static class StadiumBackground
{
    // Beyond the edges, which would show when the screen trembles.
    private const float Bleed = 30;

    private static readonly Color s_moonlight = new(0.5f, 0.6f, 0.95f);

    /// <param name="screen">What it fills.</param>
    /// <param name="above">How far the picture reaches beyond the upper edge: the more, the higher lies the grass.</param>
    /// <param name="light">Left out, it is the moon's.</param>
    public static void Add(SceneObject screen, float above, Color? light = null)
    {
        var picture = TitlePicture.Add(screen, hasHeroes: false);
        picture.Object.Rect.Stretch(-Bleed, -Bleed, -Bleed, -above);
        picture.Color = light ?? s_moonlight;
    }
}

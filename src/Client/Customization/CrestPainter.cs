using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>Keeps one team's crest as a texture.</summary>
public sealed class CrestPainter
{
    public const int CREST_FULL_WIDTH = 512;
    public const int CREST_FULL_HEIGHT = 512;

    public UserTeam? myTeam { get; set; }

    public PaintedTexture? crestTexture { get; private set; }

    public void redraw() => crestTexture = prepareTexture(myTeam, null, null, crestTexture);

    /// <summary>Paints the team's own crest, whatever the other customization says.</summary>
    /// <returns>The texture, or the given one untouched while there is no look or nothing to paint with.</returns>
    public static PaintedTexture? prepareTexture(
        UserTeam? myTeam, CustomizationInstance? myCustomization, byte[]? pixels, PaintedTexture? canvas) =>
        myTeam?.Customization is { } customization && CrestRenderer.Instance is { } renderer
            ? renderer.PaintCustomization(customization, canvas, CREST_FULL_WIDTH)
            : canvas;
}

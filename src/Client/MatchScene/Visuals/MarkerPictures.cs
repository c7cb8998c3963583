using Zendria.Client.Foundation;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The markers under the players' feet. They are white: the side's colour comes on top.</summary>
internal static class MarkerPictures
{
    public static PlayerManager.PlayerMarker Circle { get; } =
        new("circle", Find("circle"), Find("circle-filled"), Find("circle-glow"), Find("circle-own"));

    public static PlayerManager.PlayerMarker Powerup { get; } = Circle with
    {
        name = "power-up", normalTexture = Find("powerup-filled"), filledTexture = Find("powerup-filled"),
    };

    /// <summary>The ring around a selected player.</summary>
    public static Texture Selection { get; } = Find("selection");

    /// <summary>In the colour of the shirt, under everybody.</summary>
    public static Texture Team { get; } = Find("team");

    /// <summary>Round the shirt's colour: black on grass or a white shirt still has an edge.</summary>
    public static Texture Rim { get; } = Find("rim");

    // A marker without its picture shows nothing, not a white square.
    private static Texture Find(string name) => DataWrangler.GetTexture("Pictures/markers/" + name) ?? new PixelTexture(1, 1);
}

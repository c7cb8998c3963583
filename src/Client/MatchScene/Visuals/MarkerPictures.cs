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

    public static Texture Ball { get; } = Find("ball");

    /// <summary>In the colour of the shirt, under everybody.</summary>
    public static Texture Team { get; } = Find("team");

    /// <summary>Below that, so that it also stands out from grass of its own colour.</summary>
    public static Texture TeamRim { get; } = Find("team-rim");

    // A marker without its picture shows nothing, not a white square.
    private static Texture Find(string name) => DataWrangler.GetTexture("Pictures/markers/" + name) ?? new PixelTexture(1, 1);
}

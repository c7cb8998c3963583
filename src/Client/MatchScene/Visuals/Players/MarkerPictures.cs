using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Players;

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

    /// <summary>The ball as it is seen through whoever stands before it.</summary>
    public static Texture HiddenBall => field ??= PaintedTexture.Create("Hidden ball", 128, 128, static canvas =>
    {
        using var shade = Brush.Fill(new SKColor(0x90101840), 4);
        using var white = Brush.Fill(SKColors.White);
        using var patch = Brush.Fill(new SKColor(0xFF26305A));
        canvas.DrawCircle(64, 64, 56, shade);
        canvas.DrawCircle(64, 64, 50, white);
        canvas.DrawCircle(64, 64, 15, patch);
        using var round = Shapes.Circle(64, 64, 45);
        canvas.ClipPath(round, SKClipOperation.Intersect, true);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.25f) * MathF.Tau / 5);
            canvas.DrawCircle(64 + 43 * cos, 64 + 43 * sin, 13, patch);
        }
    });

    // A marker without its picture shows nothing, not a white square.
    private static Texture Find(string name) => DataWrangler.GetTexture("Pictures/markers/" + name) ?? new PixelTexture(1, 1);
}

using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>The markers under the players' feet, painted once. They are white: the side's colour comes on top.</summary>
internal static class MarkerPictures
{
    private const int Size = 256;
    private const float Middle = Size / 2f;

    public static PlayerManager.PlayerMarker Circle { get; } = new(
        "circle", Paint(canvas => Ring(canvas, 96, 13)), Paint(PaintFilled), Paint(PaintGlow), Paint(PaintOwn));

    public static PlayerManager.PlayerMarker Powerup { get; } = Circle with
    {
        name = "power-up", normalTexture = Paint(PaintStar), filledTexture = Paint(PaintStar),
    };

    /// <summary>The ring around a selected player.</summary>
    public static Texture Selection { get; } = Paint(static canvas =>
    {
        // Four arcs, so that its turning is seen.
        using var arc = Brush.Stroke(SKColors.White, 14);
        for (var quarter = 0; quarter < 4; quarter++)
            canvas.DrawArc(SKRect.Create(14, 14, Size - 28, Size - 28), quarter * 90 + 14, 62, false, arc);
    });

    private static PaintedTexture Paint(Action<SKCanvas> paint)
    {
        var picture = new PaintedTexture(Size, Size) { Name = "Marker" };
        picture.Paint(paint);
        return picture;
    }

    private static void Ring(SKCanvas canvas, float radius, float width)
    {
        using var soft = Brush.Stroke(SKColors.White.WithAlpha(90), width * 2, 7);
        using var line = Brush.Stroke(SKColors.White, width);
        canvas.DrawCircle(Middle, Middle, radius, soft);
        canvas.DrawCircle(Middle, Middle, radius, line);
    }

    private static void PaintFilled(SKCanvas canvas)
    {
        using var face = Brush.Fill(SKColors.White.WithAlpha(130));
        canvas.DrawCircle(Middle, Middle, 92, face);
        Ring(canvas, 96, 16);
    }

    /// <summary>A ring with a notch on each side: this player waits for his orders.</summary>
    private static void PaintOwn(SKCanvas canvas)
    {
        Ring(canvas, 96, 13);
        using var notch = Brush.Fill(SKColors.White);
        for (var side = 0; side < 4; side++)
        {
            using var tip = SKPath.ParseSvgPathData("M112 44 L144 44 L128 66 Z");
            canvas.DrawPath(tip, notch);
            canvas.RotateDegrees(90, Middle, Middle);
        }
    }

    private static void PaintGlow(SKCanvas canvas)
    {
        using var light = Brush.Fill(SKColors.White.WithAlpha(190), 24);
        canvas.DrawCircle(Middle, Middle, 70, light);
    }

    private static void PaintStar(SKCanvas canvas)
    {
        Ring(canvas, 84, 12);
        using var ray = Brush.Fill(SKColors.White);
        for (var i = 0; i < 8; i++)
        {
            using var tip = SKPath.ParseSvgPathData("M114 36 L142 36 L128 4 Z");
            canvas.DrawPath(tip, ray);
            canvas.RotateDegrees(45, Middle, Middle);
        }
    }
}

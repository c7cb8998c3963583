using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>
/// The tiles' pictures by <see cref="TileIcon"/>: blue plates to run to, yellow ones for a pass along the ground,
/// orange ones for a high ball. Those for hovering are white outlines, which take the side's colour.
/// </summary>
internal static class TilePictures
{
    private const int Size = 256;
    private static readonly SKColor Ink = new(0xFF1B2145);

    public static IReadOnlyList<Texture> Main { get; } =
    [
        Paint("Move", static canvas => Plate(canvas, 0xFF9BE0FF, 0xFF2E8BF0, Run)),
        Paint("Low kick", static canvas => Plate(canvas, 0xFFFFEE8A, 0xFFF7B51E, Pass)),
        Paint("Move and low kick", static canvas => Plate(canvas, 0xFF9BE0FF, 0xFF2E8BF0, Pass)),
        Paint("Lob", static canvas => Plate(canvas, 0xFFFFB27A, 0xFFEE5A1C, Lift)),
        Paint("Move and lob", static canvas => Plate(canvas, 0xFF9BE0FF, 0xFF2E8BF0, Lift)),
    ];

    public static IReadOnlyList<Texture> Hover { get; } =
    [
        Paint("Could move", static canvas => Outline(canvas, Dot)),
        Paint("Could kick low", static canvas => Outline(canvas, static c => Ring(c, 128, 128))),
        Paint("Could move and kick low", static canvas => Outline(canvas, static c => { Dot(c); Ring(c, 128, 128); })),
        Paint("Could kick high", static canvas => Outline(canvas, static c => { Ring(c, 128, 148); Chevron(c, 70, SKColors.White); })),
        Paint("Could move and kick high", static canvas => Outline(canvas, static c => { Dot(c); Ring(c, 128, 128); Chevron(c, 54, SKColors.White); })),
    ];

    public static Texture Flash { get; } = Paint("Flash", static canvas =>
    {
        using var light = Brush.Fill(SKColors.White, 4);
        canvas.DrawRoundRect(SKRect.Create(16, 16, 224, 224), 46, 46, light);
    });

    private static PaintedTexture Paint(string name, Action<SKCanvas> paint)
    {
        var picture = new PaintedTexture(Size, Size) { Name = name };
        picture.Paint(paint);
        return picture;
    }

    private static void Plate(SKCanvas canvas, uint upper, uint lower, Action<SKCanvas> symbol)
    {
        using var shade = Brush.Fill(Ink.WithAlpha(110), 5);
        using var edge = Brush.Fill(SKColors.White);
        using var face = Brush.Shade(24, 232, upper, lower);
        canvas.DrawRoundRect(SKRect.Create(16, 22, 224, 224), 46, 46, shade);
        canvas.DrawRoundRect(SKRect.Create(16, 14, 224, 224), 46, 46, edge);
        canvas.DrawRoundRect(SKRect.Create(27, 25, 202, 202), 36, 36, face);
        symbol(canvas);
    }

    private static void Run(SKCanvas canvas)
    {
        using var ring = Brush.Stroke(SKColors.White.WithAlpha(235), 15);
        canvas.DrawCircle(128, 126, 44, ring);
        using var dot = Brush.Fill(SKColors.White);
        canvas.DrawCircle(128, 126, 17, dot);
    }

    private static void Pass(SKCanvas canvas) => Ball(canvas, 52, 50, 152);

    private static void Lift(SKCanvas canvas)
    {
        Chevron(canvas, 44, Ink);
        Ball(canvas, 66, 88, 126);
    }

    private static void Ball(SKCanvas canvas, float x, float y, float size) => IconSet.Ball.Paint(canvas, SKRect.Create(x, y, size, size));

    private static void Outline(SKCanvas canvas, Action<SKCanvas> symbol)
    {
        using var face = Brush.Fill(SKColors.White.WithAlpha(70));
        using var edge = Brush.Stroke(SKColors.White, 14);
        canvas.DrawRoundRect(SKRect.Create(22, 22, 212, 212), 42, 42, face);
        canvas.DrawRoundRect(SKRect.Create(22, 22, 212, 212), 42, 42, edge);
        symbol(canvas);
    }

    private static void Dot(SKCanvas canvas)
    {
        using var dot = Brush.Fill(SKColors.White);
        canvas.DrawCircle(128, 128, 20, dot);
    }

    private static void Ring(SKCanvas canvas, float x, float y)
    {
        using var ring = Brush.Stroke(SKColors.White, 15);
        canvas.DrawCircle(x, y, 44, ring);
    }

    private static void Chevron(SKCanvas canvas, float top, SKColor color)
    {
        using var line = Brush.Stroke(color, 17);
        using var tip = Shapes.Build(path => path.AddPoly([new SKPoint(90, top + 34), new SKPoint(128, top), new SKPoint(166, top + 34)], false));
        canvas.DrawPath(tip, line);
    }
}

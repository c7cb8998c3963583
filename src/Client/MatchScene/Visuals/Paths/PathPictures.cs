/*
 * Paints the textures for runs, kicks and warnings in code. Each texture property is filled by a
 * static initializer through Paint, which makes a named texture of the given size and draws on its
 * canvas; the two kick arrows share PaintArrow and differ in their colours. Shapes with a rim are
 * drawn twice, the dark one first and the face over it.
 */
using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>The pictures of planned orders, painted once.</summary>
internal static class PathPictures
{
    /// <summary>
    /// Static initializers run from top to bottom, so this has to stay above the pictures that use
    /// it.
    /// </summary>
    private static readonly SKColor Ink = new(0xFF1B2145);

    /// <summary>Tail on the left, head on the right. What is white takes the player's colour.</summary>
    public static Texture Ribbon { get; } = Paint("Ribbon", 512, 256, static canvas =>
    {
        // Its thin middle is stretched along the whole way.
        using var arrow = Shapes.Svg("M96 84 L300 84 L300 20 L488 128 L300 236 L300 172 L96 172 A44 44 0 0 1 96 84 Z").Softened(16);
        // A stroke lies half on each side of the outline and the face covers the inner half, so 11
        // of the 22 show.
        using var edge = Brush.Stroke(Ink, 22);
        using var face = Brush.Fill(SKColors.White);
        canvas.DrawPath(arrow, edge);
        canvas.DrawPath(arrow, face);
    });

    public static Texture StepDot { get; } = Paint("Step dot", 64, 64, static canvas =>
    {
        using var dot = Brush.Fill(SKColors.White);
        canvas.DrawCircle(32, 32, 26, dot);
    });

    public static Texture KickDot { get; } = Paint("Kick dot", 64, 64, static canvas =>
    {
        using var edge = Brush.Fill(Ink);
        using var dot = Brush.Fill(SKColors.White);
        // The rim is what the smaller circle leaves: 28 - 21 = 7.
        canvas.DrawCircle(32, 32, 28, edge);
        canvas.DrawCircle(32, 32, 21, dot);
    });

    public static Texture LowArrow { get; } = PaintArrow("Low kick", 0xFFFFF0A0, 0xFFF7B51E);

    public static Texture HighArrow { get; } = PaintArrow("High kick", 0xFFFFC08A, 0xFFEE5A1C);

    public static Texture Warning { get; } = Paint("Lob warning", 256, 256, static canvas =>
    {
        using var sign = Shapes.Svg("M128 34 L232 216 L24 216 Z").Softened(26);
        using var edge = Brush.Stroke(Ink, 16);
        using var face = Brush.Fill(SKColors.White);
        using var mark = Brush.Stroke(Ink, 22);
        canvas.DrawPath(sign, edge);
        canvas.DrawPath(sign, face);
        canvas.DrawLine(128, 98, 128, 148, mark);
        // One unit long, so the stroke's width of 22 makes it the dot of the exclamation mark.
        canvas.DrawLine(128, 186, 128, 187, mark);
    });

    public static Material Flat(Texture picture, Color color) => new(ShaderNames.Flat) { MainTexture = picture, Color = color };

    // Points up. The shaft grows out of nothing at the kicker's feet.
    private static PaintedTexture PaintArrow(string name, uint head, uint shaft) => Paint(name, 128, 512, canvas =>
    {
        using var arrow = Shapes.Svg("M64 12 L118 112 L84 112 L84 500 L44 500 L44 112 L10 112 Z").Softened(10);
        using var edge = Brush.Stroke(Ink, 10);
        using var face = Brush.Shade(12, 500, head, shaft);
        using var fade = Brush.Shade(260, 506, SKColors.Black, SKColors.Transparent);
        // DstIn keeps what is already on the canvas in proportion to the fade's alpha: all of it
        // down to 260, half at 383, nothing from 506. The rectangle must therefore come last and
        // cover the picture.
        fade.BlendMode = SKBlendMode.DstIn;
        canvas.DrawPath(arrow, edge);
        canvas.DrawPath(arrow, face);
        canvas.DrawRect(0, 0, 128, 512, fade);
    });

    private static PaintedTexture Paint(string name, int width, int height, Action<SKCanvas> paint)
    {
        var picture = new PaintedTexture(width, height) { Name = name };
        picture.Paint(paint);
        return picture;
    }
}

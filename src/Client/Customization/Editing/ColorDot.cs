/*
 * Paints discs over one another, each smaller than the last: shadow, dark rim, white ring, thin
 * line and colour, with the gloss from Light on top. Sizes are shares of the radius, which is half
 * the box's shorter side. Besides fixed colours, Paint depends on Face and the box's size, and
 * Describe puts both into the key.
 */
using SkiaSharp;

namespace Zendria.Client.Customization.Editing;

/// <summary>A glossy ball of colour in a white ring.</summary>
public sealed class ColorDot : PaintedGraphic
{
    /// <summary>
    /// The shadow leaves the box: at radius 50 its disc ends 5 + 49 - 50 = 4 below the rim, before
    /// the blur.
    /// </summary>
    protected override float Spill => 6;

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(ColorDot), Color: (uint)Face, Width: context.Box.Width, Height: context.Box.Height);

    /// <summary>
    /// Opaque even for a pale or hidden colour, or the discs beneath would tint the ball.
    /// </summary>
    private SKColor Face => (ShownColor with { A = 1 }).ToSkia();

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        var (middle, radius) = (new SKPoint(box.MidX, box.MidY), MathF.Min(box.Width, box.Height) / 2);
        Fill(canvas, middle with { Y = middle.Y + radius * 0.1f }, radius * 0.98f, new SKColor(0x50101438), blur: radius * 0.06f);
        Fill(canvas, middle, radius, Theme.Colors.Ink.ToSkia());
        Fill(canvas, middle, radius * 0.9f, SKColors.White);
        Fill(canvas, middle, radius * 0.74f, Theme.Colors.Ink.WithAlpha(0.22f).ToSkia());
        Fill(canvas, middle, radius * 0.71f, Face);
        Light(canvas, middle, radius * 0.71f);
    }

    private static void Light(SKCanvas canvas, SKPoint middle, float radius)
    {
        using var ball = Brush.Fill(SKColors.White);
        // The centre lies 0.35 of a radius above the middle, so a reach of 1.35 ends exactly at
        // the ball's lowest point, where the shade is deepest.
        ball.Shader = SKShader.CreateRadialGradient(
            new SKPoint(middle.X, middle.Y - radius * 0.35f), radius * 1.35f,
            [new SKColor(0x3CFFFFFF), new SKColor(0x00FFFFFF), new SKColor(0x30101438)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(middle, radius, ball);
        using var shine = Brush.Fill(new SKColor(0x8CFFFFFF), radius * 0.05f);
        canvas.DrawOval(middle.X, middle.Y - radius * 0.6f, radius * 0.42f, radius * 0.17f, shine);
    }

    private static void Fill(SKCanvas canvas, SKPoint middle, float radius, SKColor color, float blur = 0)
    {
        using var paint = Brush.Fill(color, blur);
        canvas.DrawCircle(middle, radius, paint);
    }
}

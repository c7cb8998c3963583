using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Masks;

/// <summary>
/// Draws masks in a box of 256 x 256 with the strokes of the icon family: dark outline, light from above.
/// The mask's white stays white, half light is a colour's deeper tone, and black is ink.
/// </summary>
internal sealed class MaskPen(SKCanvas canvas)
{
    public const float Box = 256;
    private const float Outline = 8;
    private const float UpperLight = 0.2f;
    private const float LowerLight = 0.8f;

    public SKCanvas Canvas => canvas;

    /// <summary>A closed shape. <paramref name="twin"/> adds its mirror image on the other side of the middle.</summary>
    public static SKPath Shape(string data, float soft = 0, bool twin = false)
    {
        var path = Shapes.Svg(data);
        if (!twin) return path.Softened(soft);
        using (path) return path.WithMirror().Softened(soft);
    }

    public void Solid(string data, SKColor tone, float soft = 5, bool twin = false)
    {
        using var path = Shape(data, soft, twin);
        Solid(path, tone);
    }

    public void Solid(SKPath path, SKColor tone)
    {
        using (var outline = Brush.Stroke(Tone.Ink, Outline * 2)) canvas.DrawPath(path, outline);
        Face(path, tone);
    }

    /// <summary>The lit face without outline, for details inside a solid.</summary>
    public void Face(string data, SKColor tone, float soft = 4, bool twin = false)
    {
        using var path = Shape(data, soft, twin);
        Face(path, tone);
    }

    public void Face(SKPath path, SKColor tone)
    {
        var bounds = path.Bounds;
        using (var face = Brush.Shade(bounds.Top, bounds.Bottom, tone.Bright(UpperLight), tone.Lit(LowerLight))) canvas.DrawPath(path, face);
        Rim(path, 7, SKColors.White.WithAlpha(165));
        Rim(path, -7, tone.Lit(0.56f).WithAlpha(170));
    }

    public void Flat(string data, SKColor color, float soft = 3, bool twin = false)
    {
        using var path = Shape(data, soft, twin);
        Flat(path, color);
    }

    public void Flat(SKPath path, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.DrawPath(path, paint);
    }

    public void Line(string data, float width = 7, SKColor? color = null, bool twin = false)
    {
        using var path = Shape(data, 0, twin);
        Line(path, width, color);
    }

    public void Line(SKPath path, float width = 7, SKColor? color = null)
    {
        using var paint = Brush.Stroke(color ?? Tone.Ink, width);
        canvas.DrawPath(path, paint);
    }

    public void Disc(float x, float y, float radius, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.DrawCircle(x, y, radius, paint);
    }

    private void Rim(SKPath path, float depth, SKColor color)
    {
        using var moved = path.Moved(0, depth);
        using var rim = path.Op(moved, SKPathOp.Difference);
        if (rim == null) return;
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        using var paint = Brush.Fill(color, 0.8f);
        canvas.DrawPath(rim, paint);
        canvas.Restore();
    }
}

namespace Zendria.Engine.Ui.Icons;

/// <summary>
/// Every icon is drawn in a box of 256 x 256 through these few strokes. That is what makes them a family:
/// soft shadow, dark outline, light at the top, shade at the bottom.
/// </summary>
public static class IconBrush
{
    public const float Box = 256;
    private const float Outline = 9;

    public static readonly SKColor Ink = new(0xFF1B2145);
    private static readonly SKColor s_shadow = new(0x50101838);

    public static void Solid(this SKCanvas canvas, SKPath shape, uint upper, uint lower)
    {
        canvas.Save();
        canvas.Translate(0, 9);
        using (var shadow = Brush.Stroke(s_shadow, Outline * 2, 4))
            canvas.DrawPath(shape, shadow);
        canvas.Restore();
        using (var outline = Brush.Stroke(Ink, Outline * 2))
            canvas.DrawPath(shape, outline);
        canvas.Face(shape, upper, lower);
    }

    /// <summary>The lit face without outline, for details inside a solid.</summary>
    public static void Face(this SKCanvas canvas, SKPath shape, uint upper, uint lower)
    {
        var bounds = shape.Bounds;
        using var face = Brush.Shade(bounds.Top, bounds.Bottom, new SKColor(upper), new SKColor(lower));
        canvas.DrawPath(shape, face);
        canvas.Rim(shape, 7, new SKColor(0x88FFFFFF));
        canvas.Rim(shape, -8, new SKColor(0x38101838));
    }

    public static void Flat(this SKCanvas canvas, SKPath shape, uint color)
    {
        using var paint = Brush.Fill(new SKColor(color));
        canvas.DrawPath(shape, paint);
    }

    public static void Line(this SKCanvas canvas, SKPath shape, uint color, float width)
    {
        using var paint = Brush.Stroke(new SKColor(color), width);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A slanted band of light across a shape.</summary>
    public static void Shine(this SKCanvas canvas, SKPath shape, float x, float width)
    {
        using var band = Shapes.Svg($"M{x} 0 h{width} l-90 256 h-{width} Z");
        using var lit = band.Op(shape, SKPathOp.Intersect);
        canvas.Flat(lit, 0x55FFFFFF);
    }

    private static void Rim(this SKCanvas canvas, SKPath shape, float depth, SKColor color)
    {
        using var moved = shape.Moved(0, depth);
        using var rim = shape.Op(moved, SKPathOp.Difference);
        using var paint = Brush.Fill(color, 0.8f);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        canvas.DrawPath(rim, paint);
        canvas.Restore();
    }
}

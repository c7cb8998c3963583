/*
 * Paints a garment's light picture in three layers, through Paint. The outline is stroked around
 * the softened shape, then parts, light and seams go inside a clip to that shape, and the laces
 * come last without the clip. PaintPart sets the base light, which PaintLight raises or lowers in
 * the red channel alone. GarmentPictures inverts the same Fit to find its points, so the two
 * pictures line up.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Garments;

/// <summary>
/// Light, lines and outline of a flat garment. Red is the light: full at <see cref="FullLight"/>, beyond it the cloth turns
/// white. Green marks sleeves, blue the dark lines.
/// </summary>
internal static class GarmentMask
{
    private const byte FullLight = 204;
    private const float Outline = 12, Rim = 5;
    private static readonly SKColor s_white = new(255, 0, 0);
    private static readonly SKColor s_ink = new(FullLight, 0, 255);

    /// <summary>Makes room in the box for the outline and the rim.</summary>
    public static SKMatrix Fit { get; } = SKMatrix.CreateScale(0.9f, 0.9f, 128, 128);

    public static void Paint(SKCanvas canvas, Cut cut, Part[] parts)
    {
        // The matrix stays changed after the call, so the caller must not count on the old one.
        canvas.Concat(Fit);
        using var shape = Shapes.Svg(cut.Outline).Softened(7);
        // A stroke lies half outside the edge: width 34 reaches 17 out, the next one 12 and the
        // ink 6. The inner halves disappear under the parts.
        Stroke(canvas, shape, s_white, (Outline + Rim) * 2);
        // Between white and ink nothing of the cloth may show.
        Stroke(canvas, shape, new SKColor(255, 0, 255), Outline * 2);
        Stroke(canvas, shape, s_ink, Outline);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        foreach (var part in parts) PaintPart(canvas, part);
        PaintLight(canvas, shape, cut);
        Stroke(canvas, cut.Seams, new SKColor(FullLight, 0, 255, 190), 5);
        canvas.Restore();
        // Drawn after the clip is lifted, so laces may leave the shape. Widths 15 and 7 leave 4 of
        // ink on both sides.
        Stroke(canvas, cut.Laces, s_ink, 15);
        Stroke(canvas, cut.Laces, s_white, 7);
    }

    private static void PaintPart(SKCanvas canvas, Part part)
    {
        using var piece = Shapes.Svg(part.Outline);
        using var paint = Brush.Shade(30, 230, Light(part.Light, part.IsSleeve), Light(part.Light * 0.8f, part.IsSleeve));
        // A smoothed edge would give green values between 0 and 255, neither sleeve nor body.
        paint.IsAntialias = false;
        canvas.DrawPath(piece, paint);
    }

    private static void PaintLight(SKCanvas canvas, SKPath shape, Cut cut)
    {
        using var gloss = Shapes.Svg(cut.Gloss);
        // Adds to red: 204 becomes 230, which is beyond full light.
        using (var shine = Brush.Fill(new SKColor(26, 0, 0))) Blend(canvas, gloss, shine, SKBlendMode.Plus);
        // What the copy moved up and left does not cover is a strip along the right and lower
        // edges.
        using var lit = shape.Moved(-15, -9);
        using var shade = shape.Op(lit, SKPathOp.Difference);
        // Multiplying by 186 / 255 takes red from 204 to about 149, while 255 leaves green and
        // blue as they are.
        using (var dark = Brush.Fill(new SKColor(186, 255, 255))) Blend(canvas, shade, dark, SKBlendMode.Multiply);
        using var folds = Shapes.Svg(cut.Folds);
        using var crease = Brush.Stroke(new SKColor(176, 255, 255), 6);
        Blend(canvas, folds, crease, SKBlendMode.Multiply);
    }

    private static void Blend(SKCanvas canvas, SKPath path, SKPaint paint, SKBlendMode mode)
    {
        paint.BlendMode = mode;
        canvas.DrawPath(path, paint);
    }

    private static void Stroke(SKCanvas canvas, string data, SKColor color, float width)
    {
        using var path = Shapes.Svg(data);
        Stroke(canvas, path, color, width);
    }

    private static void Stroke(SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var paint = Brush.Stroke(color, width);
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Light 1 gives 204 and 0.6 gives 122. Values above 1.25 would not fit a byte.
    /// </summary>
    private static SKColor Light(float light, bool isSleeve) => new((byte)(light * FullLight), (byte)(isSleeve ? 255 : 0), 0);
}

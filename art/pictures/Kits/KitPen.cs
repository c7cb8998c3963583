using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Kits;

/// <summary>Draws one part of a kit. Its box starts at 0, 0; cloth is plain colour, the light comes from the scene.</summary>
internal sealed class KitPen(SKCanvas canvas, float width, float height)
{
    private const float StitchLight = 0.8f;

    public float Width => width;

    public float Height => height;

    public void Fill(SKColor color) => Box(0, 0, width, height, color);

    public void Box(float x, float y, float boxWidth, float boxHeight, SKColor color)
    {
        // Edges that don't meet the part's border stay sharp: cloth has no soft steps.
        using var paint = Brush.Fill(color);
        canvas.DrawRect(x, y, boxWidth, boxHeight, paint);
    }

    public void Draw(string data, SKColor color, float soft = 0)
    {
        using var path = Shapes.Svg(data).Softened(soft);
        using var paint = Brush.Fill(color);
        canvas.DrawPath(path, paint);
    }

    public void Line(string data, float thickness, SKColor color)
    {
        using var path = Shapes.Svg(data);
        using var paint = Brush.Stroke(color, thickness);
        paint.StrokeCap = SKStrokeCap.Butt;
        paint.StrokeJoin = SKStrokeJoin.Miter;
        canvas.DrawPath(path, paint);
    }

    /// <summary>Fine ribs, as on collars and cuffs.</summary>
    public void Rib(SKColor color)
    {
        Fill(color);
        for (var x = 2f; x < width; x += 6) Box(x, 0, 2, height, color.Lit(StitchLight));
    }

    /// <summary>A seam: a thin shaded line.</summary>
    public void Seam(string data, SKColor color) => Line(data, 2, color.Lit(StitchLight));
}

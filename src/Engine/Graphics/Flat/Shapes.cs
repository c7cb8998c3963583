/*
 * Makes Skia paths for flat drawing, either from data and numbers or by reshaping a path that
 * exists. The makers go through Build, except Svg, which parses its text. Softened and Stroked
 * hand their path to Filled, which disposes it once the new outline is drawn from it, so go on
 * with the result and drop the input. Moved copies instead and leaves its source usable.
 */
namespace Zendria.Engine.Graphics.Flat;

public static class Shapes
{
    public static SKPath Svg(string data) =>
        SKPath.ParseSvgPathData(data) ?? throw new ArgumentException($"Not a path: {data}", nameof(data));

    public static SKPath Build(Action<SKPathBuilder> build)
    {
        using var builder = new SKPathBuilder();
        build(builder);
        return builder.Detach();
    }

    public static SKPath Round(float x, float y, float width, float height, float radius) =>
        Build(path => path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius));

    public static SKPath Circle(float x, float y, float radius) => Build(path => path.AddCircle(x, y, radius));

    /// <summary>
    /// Corners go clockwise from the top in steps of 36 degrees, even ones at the outer radius and
    /// odd ones at the inner. Around (0, 0) with outer 10, i = 0 gives (0, -10), which is up
    /// because y grows downwards.
    /// </summary>
    public static SKPath Star(float x, float y, float outer, float inner, float soft = 0)
    {
        const int points = 5;
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var radius = i % 2 == 0 ? outer : inner;
            corners[i] = new SKPoint(x + radius * sin, y - radius * cos);
        }
        return Build(path => path.AddPoly(corners, true)).Softened(soft);
    }

    /// <summary>Rounds every corner.</summary>
    public static SKPath Softened(this SKPath path, float radius)
    {
        // Here the caller gets the very same path back, still alive; with a radius above 0 it is
        // disposed and a new one returned.
        if (radius <= 0)
            return path;
        using var paint = new SKPaint();
        paint.PathEffect = SKPathEffect.CreateCorner(radius);
        return Filled(path, paint);
    }

    /// <summary>The outline of a stroke of the given width along the path.</summary>
    public static SKPath Stroked(this SKPath path, float width)
    {
        using var paint = Brush.Stroke(SKColors.White, width);
        return Filled(path, paint);
    }

    public static SKPath Moved(this SKPath path, float x, float y) => Build(copy => copy.AddPath(path, x, y, SKPathAddMode.Append));

    /// <summary>
    /// Takes the area that the paint would cover as a path of its own, then lets Simplify merge
    /// contours that overlap. It owns the path passed in.
    /// </summary>
    private static SKPath Filled(SKPath path, SKPaint paint)
    {
        using var outline = paint.GetFillPath(path);
        path.Dispose();
        return outline.Simplify();
    }
}

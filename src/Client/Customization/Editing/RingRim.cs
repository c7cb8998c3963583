using SkiaSharp;

namespace Zendria.Client.Customization.Editing;

/// <summary>The dark glass on which a ring picker's dots roll. Its middle is that of the chosen dot.</summary>
public sealed class RingRim : PaintedGraphic
{
    /// <summary>Of the arc, positive for one whose ends bend to the left.</summary>
    public float Radius { get; set; }

    public float Thickness { get; set; }

    /// <summary>From the middle to the upper end, in degrees.</summary>
    public float Above { get; set; }

    public float Below { get; set; }

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(RingRim), "", 0, HashCode.Combine(Radius, Thickness, Above, Below), context.Box.Width, context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        var radius = MathF.Abs(Radius);
        var circle = SKRect.Create(box.MidX - Radius - radius, box.MidY - radius, 2 * radius, 2 * radius);
        using var arc = Shapes.Build(path => path.AddArc(circle, Radius > 0 ? -Above : 180 - Below, Above + Below));
        Draw(canvas, arc, Theme.Colors.Ink.WithAlpha(0.9f), Thickness);
        Draw(canvas, arc, Color.Lerp(Theme.Colors.Night, Theme.Colors.SkyDeep, 0.35f), Thickness - 8);
    }

    private static void Draw(SKCanvas canvas, SKPath arc, Color color, float width)
    {
        using var paint = Brush.Stroke(color.ToSkia(), width);
        canvas.DrawPath(arc, paint);
    }
}

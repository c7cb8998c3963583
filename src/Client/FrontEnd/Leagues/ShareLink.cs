using SkiaSharp;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A line from a share in the bar down, across, and down to its amount.</summary>
public sealed class ShareLink : PaintedGraphic
{
    private const float Thickness = 5;

    public Color Ink { get; set; }

    /// <summary>Where the line begins, as a fraction of the width.</summary>
    public float From { get; set; }

    public float To { get; set; }

    /// <summary>From the upper edge down to the part across.</summary>
    public float Bend { get; set; }

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(ShareLink), "", (uint)Ink.ToSkia(), HashCode.Combine(From, To, Bend), context.Box.Width, context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        var (from, to) = (box.Left + From * box.Width, box.Left + To * box.Width);
        // A step no wider than that would look like a kink.
        if (Math.Abs(to - from) < 2 * Thickness) from = to;
        using var line = Shapes.Build(path =>
        {
            path.MoveTo(from, box.Top + Thickness / 2);
            path.LineTo(from, box.Top + Bend);
            path.LineTo(to, box.Top + Bend);
            path.LineTo(to, box.Bottom - Thickness / 2);
        });
        using var paint = Brush.Stroke(Ink.ToSkia(), Thickness);
        canvas.DrawPath(line, paint);
    }
}

/*
 * Paints a speech bubble as one path, a rounded slab with a tail at its lower left, and mirrors it
 * for the user's own messages. Describe names side and size; Paint draws the fill and then the
 * border. ConvoMessageController sets IsOwn and the size, and keeps its text clear of the tail by
 * adding Tail to the padding on that side.
 */
using SkiaSharp;

namespace Zendria.Client.FrontEnd.Chat;

/// <summary>The ground of something that was said, with a tail towards the speaker.</summary>
public sealed class SpeechBubble : PaintedGraphic
{
    public const float Tail = 16;

    private const float Radius = 26, Border = 3;

    private static readonly Color s_own = Color.Lerp(Theme.Colors.Sky, Theme.Colors.Snow, 0.45f);

    /// <summary>The user himself, who stands at the right.</summary>
    public bool IsOwn { get; set; }

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(SpeechBubble), "", 0, IsOwn ? 1 : 0, context.Box.Width, context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        // Drawn for a speaker at the left.
        if (IsOwn) canvas.Scale(-1, 1, box.MidX, 0);
        // A stroke lies half on each side of its path, so the shape is drawn in by 1.5 to keep the
        // border of 3 inside the box.
        using var shape = Outline(SKRect.Inflate(box, -Border / 2, -Border / 2));
        var (face, edge) = IsOwn ? (s_own, Theme.Colors.SkyDeep) : (Theme.Colors.Snow, Theme.Panels.Row.BorderColor);
        using (var fill = Brush.Fill(face.ToSkia())) canvas.DrawPath(shape, fill);
        using (var line = Brush.Stroke(edge.ToSkia(), Border)) canvas.DrawPath(shape, line);
        canvas.Restore();
    }

    private static SKPath Outline(SKRect box)
    {
        using var slab = Shapes.Round(box.Left + Tail, box.Top, box.Width - Tail, box.Height, Radius);
        using var tail = Shapes.Build(path =>
        {
            path.MoveTo(box.Left + Tail + Radius, box.Bottom);
            path.LineTo(box.Left, box.Bottom);
            path.QuadTo(box.Left + Tail, box.Bottom - 8, box.Left + Tail, box.Bottom - Radius - 6);
            path.LineTo(box.Left + Tail + Radius, box.Bottom - Radius);
            path.Close();
        });
        // The tail overlaps the slab, and their union has no edge between them for the border to
        // follow.
        return slab.Op(tail, SKPathOp.Union);
    }
}

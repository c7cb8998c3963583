using System.Numerics;

namespace Zendria.Engine.Ui;

public sealed partial class ScrollView
{
    private const float ShortestThumb = 48;
    private const float ThumbMargin = 10;

    /// <summary>Shows along the right edge which part of the content is visible; none for no such mark.</summary>
    public Graphic? Thumb { get; set; }

    private void ShowThumb()
    {
        if (Thumb is not { } thumb) return;
        var (hidden, view) = (Hidden.Y, Viewport.Rect.Height - ThumbMargin * 2);
        thumb.Color = thumb.Color.WithAlpha(Vertical && hidden > 1 ? 0.55f : 0);
        if (hidden <= 1) return;
        var length = MathF.Round(Math.Max(ShortestThumb, view * view / (view + hidden)));
        var rect = thumb.Object.Rect;
        rect.SizeDelta = rect.SizeDelta with { Y = length };
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = -ThumbMargin - (1 - VerticalPosition) * (view - length) };
    }
}

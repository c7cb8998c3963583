namespace Zendria.Engine.Ui;

public sealed partial class ScrollView
{
    private const float ShortestThumb = 48;
    private const float ThumbMargin = 3;
    private const float SoftEdge = 28, SoftSide = 56;

    /// <summary>Track of <see cref="Thumb"/>. Hidden while everything fits, and in a view too low for it.</summary>
    public RectTransform? Bar { get; set; }

    /// <summary>Shows on the bar which part of the content is visible; none for no such mark.</summary>
    public RectTransform? Thumb { get; set; }

    /// <summary>What clips the content; it fades out towards an edge that hides more of it.</summary>
    public Mask? Edges { get; set; }

    private void ShowThumb()
    {
        if (Bar is not { } bar || Thumb is not { } thumb) return;
        var (hidden, room) = (Hidden.Y, bar.Rect.Height - ThumbMargin * 2);
        var isShown = Vertical && hidden > 1 && room > ShortestThumb;
        bar.Object.SetActive(isShown);
        if (!isShown) return;
        var view = Viewport.Rect.Height;
        var length = MathF.Round(Math.Max(ShortestThumb, room * view / (view + hidden)));
        thumb.SizeDelta = thumb.SizeDelta with { Y = length };
        thumb.AnchoredPosition = new Vector2(0, -ThumbMargin - (1 - VerticalPosition) * (room - length));
    }

    private void SoftenEdges()
    {
        if (Edges is not { } edges) return;
        var (hidden, left, above) = (Hidden, -Offset.X, Offset.Y);
        if (Vertical) (edges.FadeAbove, edges.FadeBelow) = (Math.Clamp(above, 0, SoftEdge), Math.Clamp(hidden.Y - above, 0, SoftEdge));
        if (Horizontal) (edges.FadeLeft, edges.FadeRight) = (Math.Clamp(left, 0, SoftSide), Math.Clamp(hidden.X - left, 0, SoftSide));
    }
}

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A line from a share in the bar down, across, and down to its amount.</summary>
internal sealed class ShareLink
{
    private const float Width = 5;

    private readonly RectTransform _share;
    private readonly RectTransform _amount;
    private readonly RectTransform _span;
    private readonly RectTransform[] _lines;

    /// <param name="share">Where the line begins. The bar is as wide as all amounts together.</param>
    /// <param name="amount">Where it ends.</param>
    /// <param name="color">The line's colour.</param>
    /// <param name="height">From the share down to the amount.</param>
    /// <param name="bend">From the share down to the part across.</param>
    public ShareLink(SceneObject share, SceneObject amount, Color color, float height, float bend)
    {
        (_share, _amount) = (share.Rect, amount.Rect);
        _span = Draw(share.Parent!, color, Anchor.Bottom, Anchor.Center, Width);
        _span.AnchoredPosition = new Vector2(0, -bend);
        _lines = [_span, Draw(share, color, Anchor.Bottom, Anchor.Top, bend), Draw(amount, color, Anchor.Top, Anchor.Bottom, height - bend)];
    }

    public void SetActive(bool active)
    {
        foreach (var line in _lines) line.Object.SetActive(active);
    }

    /// <summary>After the share has moved.</summary>
    public void Stretch()
    {
        var (from, to) = (MiddleOf(_share), MiddleOf(_amount));
        (_span.AnchorMin, _span.AnchorMax) = (new Vector2(Math.Min(from, to), 0), new Vector2(Math.Max(from, to), 0));
    }

    private static float MiddleOf(RectTransform part) => (part.AnchorMin.X + part.AnchorMax.X) / 2;

    private static RectTransform Draw(SceneObject parent, Color color, Vector2 anchor, Vector2 pivot, float height)
    {
        var line = parent.AddImage("Link", null);
        line.Color = color;
        var rect = line.Object.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (anchor, anchor, pivot);
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(Width, height), Vector2.Zero);
        return rect;
    }
}

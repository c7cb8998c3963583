namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A line from a share in the bar down, across, and down to its amount.</summary>
internal sealed class ShareLink
{
    private const float Width = 5;

    private readonly RectTransform _top;
    private readonly RectTransform _span;
    private readonly RectTransform _bottom;

    /// <param name="share">Where the line begins.</param>
    /// <param name="amount">Where it ends.</param>
    /// <param name="color">The line's colour.</param>
    /// <param name="height">From the share down to the amount.</param>
    /// <param name="bend">From the share down to the part across.</param>
    public ShareLink(SceneObject share, SceneObject amount, Color color, float height, float bend)
    {
        _top = Draw(share, color, new Vector2(0.5f, 0), Anchor.Top, bend);
        _bottom = Draw(amount, color, Anchor.Top, Anchor.Bottom, height - bend);
        _span = Draw(_top.Object, color, Anchor.Bottom, Anchor.Left, Width);
    }

    public void SetActive(bool active)
    {
        _top.Object.SetActive(active);
        _bottom.Object.SetActive(active);
    }

    /// <summary>After the share has moved.</summary>
    public void Stretch()
    {
        var way = _top.ToLocal(_bottom.Position).X;
        _span.Pivot = way < 0 ? Anchor.Right : Anchor.Left;
        _span.AnchoredPosition = new Vector2(way < 0 ? Width / 2 : -Width / 2, 0);
        _span.SetSize(new Vector2(Math.Abs(way) + Width, Width));
    }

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

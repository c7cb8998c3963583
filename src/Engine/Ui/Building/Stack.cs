namespace Zendria.Engine.Ui;

/// <summary>
/// Lays its children below each other, or side by side. Those with a length of their own keep it, the others share
/// what is left; hidden ones take no room. Build one with <see cref="Stacking"/>.
/// </summary>
public sealed class Stack : Component
{
    // Room enough for the scroll bar of the left one.
    private const float HalvesGap = 48;

    private readonly Dictionary<(SceneObject Child, bool InRow), float> _lengths = [];
    private int _laid;

    /// <summary>Side by side instead of below each other.</summary>
    public bool IsRow { get; set; }

    /// <summary>Side by side as long as the window is wide. Heights and the gap don't count then, but widths do.</summary>
    public bool FollowsWindow { get; set; }

    /// <summary>What stays free between two children.</summary>
    public float Gap { get; set; }

    /// <summary>As high as its children need; for the content of a scroll view.</summary>
    public bool Grows { get; set; }

    private float ShownGap => FollowsWindow && LiesInRow ? HalvesGap : Gap;

    private bool LiesInRow => FollowsWindow ? App.Graphics.IsWide : IsRow;

    /// <param name="child">Whose length it is.</param>
    /// <param name="length">In canvas units.</param>
    /// <param name="inRow">It is a width, not a height.</param>
    public void SetLength(SceneObject child, float length, bool inRow)
    {
        if (inRow != IsRow && !FollowsWindow)
            throw new InvalidOperationException($"\"{child.Name}\" doesn't stand in a {(inRow ? "row" : "stack")}.");
        _lengths[(child, inRow)] = length;
        Lay();
    }

    /// <summary>Lays the children now. It also happens by itself when one comes, goes or changes.</summary>
    public void Lay()
    {
        var (count, used) = Measure();
        var gaps = ShownGap * Math.Max(0, count - 1);
        if (Grows) Object.Rect.SetSize(Object.Rect.Rect.Size with { Y = used + gaps });
        var room = LiesInRow ? Object.Rect.Rect.Size.X : Object.Rect.Rect.Size.Y;
        var free = CountFlexible();
        var share = free == 0 ? 0 : Math.Max(0, (room - used - gaps) / free);
        var place = 0f;
        foreach (var child in Object.Children)
        {
            if (!child.ActiveSelf) continue;
            var length = FindLength(child) ?? share;
            Place(child.Rect, place, length);
            place += length + ShownGap;
        }
        _laid = Fingerprint();
    }

    // After all others: what they show, hide or add is in place before the picture is drawn.
    protected override void OnAfterFrame()
    {
        if (Fingerprint() != _laid) Lay();
    }

    private (int Count, float Used) Measure()
    {
        var (count, used) = (0, 0f);
        foreach (var child in Object.Children)
            if (child.ActiveSelf) (count, used) = (count + 1, used + (FindLength(child) ?? 0));
        return (count, used);
    }

    private int CountFlexible()
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (child.ActiveSelf && FindLength(child) is null) count++;
        return count;
    }

    private float? FindLength(SceneObject child) => _lengths.TryGetValue((child, LiesInRow), out var length) ? length : null;

    private void Place(RectTransform rect, float start, float length)
    {
        var isRow = LiesInRow;
        var (min, max) = isRow ? (Anchor.BottomLeft, Anchor.TopLeft) : (Anchor.TopLeft, Anchor.TopRight);
        (rect.AnchorMin, rect.AnchorMax) = (min, max);
        rect.OffsetMin = isRow ? new Vector2(start, 0) : new Vector2(0, -start - length);
        rect.OffsetMax = isRow ? new Vector2(start + length, 0) : new Vector2(0, -start);
    }

    private int Fingerprint()
    {
        var hash = new HashCode();
        hash.Add(Object.Rect.Rect.Size);
        hash.Add(Gap);
        hash.Add(LiesInRow);
        foreach (var child in Object.Children)
            if (child.ActiveSelf) hash.Add(child.GetHashCode());
        return hash.ToHashCode();
    }
}

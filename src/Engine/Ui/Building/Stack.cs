namespace Zendria.Engine.Ui;

/// <summary>
/// Lays its children below each other, or side by side. Those with a length of their own keep it, the others share
/// what is left; hidden ones take no room. Build one with <see cref="Stacking"/>.
/// </summary>
public sealed class Stack : Component
{
    private readonly Dictionary<SceneObject, float> _lengths = [];
    private int _laid;

    /// <summary>Side by side instead of below each other.</summary>
    public bool IsRow { get; set; }

    /// <summary>What stays free between two children.</summary>
    public float Gap { get; set; }

    /// <summary>As high as its children need; for the content of a scroll view.</summary>
    public bool Grows { get; set; }

    public void SetLength(SceneObject child, float length)
    {
        _lengths[child] = length;
        Lay();
    }

    /// <summary>Lays the children now. It also happens by itself when one comes, goes or changes.</summary>
    public void Lay()
    {
        var (count, used) = Measure();
        var gaps = Gap * Math.Max(0, count - 1);
        if (Grows) Object.Rect.SetSize(Object.Rect.Rect.Size with { Y = used + gaps });
        var room = IsRow ? Object.Rect.Rect.Size.X : Object.Rect.Rect.Size.Y;
        var free = CountFlexible();
        var share = free == 0 ? 0 : Math.Max(0, (room - used - gaps) / free);
        var place = 0f;
        foreach (var child in Object.Children)
        {
            if (!child.ActiveSelf) continue;
            var length = _lengths.GetValueOrDefault(child, share);
            Place(child.Rect, place, length);
            place += length + Gap;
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
            if (child.ActiveSelf) (count, used) = (count + 1, used + _lengths.GetValueOrDefault(child));
        return (count, used);
    }

    private int CountFlexible()
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (child.ActiveSelf && !_lengths.ContainsKey(child)) count++;
        return count;
    }

    private void Place(RectTransform rect, float start, float length)
    {
        var (min, max) = IsRow ? (Anchor.BottomLeft, Anchor.TopLeft) : (Anchor.TopLeft, Anchor.TopRight);
        (rect.AnchorMin, rect.AnchorMax) = (min, max);
        rect.OffsetMin = IsRow ? new Vector2(start, 0) : new Vector2(0, -start - length);
        rect.OffsetMax = IsRow ? new Vector2(start + length, 0) : new Vector2(0, -start);
    }

    private int Fingerprint()
    {
        var hash = new HashCode();
        hash.Add(Object.Rect.Rect.Size);
        hash.Add(Gap);
        foreach (var child in Object.Children)
            if (child.ActiveSelf) hash.Add(child.GetHashCode());
        return hash.ToHashCode();
    }
}

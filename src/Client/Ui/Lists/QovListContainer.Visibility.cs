namespace Zendria.Client.Ui.Lists;

public partial class QovListContainer<T>
{
    private int _firstVisible = -1;
    private int _lastVisible = -1;
    private Vector2 _trackedSize;

    /// <summary>Rows outside of the viewport are turned off.</summary>
    public bool trackVisiblity { get; set; }

    /// <summary>Index of a row that stays on wherever it is; -1 for none.</summary>
    public int visibilityExclusion { get; set; } = -1;

    public void OnScroll(Vector2 position)
    {
        if (trackVisiblity) UpdateVisibility();
    }

    public void UpdateVisibility()
    {
        if (myScroller is not { } scroller) return;
        var count = Math.Min(_existingItems.Count, _dataItems.Count);
        FindVisible(scroller, count);
        for (var i = 0; i < count; i++)
        {
            var row = _existingItems[i];
            var visible = i == visibilityExclusion || i >= _firstVisible && i <= _lastVisible;
            if (visible == row.IsVisible) continue;
            if (visible) row.EnteredVisibility();
            else row.ExitedVisibility();
        }
    }

    /// <summary>Whether a row only peeks in at the left or right edge of the view.</summary>
    public bool IsCutOff(QovListItem<T> row)
    {
        if (myScroller is not { } scroller) return false;
        var (view, area) = (scroller.Object.Rect.WorldArea, row.Object.Rect.WorldArea);
        var seen = Math.Min(view.Max.X, area.Max.X) - Math.Max(view.Min.X, area.Min.X);
        // A list that still glides the last bit to its row shows it already.
        return seen < 0.9f * Math.Min(view.Width, area.Width);
    }

    // A window that grows shows more rows without being scrolled.
    private void TrackSize()
    {
        if (!trackVisiblity || _trackedSize == ViewSize) return;
        _trackedSize = ViewSize;
        UpdateVisibility();
    }

    // By the content's own measures: a dialog that only begins to grow takes nothing of the screen yet, nor does any row.
    private void FindVisible(ScrollView scroller, int count)
    {
        var (viewport, content) = (scroller.Viewport.Rect, scroller.Content.LocalPosition);
        var view = viewport with { Min = viewport.Min - new Vector2(content.X, content.Y) };
        (_firstVisible, _lastVisible) = (count, -1);
        for (var i = 0; i < count; i++)
        {
            if (!view.Overlaps(PlaceOf(_existingItems[i].Object.Rect))) continue;
            _firstVisible = Math.Min(_firstVisible, i);
            _lastVisible = i;
        }
    }

    private static Rect PlaceOf(RectTransform row)
    {
        var (rect, scale, place) = (row.Rect, row.LocalScale.X, row.LocalPosition);
        return new Rect(new Vector2(place.X, place.Y) + rect.Min * scale, rect.Size * scale);
    }
}

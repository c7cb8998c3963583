namespace Zendria.Client.Ui.Lists;

/// <summary>
/// Shows data items as rows, columns or a grid in a scroll view, which it shares its object with. Rows are made once
/// and bound to other items when the data changes.
/// </summary>
public partial class QovListContainer<T> : Component, IPointerDrag, IPointerWheel
{
    private readonly List<T> _dataItems = [];
    private readonly List<QovListItem<T>> _existingItems = [];
    private readonly Stack<QovListItem<T>> _spareItems = [];
    private bool _dirty;
    private bool _createdEventInvokeScheduled;

    /// <summary>Raised at the end of every frame in which the rows were bound anew.</summary>
    public event Action? itemsCreated;

    /// <summary>What the rows are made in; by default the content of the scroll view.</summary>
    public RectTransform contentPanel
    {
        get => field ??= myScroller?.Content ?? throw new InvalidOperationException($"The list \"{Object.Name}\" has no content.");
        set;
    }

    public ScrollView? myScroller { get => field ??= Object.GetComponent<ScrollView>(); set; }

    /// <summary>Shown while there are no items.</summary>
    public Shutter? emptySign { get; set; }

    public Template listItemTemplate { get => Need(field); set; }

    /// <summary>Size of a row before scaling. A width of 0 fills the content from side to side.</summary>
    public Vector2 itemSize { get; set; }

    /// <summary>Follow the last row, like a button for more.</summary>
    public IReadOnlyList<SceneObject> listSuffix { get; set; } = [];

    /// <summary>Rows that are no longer needed wait for the list to grow again.</summary>
    public bool neverDestroy { get; set; }

    public int Count => _dataItems.Count;

    public IReadOnlyList<QovListItem<T>> ItemControllers => _existingItems;

    public void Add(T item)
    {
        _dataItems.Add(item);
        _dirty = true;
    }

    public void Add(IEnumerable<T> items)
    {
        _dataItems.AddRange(items);
        _dirty = true;
    }

    /// <summary>Replaces all items and shows them at once.</summary>
    public void Set(IEnumerable<T> items)
    {
        // The new items may come from the old ones.
        var next = items.ToArray();
        _dataItems.Clear();
        _dataItems.AddRange(next);
        RecreateItems();
    }

    public void Remove(T item) => _dirty |= _dataItems.Remove(item);

    public void Clear()
    {
        if (_dataItems.Count == 0) return;
        _dataItems.Clear();
        _dirty = true;
    }

    /// <summary>Refreshes the rows that show this item.</summary>
    public void UpdateItem(T item)
    {
        foreach (var row in _existingItems)
            if (AreEqual(row.MyItem, item)) row.RefreshData();
    }

    public void RefreshExistingData()
    {
        foreach (var row in _existingItems) row.RefreshData();
    }

    /// <summary>Ends all rows; the data stays.</summary>
    public void DestroyCreatedItems()
    {
        foreach (var row in _existingItems.Concat(_spareItems)) row.Object.Destroy();
        _existingItems.Clear();
        _spareItems.Clear();
        contentPanel.SetSize(contentPanel.Rect.Size with { X = paddingLeft + paddingRight + ItemWidth });
    }

    protected override void OnCreated()
    {
        myScroller ??= contentPanel.Object.Parent?.Parent?.GetComponent<ScrollView>();
        if (myScroller is not { } scroller) return;
        scroller.ValueChanged += OnScroll;
        scroller.Revealer = TrySnapTo;
    }

    protected override void OnFrame()
    {
        if (_dirty) RecreateItems();
        else Fit();
        TrackSize();
        if (myScroller is { } scroller) Settle(scroller, App.Clock.Delta);
    }

    protected override void OnAfterFrame()
    {
        if (!_createdEventInvokeScheduled) return;
        _createdEventInvokeScheduled = false;
        itemsCreated?.Invoke();
    }

    private static bool AreEqual(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);
}

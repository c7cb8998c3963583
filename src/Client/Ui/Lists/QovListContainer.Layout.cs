namespace Zendria.Client.Ui.Lists;

public partial class QovListContainer<T>
{
    private const float LeastGap = 8;

    private float _fittedRoom;

    /// <summary>With no columns, items fill this many rows one column after another.</summary>
    public int rows { get; set; }

    /// <summary>Items fill this many columns one row after another.</summary>
    public int columns { get; set; }

    /// <summary>Rows that are there already move with it.</summary>
    public float paddingTop
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (_existingItems.Count == 0) return;
            PlaceAll();
            FitContent();
        }
    }

    public float paddingBottom { get; set; }

    public float paddingLeft { get; set; }

    public float paddingRight { get; set; }

    public float hSpacing { get; set; }

    public float vSpacing { get; set; }

    /// <summary>Whether the content takes the width of its columns.</summary>
    public bool setWidth { get; set; }

    /// <summary>Whether the content takes the height of its rows.</summary>
    public bool setHeight { get; set; }

    public float scale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (_existingItems.Count == 0) return;
            PlaceAll();
            FitContent();
        }
    } = 1;

    /// <summary>A single row, or rows that fill the content, grow up to this scale as long as all of them fit into the view. 0 leaves the scale alone.</summary>
    public float mostScale { get; set; }

    /// <summary>
    /// As many columns as the view has room for, side by side over its whole width. Rows that fill the content need a
    /// <see cref="leastWidth"/> for it.
    /// </summary>
    public bool fitsColumns { get; set; }

    /// <summary>What a row that fills the content wants before there may be another one beside it.</summary>
    public float leastWidth { get; set; }

    /// <summary>
    /// The item that begins the second column where two fit: each is read downwards, like chapters. 0 fills row after row.
    /// </summary>
    public int secondColumn
    {
        get;
        set
        {
            if (field == value) return;
            (field, _fittedRoom) = (value, 0);
        }
    }

    /// <summary>How many items the second column takes. Those behind them go on below the first.</summary>
    public int secondColumnCount { get; set; } = int.MaxValue;

    private bool FillsContent => itemSize.X <= 0;

    private float ItemWidth => FillsContent ? FillingWidth : itemSize.X;

    private float FillingWidth
    {
        get
        {
            var count = Math.Max(1, columns);
            return Math.Max(0, (contentPanel.Rect.Width - paddingLeft - paddingRight) / scale - (count - 1) * hSpacing) / count;
        }
    }

    private void RecreateItems()
    {
        _dirty = false;
        Fit();
        for (var i = 0; i < _dataItems.Count; i++) Bind(i);
        DropSurplus();
        PlaceSuffix();
        FitContent();
        if (_dataItems.Count > 0) emptySign?.Hide();
        else emptySign?.Show();
        _createdEventInvokeScheduled = true;
        if (trackVisiblity) UpdateVisibility();
    }

    private void Bind(int index)
    {
        var isNew = index == _existingItems.Count;
        var row = isNew ? MakeRow(index) : _existingItems[index];
        row.MyIndex = index;
        row.MyItem = _dataItems[index];
        if (isNew) row.Object.SetActive(true);
    }

    private QovListItem<T> MakeRow(int index)
    {
        if (_spareItems.TryPop(out var row)) Place(row.Object.Rect, index);
        else row = listItemTemplate.Instantiate<QovListItem<T>>(contentPanel.Object, made => Place(made.Rect, index));
        _existingItems.Add(row);
        return row;
    }

    private void DropSurplus()
    {
        for (var i = _existingItems.Count - 1; i >= _dataItems.Count; i--)
        {
            var row = _existingItems[i];
            _existingItems.RemoveAt(i);
            if (neverDestroy)
            {
                row.Object.SetActive(false);
                _spareItems.Push(row);
            }
            else
            {
                row.Object.Destroy();
            }
        }
    }

    private void Fit()
    {
        if (fitsColumns) FitColumns();
        else if (mostScale > 0 && _dataItems.Count > 0) FitRow();
    }

    private void FitRow()
    {
        var room = ViewSize.X - paddingLeft - paddingRight;
        scale = Math.Clamp(room / (_dataItems.Count * (itemSize.X + hSpacing) - hSpacing), 1, mostScale);
    }

    private void FitColumns()
    {
        var (width, gap) = FillsContent ? (leastWidth, vSpacing) : (itemSize.X, LeastGap);
        var view = ViewSize - new Vector2(paddingLeft + paddingRight, paddingTop + paddingBottom);
        var fit = new ColumnFit(view, new Vector2(width, itemSize.Y), gap, secondColumn, secondColumnCount);
        if (FillsContent && mostScale > 0) scale = Math.Clamp(fit.FindScale(_dataItems.Count + listSuffix.Count), 1, mostScale);
        var room = view.X / scale;
        if (room == _fittedRoom || room < itemSize.X) return;
        _fittedRoom = room;
        columns = fit.CountColumns(scale);
        hSpacing = FillsContent ? gap : columns > 1 ? (room - columns * width) / (columns - 1) : 0;
        PlaceAll();
        FitContent();
        if (trackVisiblity) UpdateVisibility();
    }

    private void PlaceAll()
    {
        for (var i = 0; i < _existingItems.Count; i++) Place(_existingItems[i].Object.Rect, i);
    }

    private void PlaceSuffix()
    {
        for (var i = 0; i < listSuffix.Count; i++)
        {
            listSuffix[i].SetParent(contentPanel.Object, keepWorld: false);
            Place(listSuffix[i].Rect, _dataItems.Count + i);
            listSuffix[i].SetActive(true);
        }
    }

    private void FitContent()
    {
        var (column, row) = (0, 0);
        for (var i = _dataItems.Count + listSuffix.Count - 1; i >= 0; i--)
        {
            var cell = CellOf(i);
            (column, row) = (Math.Max(column, cell.Column), Math.Max(row, cell.Row));
        }
        var size = contentPanel.Rect.Size;
        if (setWidth) size.X = paddingLeft + paddingRight + (ItemWidth * (column + 1) + hSpacing * column) * scale;
        if (setHeight) size.Y = paddingTop + paddingBottom + (itemSize.Y * (row + 1) + vSpacing * row) * scale;
        contentPanel.SetSize(size);
    }

    private void Place(RectTransform rect, int index)
    {
        var (column, row) = CellOf(index);
        var step = new Vector2(ItemWidth + hSpacing, itemSize.Y + vSpacing) * scale;
        // A single column moves along with the content.
        var fills = FillsContent && columns <= 1 && scale == 1;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.TopLeft, fills ? Anchor.TopRight : Anchor.TopLeft, Anchor.TopLeft);
        rect.SizeDelta = new Vector2(fills ? -paddingLeft - paddingRight : ItemWidth, itemSize.Y);
        rect.LocalScale = new Vector3(scale);
        rect.AnchoredPosition = new Vector2(paddingLeft + column * step.X, -paddingTop - row * step.Y);
    }

    private (int Column, int Row) CellOf(int index)
    {
        if (columns == 2 && secondColumn > 0)
        {
            if (index < secondColumn) return (0, index);
            return index - secondColumn < secondColumnCount ? (1, index - secondColumn) : (0, index - secondColumnCount);
        }
        if (columns >= 1 && rows >= 0) return (index % columns, index / columns);
        return columns == 0 && rows >= 1 ? (index / rows, index % rows) : (0, index);
    }
}

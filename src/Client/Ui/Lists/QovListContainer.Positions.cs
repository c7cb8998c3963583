namespace Zendria.Client.Ui.Lists;

// Each axis counts as one strip of cells of the template's size, without scale.
public partial class QovListContainer<T>
{
    private Vector2 ViewSize => myScroller?.Viewport.Rect.Size ?? Vector2.Zero;

    private int ColumnCount => columns > 0 ? Math.Min(Count, columns - 1) : Count;

    private int RowCount => rows > 0 ? Math.Min(Count, rows - 1) : Count;

    /// <summary>The scroll position that centres an item's column; 0 if all columns fit.</summary>
    public float CalculateNormalizedHorizontalPosition(int index)
    {
        var column = columns != 0 ? index % columns : index;
        var (width, view) = (ItemWidth, ViewSize.X);
        var hidden = paddingLeft + Count * width + Math.Min(0, Count - 1) * hSpacing + paddingRight - view;
        var place = width / 2 + column * width + paddingLeft + Math.Min(0, column - 1) * hSpacing - view / 2;
        return hidden > 0 ? Math.Clamp(place / hidden, 0, 1) : 0;
    }

    /// <summary>The scroll position that centres an item's row; 1, the top, if all rows fit.</summary>
    public float CalculateNormalizedVerticalPosition(int index)
    {
        var row = rows != 0 ? index % rows : index;
        var (height, view) = (itemSize.Y, ViewSize.Y);
        var hidden = paddingTop + Count * height + Math.Min(0, Count - 1) * vSpacing + paddingBottom - view;
        var place = height / 2 + row * height + paddingTop + Math.Min(0, row - 1) * vSpacing - view / 2;
        return hidden > 0 ? 1 - Math.Clamp(place / hidden, 0, 1) : 1;
    }

    public float GetClosestColumnForHorizontalPositionF(float position)
    {
        var (width, view) = (ItemWidth, ViewSize.X);
        var hidden = ColumnCount * width + paddingLeft + paddingRight - view;
        return (view / 2 + hidden * position - paddingLeft - width / 2) / width;
    }

    public float GetClosestRowForVerticalPositionF(float position)
    {
        var (height, view) = (itemSize.Y, ViewSize.Y);
        var hidden = RowCount * height + paddingTop + paddingBottom - view;
        return (view / 2 + (1 - position) * hidden - paddingTop - height / 2) / height;
    }

    public int GetClosestColumnForHorizontalPosition(float position) =>
        Limit((int)MathF.Round(GetClosestColumnForHorizontalPositionF(position)), ColumnCount);

    public int GetClosestRowForVerticalPosition(float position) =>
        Limit((int)MathF.Round(GetClosestRowForVerticalPositionF(position)), RowCount);

    public int GetClosestItemIndexForPosition(Vector2 position)
    {
        // A single row or column counts as none.
        var column = Math.Max(0, GetClosestColumnForHorizontalPosition(position.X));
        var row = Math.Max(0, GetClosestRowForVerticalPosition(position.Y));
        if (rows > 0) return row + column * rows;
        return columns > 0 ? column + row * columns : column;
    }

    public int GetClosestItemIndexForCurrentPosition() =>
        GetClosestItemIndexForPosition(myScroller?.NormalizedPosition ?? Vector2.UnitY);

    /// <summary>Of a grid: scrolled no further than it takes to see all of an item's row.</summary>
    private float GridPosition(int index)
    {
        var (hidden, step) = (contentPanel.Rect.Height - ViewSize.Y, (itemSize.Y + vSpacing) * scale);
        var end = paddingTop + CellOf(index).Row * step + itemSize.Y * scale;
        return hidden > 0 ? 1 - Math.Clamp((end - ViewSize.Y) / hidden, 0, 1) : 1;
    }

    // No cells at all give -1, which the position functions take for the first cell of a single row or column.
    private static int Limit(int cell, int count) => cell < 0 ? 0 : Math.Min(cell, count - 1);
}

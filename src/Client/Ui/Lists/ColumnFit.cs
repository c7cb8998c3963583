namespace Zendria.Client.Ui.Lists;

/// <summary>How many columns a list has room for, and how large its items can be.</summary>
/// <param name="room">What the items may fill of the view.</param>
/// <param name="item">What one of them wants before it grows.</param>
/// <param name="gap">Between two of them.</param>
/// <param name="secondColumn">The item that begins it; 0 fills row after row.</param>
/// <param name="secondColumnCount">How many it takes at most.</param>
internal readonly struct ColumnFit(Vector2 room, Vector2 item, float gap, int secondColumn, int secondColumnCount)
{
    public int CountColumns(float scale) =>
        Math.Clamp((int)((room.X / scale + gap) / (item.X + gap)), 1, secondColumn > 0 ? 2 : int.MaxValue);

    /// <summary>As large as all items still fit. Where they have to be scrolled anyway, they fill the width.</summary>
    public float FindScale(int count)
    {
        var (most, best) = (CountColumns(1), 0f);
        for (var columns = 1; columns <= most; columns++)
            best = Math.Max(best, Math.Min(ScaleOf(room.X, columns, item.X), ScaleOf(room.Y, CountRows(count, columns), item.Y)));
        return best >= 1 ? best : ScaleOf(room.X, most, item.X);
    }

    private int CountRows(int count, int columns)
    {
        if (columns != 2 || secondColumn == 0) return (count + columns - 1) / columns;
        var second = Math.Min(count - secondColumn, secondColumnCount);
        return Math.Max(count - second, second);
    }

    private float ScaleOf(float length, int parts, float part) => length / Math.Max(1, parts * (part + gap) - gap);
}

namespace Zendria.Engine.Ui.Tools;

/// <summary>Gives the controls of a panel their places: from left to right, row below row.</summary>
public sealed class ToolRows(Rect area, float height = 26)
{
    private const float Gap = 4;
    private float _x;
    private float _y;

    /// <summary>The next place in this row.</summary>
    /// <param name="width">0 takes the rest of the row, a negative number leaves so much of it.</param>
    /// <param name="rows">How many rows it is high.</param>
    public Rect Next(float width = 0, int rows = 1)
    {
        if (width <= 0) width += area.Width - _x;
        var place = new Rect(area.Min.X + _x, area.Min.Y + _y, width, rows * (height + Gap) - Gap);
        _x += width + Gap;
        return place;
    }

    public void NewRow() => (_x, _y) = (0, _y + height + Gap);
}

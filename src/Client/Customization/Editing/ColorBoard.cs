/*
 * Show builds one cell for each colour and keeps them in palette order, so a cell's index is the
 * number that Chosen reports and Choose takes. A click only raises Chosen; the mark moves when
 * Choose is called. Cells are placed by anchors, and OnFrame places them anew only when the room
 * asks for another number of columns.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.Customization.Editing;

/// <summary>All colours of a palette at once, where there is room for them. A click takes one.</summary>
public sealed class ColorBoard : Component
{
    private const float Margin = 12, Air = 2, Ring = 4;

    // Around the chosen one.
    private static readonly PanelStyle s_mark = new(60, Theme.Colors.Sun, Theme.Colors.SunDeep) { Border = 2, BorderColor = Theme.Colors.Ink };

    private readonly List<SceneObject> _cells = [];
    private SceneObject? _grid;
    private Panel? _mark;
    private int _columns;

    /// <summary>Hears the place of the colour.</summary>
    public event Action<int>? Chosen;

    public void Show(IReadOnlyList<Color> colors, int chosen)
    {
        _grid?.Destroy();
        _grid = Object.AddGroup("Grid");
        _grid.Rect.Stretch(Margin, Margin + 3, Margin, Margin - 3);
        _cells.Clear();
        foreach (var (i, color) in colors.Index())
        {
            var cell = _grid.AddGroup("Color");
            var dot = cell.AddGroup("Dot").AddComponent<ColorDot>(dot => dot.Color = color).Fill(Air + Ring, Air + Ring, Air + Ring, Air + Ring);
            cell.AddComponent<CustomButton>(button => (button.Face, button.Colors) = (dot, new ControlColors())).Clicked += () => Chosen?.Invoke(i);
            _cells.Add(cell);
        }
        Place(FindColumns());
        Choose(chosen);
    }

    public void Choose(int chosen)
    {
        _mark?.Object.Destroy();
        _mark = null;
        // A number outside the palette, such as -1, leaves the board without a mark.
        if (_cells.ElementAtOrDefault(chosen) is not { } cell) return;
        _mark = cell.AddPanel("Chosen", s_mark).Fill(Air, Air, Air, Air);
        _mark.CatchesPointer = false;
        // Behind the dot, so that only its rim shows around it.
        _mark.Object.SiblingIndex = 0;
    }

    protected override void OnFrame()
    {
        if (FindColumns() is var columns && columns != _columns) Place(columns);
    }

    // So many that a cell is about as high as it is wide.
    private int FindColumns()
    {
        // 24 cells in a room of 600 x 400 give sqrt(24 * 600 / 400) = 6 columns, thus 4 rows of
        // 100 x 100 cells. The lower limits of 1 keep an empty room from dividing by zero.
        var room = _grid?.Rect.Rect.Size ?? Vector2.One;
        return Math.Max(1, (int)MathF.Round(MathF.Sqrt(_cells.Count * Math.Max(1, room.X) / Math.Max(1, room.Y))));
    }

    private void Place(int columns)
    {
        _columns = columns;
        var grid = new Vector2(columns, (_cells.Count + columns - 1) / columns);
        foreach (var (i, cell) in _cells.Index())
        {
            // Anchors count from the bottom, so rows are turned over: 10 cells in 4 columns make 3
            // rows, and cell 5 gets (1, 3 - 1 - 1), the middle row.
            var corner = new Vector2(i % columns, grid.Y - 1 - i / columns);
            (cell.Rect.AnchorMin, cell.Rect.AnchorMax) = (corner / grid, (corner + Vector2.One) / grid);
        }
    }
}

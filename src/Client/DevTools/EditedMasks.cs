using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.DevTools;

/// <summary>The movement or the kick masks of a player type: which of them is edited, and which cell the pointer is on.</summary>
/// <param name="tiles">Shows them.</param>
/// <param name="values">How many values a cell goes through.</param>
internal abstract class EditedMasks(TileManager tiles, string name, int values)
{
    private const int NewSide = 7, SmallestSide = 3, LargestSide = 17, MostMasks = 3;

    private FPoint _cell = new(-1, -1);

    public string Name => name;

    public int Current { get; private set; }

    /// <summary>The tiles show where this leads to.</summary>
    public abstract bool IsShown { get; set; }

    protected TileManager Tiles => tiles;

    /// <summary>As on the button that chooses these masks.</summary>
    public abstract string Describe(PlayerType type);

    public abstract int CountOf(PlayerType type);

    public MatrixMask MaskOf(PlayerType type) => Get(type, Current) ?? throw new InvalidOperationException($"{type.Tag} has no such mask.");

    public bool HasRoom(PlayerType type) => CountOf(type) < MostMasks;

    /// <summary>Goes on from the last mask to the first one, and back.</summary>
    public void Choose(PlayerType type, int index)
    {
        var count = CountOf(type);
        Current = (index + count) % count;
    }

    /// <summary>Another type may have fewer masks.</summary>
    public void ShowOnTiles(PlayerType type)
    {
        Current = Math.Min(Current, CountOf(type) - 1);
        Override(Current);
    }

    /// <summary>An empty mask at the end, where one can only stay.</summary>
    public void Add(PlayerType type)
    {
        var mask = new MatrixMask(NewSide, NewSide, 0);
        mask.SetMaskValueC(0, 0, 1, false);
        mask.CalculateSteps();
        Set(type, CountOf(type), mask);
    }

    public static bool CanGrow(int side) => side % 2 == 1 && side < LargestSide;

    public static bool CanShrink(int side) => side % 2 == 1 && side > SmallestSide;

    public void Resize(PlayerType type, int columns, int rows)
    {
        var mask = MaskOf(type);
        var resized = mask.GetResized(mask.Width + columns, mask.Height + rows);
        resized.CalculateSteps();
        Set(type, Current, resized);
    }

    /// <summary>Remembers the cell that lies on a tile. The away side sees every mask turned by half a turn.</summary>
    public void Point(PlayerInstance player, FPoint tile)
    {
        var mask = MaskOf(player.BasePlayer.Type);
        var way = player.MatchTeamID == 1 ? -1 : 1;
        _cell = new FPoint(mask.CenterX + way * (tile.X - player.PosX), mask.CenterY + way * (tile.Y - player.PosY));
    }

    /// <summary>Gives the cell its next value, and its mirror images the same.</summary>
    /// <returns>False outside the mask.</returns>
    public bool Toggle(PlayerType type, bool mirrorColumn, bool mirrorRow)
    {
        var mask = MaskOf(type);
        var (x, y) = (_cell.X, _cell.Y);
        if (!mask.inBounds(x, y))
        {
            EngineLog.Error($"Out of bounds ({name.ToLowerInvariant()}) : {x}, {y}");
            return false;
        }
        var value = (mask.GetMaskValueUL(x, y, false) + 1) % values;
        var (farX, farY) = (mirrorColumn ? mask.Width - 1 - x : x, mirrorRow ? mask.Height - 1 - y : y);
        foreach (var (column, row) in new[] { (x, y), (farX, y), (x, farY), (farX, farY) }) mask.SetMaskValueUL(column, row, value, false);
        mask.CalculateSteps();
        return true;
    }

    protected abstract MatrixMask? Get(PlayerType type, int index);

    protected abstract void Set(PlayerType type, int index, MatrixMask mask);

    protected abstract void Override(int index);

    protected int Count(PlayerType type, int value)
    {
        var mask = MaskOf(type);
        return Enumerable.Range(0, mask.Width).Sum(x => Enumerable.Range(0, mask.Height).Count(y => mask.GetMaskValueUL(x, y, false) == value));
    }
}

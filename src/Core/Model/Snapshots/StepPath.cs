namespace Zendria.Core.Model;

/// <summary>The tiles that a run or a kick passes, from the first one after the player to the target.</summary>
internal sealed class StepPath
{
    private readonly FPoint[] _tiles;

    public StepPath(int longestSide) => _tiles = new FPoint[(2 * longestSide) + 1];

    public int Count { get; private set; }

    public FPoint this[int step] => _tiles[step];

    public void Clear(FPoint standing)
    {
        _tiles[0] = standing;
        Count = 0;
    }

    /// <summary>Takes the mask's way to the target; stays empty when there is none or it doesn't fit.</summary>
    public void Follow(MatrixMask? mask, FPoint from, FPoint target, bool away)
    {
        Clear(from);
        var path = mask is null ? null : FindTiles(mask, from, target, away);
        if (path is null || path.Length > _tiles.Length)
            return;

        path.CopyTo(_tiles, 0);
        Count = path.Length;
    }

    /// <returns>The way in tiles of the pitch, or none when the target is out of reach.</returns>
    public static FPoint[]? FindTiles(MatrixMask mask, FPoint from, FPoint target, bool away) =>
        FindPath(mask, from, target, away) is { } path
            ? Array.ConvertAll(path, cell => ToPitch(mask, from, cell, away))
            : null;

    /// <returns>The way in cells of the mask, or none when the target is out of reach.</returns>
    public static FPoint[]? FindPath(MatrixMask mask, FPoint from, FPoint target, bool away)
    {
        var x = target.X - from.X + mask.CenterX;
        var y = target.Y - from.Y + mask.CenterY;
        if (away)
            (x, y) = (mask.Width - x - 1, mask.Height - y - 1);

        if (!mask.inBounds(x, y))
            return null;

        if (mask.steps is null)
            mask.CalculateSteps();

        return mask.steps?[x, y];
    }

    // The away side sees every mask turned by half a turn.
    private static FPoint ToPitch(MatrixMask mask, FPoint from, FPoint cell, bool away)
    {
        var (x, y) = away ? (mask.Width - 1 - cell.X, mask.Height - 1 - cell.Y) : (cell.X, cell.Y);
        return new FPoint(from.X + x - mask.CenterX, from.Y + y - mask.CenterY);
    }
}

namespace Zendria.Core.Model;

// The order in which neighbours are visited decides between equal paths. Recorded matches depend on it.
public sealed partial class MatrixMask
{
    private const float Diagonal = 0.70710677f;

    private static readonly (int X, int Y)[] s_neighbours =
        [(0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1)];

    /// <summary>The ways to the cells. Absent until <see cref="CalculateSteps"/> has run.</summary>
    public StepTable? steps { get; private set; }

    private FPoint Center => new(CenterX, CenterY);

    /// <returns>Whether every cell that is in reach got a path.</returns>
    public bool CalculateSteps()
    {
        steps = new StepTable(this);
        return steps.IsComplete;
    }

    /// <summary>Straight lines to every cell, whatever lies between.</summary>
    public List<FPoint>[][] anglePath() => ForEachCell(AnglePathTo);

    /// <summary>Ways around closed cells. They are settled in queue order and are not always the shortest.</summary>
    /// <param name="free">Treats every cell as open.</param>
    /// <param name="useStartingDiagonalBias">Prefers to begin with the diagonal step.</param>
    public List<FPoint>[][] floodFillPath(bool free, bool useStartingDiagonalBias)
    {
        var from = new GroundFlood(this, free, useStartingDiagonalBias).Run();
        return ForEachCell(cell => Retrace(from, cell));
    }

    /// <summary>Walks to whichever neighbour is nearest to the goal.</summary>
    /// <param name="reversed">Walks from the cell to the centre, then turns the path round.</param>
    public List<FPoint>[][] greedyPath(bool reversed) => ForEachCell(cell =>
    {
        var (current, goal) = reversed ? (cell, Center) : (Center, cell);
        List<FPoint> path = reversed ? [cell] : [];
        do
        {
            current = NearestNeighbour(current, goal);
            path.Add(current);
        }
        while (current != goal);

        if (reversed)
        {
            path.RemoveAt(path.Count - 1);
            path.Reverse();
        }

        return path;
    });

    private List<FPoint> AnglePathTo(FPoint target)
    {
        if (target == Center)
            return [target];

        var path = new List<FPoint>();
        for (var current = Center; current != target;)
        {
            current = StepTowards(current, target);
            path.Add(current);
        }

        return path;
    }

    private static List<FPoint> Retrace(FPoint?[,] from, FPoint target)
    {
        var path = new List<FPoint>();
        for (var cell = target; from[cell.X, cell.Y] is { } previous; cell = previous)
            path.Add(cell);

        path.Reverse();
        return path;
    }

    private FPoint StepTowards(FPoint current, FPoint target)
    {
        float dx = target.X - current.X;
        float dy = target.Y - current.Y;
        var length = MathF.Sqrt((dx * dx) + (dy * dy));
        var bestScore = -1f;
        FPoint? best = null;
        foreach (var next in Neighbours(current))
        {
            var (x, y) = (next.X - current.X, next.Y - current.Y);
            var unit = x != 0 && y != 0 ? Diagonal : 1f;
            var score = (dx / length * (x * unit)) + (dy / length * (y * unit));
            if (score > bestScore)
                (bestScore, best) = (score, next);
        }

        return best ?? throw new InvalidOperationException(
            $"Can't find an angle path, for some reason, at {current.X}, {current.Y}");
    }

    private FPoint NearestNeighbour(FPoint current, FPoint goal)
    {
        var bestDistance = int.MaxValue;
        FPoint? best = null;
        foreach (var next in Neighbours(current))
        {
            var (dx, dy) = (goal.X - next.X, goal.Y - next.Y);
            var distance = (dx * dx) + (dy * dy);
            if (distance < bestDistance)
                (bestDistance, best) = (distance, next);
        }

        return best ?? throw new InvalidOperationException(
            $"Can't find a greedy path, for some reason, at {current.X}, {current.Y}");
    }

    private IEnumerable<FPoint> Neighbours(FPoint cell)
    {
        foreach (var (x, y) in s_neighbours)
        {
            if (inBounds(cell.X + x, cell.Y + y))
                yield return new FPoint(cell.X + x, cell.Y + y);
        }
    }

    private T[][] ForEachCell<T>(Func<FPoint, T> read)
    {
        var table = new T[Width][];
        for (var x = 0; x < Width; x++)
        {
            table[x] = new T[Height];
            for (var y = 0; y < Height; y++)
                table[x][y] = read(new FPoint(x, y));
        }

        return table;
    }
}

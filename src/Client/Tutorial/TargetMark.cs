namespace Zendria.Client.Tutorial;

/// <summary>How much room a target takes, in units: the ring lies around it, and the arrow ends there.</summary>
/// <param name="Size">Of the ring.</param>
/// <param name="Gap">From the target's middle to the arrow's tip where there is no ring.</param>
/// <param name="IsBox">The ring has corners, like a button.</param>
public sealed record TargetMark(Vector2 Size, float Gap, bool IsBox = false)
{
    // Long ones, like names, need more room at their ends; short ones have close neighbours.
    private const float Margin = 36, Growth = 1.05f, Depth = 60;

    public static readonly TargetMark Player = new(new Vector2(150), 24);

    /// <summary>It lies on the ground. Tiles are close together: the tip has to be on the one that is meant.</summary>
    public static readonly TargetMark Tile = new(new Vector2(144, 104), 4);

    public static readonly TargetMark Goal = new(new Vector2(320, 150), 4);

    /// <summary>Around the goal and its keeper, wherever one attacks.</summary>
    public static readonly TargetMark GoalRing = new(new Vector2(300), 4);

    public static TargetMark Around(Vector2 element) => new(element * Growth + new Vector2(Margin), 0, IsBox: true);

    /// <summary>The size of the button inside the ring.</summary>
    public Vector2 Element => (Size - new Vector2(Margin)) / Growth;

    /// <summary>From the middle to the tip.</summary>
    public float Reach(Vector2 direction, bool hasRing)
    {
        var edge = FindEdge(direction, hasRing);
        // Without a ring the tip lies on the element, so that nobody takes its neighbour for it. A large one has parts that it would cover.
        return hasRing || !IsBox || edge > 2 * Depth ? edge : edge / 2;
    }

    /// <summary>From the middle to where a bubble leaves room for the tip.</summary>
    public float FindRoom(Vector2 direction, bool hasRing)
    {
        var edge = FindEdge(direction, hasRing);
        return hasRing || !IsBox ? edge : Math.Max(edge / 2, edge - Depth);
    }

    private float FindEdge(Vector2 direction, bool hasRing)
    {
        if (!hasRing && !IsBox || direction == Vector2.Zero) return Gap;
        // Only the ring has a margin.
        var way = Vector2.Abs(Vector2.Normalize(direction)) / ((hasRing ? Size : Element) / 2);
        return 1 / (IsBox ? Math.Max(way.X, way.Y) : way.Length());
    }
}

namespace Zendria.Core.Model;

/// <summary>A tile of the pitch: column and row, row 0 at the away side's goal line.</summary>
public readonly struct FPoint(int x, int y) : IEquatable<FPoint>
{
    public int X { get; } = x;
    public int Y { get; } = y;

    public static bool operator ==(FPoint a, FPoint b) => a.X == b.X && a.Y == b.Y;

    public static bool operator !=(FPoint a, FPoint b) => !(a == b);

    public bool Equals(FPoint other) => this == other;

    public override bool Equals(object? obj) => obj is FPoint other && this == other;

    public override int GetHashCode() => unchecked(X * 17 + Y);

    public override string ToString() => $"[{X}, {Y}]";

    /// <summary>One of the eight neighbours, or the point itself.</summary>
    public bool AdjacentTo(FPoint p) => AdjacentTo(p.X, p.Y);

    public bool AdjacentTo(int pX, int pY) => pX - X is >= -1 and <= 1 && pY - Y is >= -1 and <= 1;
}

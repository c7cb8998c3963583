/*
 * Stores a corner and a size and derives the rest on each call; tests treat the lower and left
 * edges as inside and the upper and right ones as outside.
 */
namespace Zendria.Engine.Graphics;

/// <summary>A rectangle by its lower left corner, y up.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height) : this(new Vector2(x, y), new Vector2(width, height))
    {
    }

    public Vector2 Max => Min + Size;

    public Vector2 Center => Min + Size / 2;

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>
    /// A point on an edge shared by two neighbours thus belongs to one of them: 0..2 holds 0 but
    /// not 2.
    /// </summary>
    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    /// <summary>
    /// Strict comparisons, so rectangles that merely touch do not overlap.
    /// </summary>
    public bool Overlaps(Rect other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>To all four sides.</summary>
    public Rect Grow(float by) => new(Min - new Vector2(by), Size + new Vector2(2 * by));

    /// <summary>The area that both cover.</summary>
    public float FindCommonArea(Rect other)
    {
        // Clamped before multiplying, since gaps of -2 and -3 would otherwise give an area of 6.
        var common = Vector2.Max(Vector2.Min(Max, other.Max) - Vector2.Max(Min, other.Min), Vector2.Zero);
        return common.X * common.Y;
    }
}

/*
 * Finds where a ray enters a capsule made of an upright cylinder and a ball at each end. HitLocal
 * tries the side first and takes the nearer ball only if that misses; both tests solve the same
 * quadratic in Solve.
 */
namespace Zendria.Engine.Graphics3D;

/// <summary>An upright capsule, <see cref="Height"/> start end to end.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2f;

    private protected override float? HitLocal(Vector3 origin, Vector3 direction)
    {
        var start = origin - Center;
        // Half the straight part: 2 / 2 - 0.5 = 0.5 by default. A height below twice the radius
        // leaves a ball.
        var half = Math.Max(Height / 2 - Radius, 0);
        return HitSide(start, direction, half)
            ?? Nearer(HitEnd(start, direction, half), HitEnd(start, direction, -half));
    }

    private float? HitSide(Vector3 start, Vector3 direction, float half)
    {
        // Seen from above the cylinder is a circle. The distance still holds for the whole ray, as
        // the direction isn't normalised again.
        var flat = direction with { Y = 0 };
        if (Solve(start with { Y = 0 }, flat) is not { } distance) return null;
        return MathF.Abs(start.Y + direction.Y * distance) <= half ? distance : null;
    }

    private float? HitEnd(Vector3 start, Vector3 direction, float height) =>
        Solve(start - new Vector3(0, height, 0), direction);

    /// <summary>The first distance at which |start + direction * distance| is the radius.</summary>
    private float? Solve(Vector3 start, Vector3 direction)
    {
        var a = direction.LengthSquared();
        // A vertical ray has no sideways movement and can only hit the ends.
        if (a < 1e-12f) return null;
        var b = Vector3.Dot(start, direction);
        var root = b * b - a * (start.LengthSquared() - Radius * Radius);
        if (root < 0) return null;
        var distance = (-b - MathF.Sqrt(root)) / a;
        return distance >= 0 ? distance : null;
    }

    /// <summary>
    /// A comparison with null is false, so a stays when b is null.
    /// </summary>
    private static float? Nearer(float? a, float? b) => a is null || b < a ? b : a;
}

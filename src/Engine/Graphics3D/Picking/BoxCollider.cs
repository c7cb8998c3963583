/*
 * Cuts the ray with three pairs of parallel planes, one pair per axis; the box is hit if a stretch
 * from near to far remains.
 */
namespace Zendria.Engine.Graphics3D;

/// <summary>A box along the object's own axes. It may be flat.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    private protected override float? HitLocal(Vector3 origin, Vector3 direction)
    {
        // Starting at 0 leaves out what lies behind the origin; from inside the box the distance
        // is 0.
        var (near, far) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, along, half) = (origin[axis] - Center[axis], direction[axis], Size[axis] / 2);
            // Parallel to these planes, the ray runs between them all along or misses the box.
            if (MathF.Abs(along) < 1e-9f)
            {
                if (MathF.Abs(from) > half) return null;
                continue;
            }

            var (a, b) = ((-half - from) / along, (half - from) / along);
            near = Math.Max(near, Math.Min(a, b));
            far = Math.Min(far, Math.Max(a, b));
        }

        return near <= far ? near : null;
    }
}

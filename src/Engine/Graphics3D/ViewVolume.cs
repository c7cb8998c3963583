/*
 * Tests spheres against five planes taken from a view-projection matrix. A mesh is tested by its
 * bounding sphere, moved into the world, and shows unless that lies wholly behind one of the
 * planes. No far plane is tested.
 */
using System.Numerics;

namespace Zendria.Engine.Graphics3D;

/// <summary>What a camera can see, to leave out what it can't.</summary>
internal readonly struct ViewVolume(Matrix4x4 view)
{
    private readonly Vector4 _left = Plane(view, 0, 1);
    private readonly Vector4 _right = Plane(view, 0, -1);
    private readonly Vector4 _bottom = Plane(view, 1, 1);
    private readonly Vector4 _top = Plane(view, 1, -1);
    private readonly Vector4 _near = Plane(view, 2, 1);

    public bool Shows(Mesh mesh, in Matrix4x4 world)
    {
        var (centre, radius) = mesh.Sphere;
        // The scale along the mesh's X axis serves for the whole sphere, so the world matrix
        // should scale all axes alike.
        var scale = new Vector3(world.M11, world.M12, world.M13).Length();
        return Shows(Vector3.Transform(centre, world), radius * scale);
    }

    public bool Shows(Vector3 centre, float radius) =>
        IsInside(_left, centre, radius) && IsInside(_right, centre, radius) && IsInside(_bottom, centre, radius)
        && IsInside(_top, centre, radius) && IsInside(_near, centre, radius);

    /// <summary>
    /// The distance is negative outside: with radius 2, a centre at -1.5 passes and one at -2
    /// doesn't.
    /// </summary>
    private static bool IsInside(Vector4 plane, Vector3 centre, float radius) =>
        Vector4.Dot(plane, new Vector4(centre, 1)) > -radius;

    private static Vector4 Plane(in Matrix4x4 view, int axis, float sign)
    {
        // Column 3 gives clip W and the axis's column X, Y or Z; their sum or difference is 0 on
        // the plane and positive inside.
        var plane = new Vector4(view[0, 3], view[1, 3], view[2, 3], view[3, 3])
            + sign * new Vector4(view[0, axis], view[1, axis], view[2, axis], view[3, axis]);
        return plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
    }
}

/*
 * Tests boxes and spheres against five planes taken from a view-projection matrix, and measures
 * how large things look through it. A shape is left out only if it lies wholly behind one plane,
 * so some just outside a corner still pass. There is no far plane: distance alone hides nothing.
 */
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
        var (centre, reach) = mesh.Box;
        // The world matrix's rows are the mesh's axes after turning and scaling. Times the reach,
        // they are the half edges of the turned box.
        return Shows(
            Vector3.Transform(centre, world),
            new Vector3(world.M11, world.M12, world.M13) * reach.X,
            new Vector3(world.M21, world.M22, world.M23) * reach.Y,
            new Vector3(world.M31, world.M32, world.M33) * reach.Z);
    }

    public bool Shows(Vector3 centre, float radius)
    {
        // The dot product is the distance from the plane, negative outside. With radius 1, a
        // centre 0.5 outside still shows and one 1.5 outside doesn't.
        foreach (var plane in (ReadOnlySpan<Vector4>)[_left, _right, _bottom, _top, _near])
            if (Vector4.Dot(plane, new Vector4(centre, 1)) < -radius) return false;
        return true;
    }

    /// <summary>How much of half the picture's height a unit fills at this place.</summary>
    public float Magnify(Vector3 place)
    {
        var zoom = new Vector3(view.M12, view.M22, view.M32).Length();
        // In perspective, W is the depth: zoom 2 at depth 10 gives 0.2. The lower bound avoids
        // dividing by zero or by a negative depth behind the eye.
        return zoom / MathF.Max(Vector4.Transform(place, view).W, 0.01f);
    }

    /// <summary>A box by its middle and the ways from there to its sides.</summary>
    private bool Shows(Vector3 centre, Vector3 right, Vector3 up, Vector3 forward)
    {
        foreach (var plane in (ReadOnlySpan<Vector4>)[_left, _right, _bottom, _top, _near])
        {
            var normal = new Vector3(plane.X, plane.Y, plane.Z);
            // How far the box extends along the normal, whichever corner is farthest: half edges
            // of 1, 2 and 3 along X, Y and Z reach 2 towards a normal along Y.
            var reach = MathF.Abs(Vector3.Dot(normal, right)) + MathF.Abs(Vector3.Dot(normal, up)) + MathF.Abs(Vector3.Dot(normal, forward));
            if (Vector4.Dot(plane, new Vector4(centre, 1)) < -reach) return false;
        }

        return true;
    }

    private static Vector4 Plane(in Matrix4x4 view, int axis, float sign)
    {
        // With row vectors, clip X is the dot product with column 0 and W that with column 3.
        // Inside means -W <= X <= W, so W + X >= 0 is the left plane and W - X >= 0 the right.
        var plane = new Vector4(view[0, 3], view[1, 3], view[2, 3], view[3, 3])
            + sign * new Vector4(view[0, axis], view[1, axis], view[2, axis], view[3, axis]);
        // Scales the normal to length 1, so that dot products are distances that can be compared
        // with a radius.
        return plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
    }
}

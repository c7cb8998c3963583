using System.Numerics;

namespace Zendria.Engine.Graphics3D;

/// <summary>Puts a mesh together from flat and round pieces, each in its own colour (for "painted" materials).</summary>
public sealed class MeshBuilder
{
    private readonly List<Vector3> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uv = [];
    private readonly List<Vector4> _colors = [];
    private readonly List<int> _triangles = [];

    /// <summary>Red, green and blue of what is added next; alpha tells how open it lies to the sky.</summary>
    public Vector4 Color { get; set; } = Vector4.One;

    /// <summary>
    /// A quad by its corners, counter-clockwise as seen from its front. Its picture stands upright with the first two
    /// corners at the bottom, repeated as often as told.
    /// </summary>
    public MeshBuilder AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float across = 1, float up = 1)
    {
        var normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));
        var first = Add(a, normal, new Vector2(0, up));
        Add(b, normal, new Vector2(across, up));
        Add(c, normal, new Vector2(across, 0));
        Add(d, normal, Vector2.Zero);
        _triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        return this;
    }

    /// <summary>A box without its underside.</summary>
    public MeshBuilder AddBox(Vector3 centre, Vector3 size)
    {
        var (low, high) = (centre - size / 2, centre + size / 2);
        Vector3 At(float x, float y, float z) => new(x, y, z);
        AddQuad(At(low.X, high.Y, low.Z), At(high.X, high.Y, low.Z), high, At(low.X, high.Y, high.Z));
        AddQuad(low, At(high.X, low.Y, low.Z), At(high.X, high.Y, low.Z), At(low.X, high.Y, low.Z));
        AddQuad(At(high.X, low.Y, high.Z), At(low.X, low.Y, high.Z), At(low.X, high.Y, high.Z), high);
        AddQuad(At(low.X, low.Y, high.Z), low, At(low.X, high.Y, low.Z), At(low.X, high.Y, high.Z));
        return AddQuad(At(high.X, low.Y, low.Z), At(high.X, low.Y, high.Z), high, At(high.X, high.Y, low.Z));
    }

    /// <summary>A round bar with open ends.</summary>
    public MeshBuilder AddTube(Vector3 start, Vector3 end, float radius, int sides = 8)
    {
        var along = Vector3.Normalize(end - start);
        var right = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(right, along);
        var first = _vertices.Count;
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            var outward = right * cos + up * sin;
            Add(start + outward * radius, outward, new Vector2((float)side / sides, 1));
            Add(end + outward * radius, outward, new Vector2((float)side / sides, 0));
            if (side == sides) break;
            var a = first + side * 2;
            _triangles.AddRange([a, a + 2, a + 3, a, a + 3, a + 1]);
        }

        return this;
    }

    /// <summary>Adds another mesh at a place, its colours multiplied by the present one.</summary>
    public MeshBuilder Add(Mesh mesh, in Matrix4x4 place)
    {
        var first = _vertices.Count;
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            _vertices.Add(Vector3.Transform(mesh.Vertices[i], place));
            _normals.Add(Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], place)));
            _uv.Add(i < mesh.Uv.Length ? mesh.Uv[i] : Vector2.Zero);
            _colors.Add(i < mesh.Colors.Length ? mesh.Colors[i] * Color : Color);
        }

        foreach (var index in mesh.Triangles) _triangles.Add(first + index);
        return this;
    }

    public Mesh ToMesh()
    {
        var mesh = new Mesh();
        mesh.SetVertices([.. _vertices]);
        mesh.SetNormals([.. _normals]);
        mesh.SetUv([.. _uv]);
        mesh.SetColors([.. _colors]);
        mesh.SetTriangles([.. _triangles]);
        return mesh;
    }

    private int Add(Vector3 place, Vector3 normal, Vector2 uv)
    {
        _vertices.Add(place);
        _normals.Add(normal);
        _uv.Add(uv);
        _colors.Add(Color);
        return _vertices.Count - 1;
    }
}

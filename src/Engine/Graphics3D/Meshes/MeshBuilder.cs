namespace Zendria.Engine.Graphics3D;

/// <summary>Puts a mesh together from quads and other meshes, each in its own colour (for "painted" materials).</summary>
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
    /// corners at the bottom, repeated so many times from left to right.
    /// </summary>
    public MeshBuilder AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float across = 1)
    {
        var normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));
        var first = Add(a, normal, Vector2.UnitY);
        Add(b, normal, new Vector2(across, 1));
        Add(c, normal, new Vector2(across, 0));
        Add(d, normal, Vector2.Zero);
        _triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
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

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Triangles in the left-handed world. Made by a model file, by <see cref="MeshShapes"/> or at run time, and then
/// refilled in place. Triangles without area are fine.
/// </summary>
public sealed class Mesh
{
    private (Vector3 Centre, Vector3 Reach) _box;
    private int _boxVersion = -1;

    public Vector3[] Vertices { get; private set; } = [];

    public Vector3[] Normals { get; private set; } = [];

    public Vector2[] Uv { get; private set; } = [];

    public int[] Triangles { get; private set; } = [];

    /// <summary>Per vertex: how open it lies to the sky (red), and three more values that a shader may read.</summary>
    public Vector4[] Colors { get; private set; } = [];

    public MeshSkin? Skin { get; set; }

    public IReadOnlyList<MorphTarget> Morphs { get; set; } = [];

    /// <summary>The middle of all vertices and how far they reach from it. There is room for a figure's moving limbs.</summary>
    internal (Vector3 Centre, Vector3 Reach) Box
    {
        get
        {
            if (_boxVersion == Version) return _box;
            _boxVersion = Version;
            return _box = FindBox();
        }
    }

    /// <summary>Grows with each change, so that the copy on the graphics card knows when it is old.</summary>
    internal int Version { get; private set; }

    internal MeshBuffers? Buffers { get; set; }

    /// <summary>One that can be changed by itself.</summary>
    public Mesh Copy() => new()
    {
        Vertices = [.. Vertices], Normals = [.. Normals], Uv = [.. Uv], Triangles = [.. Triangles], Colors = [.. Colors],
        Skin = Skin, Morphs = Morphs, Version = 1,
    };

    public void Clear()
    {
        Vertices = [];
        Normals = [];
        Uv = [];
        Triangles = [];
        Colors = [];
        Version++;
    }

    public void SetVertices(Vector3[] vertices) => (Vertices, Version) = (vertices, Version + 1);

    public void SetNormals(Vector3[] normals) => (Normals, Version) = (normals, Version + 1);

    public void SetUv(Vector2[] uv) => (Uv, Version) = (uv, Version + 1);

    public void SetTriangles(int[] triangles) => (Triangles, Version) = (triangles, Version + 1);

    public void SetColors(Vector4[] colors) => (Colors, Version) = (colors, Version + 1);

    private (Vector3 Centre, Vector3 Reach) FindBox()
    {
        if (Vertices.Length == 0) return default;
        var (low, high) = (Vertices[0], Vertices[0]);
        foreach (var vertex in Vertices) (low, high) = (Vector3.Min(low, vertex), Vector3.Max(high, vertex));
        // A limb may point anywhere.
        var reach = Skin == null ? (high - low) / 2 : new Vector3(Vector3.Distance(low, high) * 0.75f);
        return ((low + high) / 2, reach);
    }
}

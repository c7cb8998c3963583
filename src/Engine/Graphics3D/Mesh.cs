using System.Numerics;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Triangles in the left-handed world. Made by a model file, by <see cref="MeshShapes"/> or at run time, and then
/// refilled in place. Triangles without area are fine.
/// </summary>
public sealed class Mesh
{
    private (Vector3 Centre, float Radius) _sphere;
    private int _sphereVersion = -1;

    public Vector3[] Vertices { get; private set; } = [];

    public Vector3[] Normals { get; private set; } = [];

    public Vector2[] Uv { get; private set; } = [];

    public int[] Triangles { get; private set; } = [];

    /// <summary>Per vertex: how open it lies to the sky (red), and three more values that a shader may read.</summary>
    public Vector4[] Colors { get; private set; } = [];

    public MeshSkin? Skin { get; set; }

    public IReadOnlyList<MorphTarget> Morphs { get; set; } = [];

    /// <summary>A sphere around all vertices. It has room for a figure whose limbs reach out.</summary>
    internal (Vector3 Centre, float Radius) Sphere
    {
        get
        {
            if (_sphereVersion == Version) return _sphere;
            _sphereVersion = Version;
            return _sphere = FindSphere();
        }
    }

    /// <summary>Grows with each change, so that the copy on the graphics card knows when it is old.</summary>
    internal int Version { get; private set; }

    internal MeshBuffers? Buffers { get; set; }

    public void Clear()
    {
        (Vertices, Normals, Uv, Triangles, Colors) = ([], [], [], [], []);
        Version++;
    }

    public void SetVertices(Vector3[] vertices) => (Vertices, Version) = (vertices, Version + 1);

    public void SetNormals(Vector3[] normals) => (Normals, Version) = (normals, Version + 1);

    public void SetUv(Vector2[] uv) => (Uv, Version) = (uv, Version + 1);

    public void SetTriangles(int[] triangles) => (Triangles, Version) = (triangles, Version + 1);

    public void SetColors(Vector4[] colors) => (Colors, Version) = (colors, Version + 1);

    private (Vector3 Centre, float Radius) FindSphere()
    {
        if (Vertices.Length == 0) return default;
        var (low, high) = (Vertices[0], Vertices[0]);
        foreach (var vertex in Vertices) (low, high) = (Vector3.Min(low, vertex), Vector3.Max(high, vertex));
        return ((low + high) / 2, Vector3.Distance(low, high) / 2 * (Skin == null ? 1 : 1.5f));
    }
}

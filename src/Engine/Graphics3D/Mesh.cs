using System.Numerics;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Triangles in the left-handed world. Made by a model file, by <see cref="MeshShapes"/> or at run time, and then
/// refilled in place. Triangles without area are fine.
/// </summary>
public sealed class Mesh
{
    public Vector3[] Vertices { get; private set; } = [];

    public Vector3[] Normals { get; private set; } = [];

    public Vector2[] Uv { get; private set; } = [];

    public int[] Triangles { get; private set; } = [];

    /// <summary>Per vertex: how open it lies to the sky (red), and three more values that a shader may read.</summary>
    public Vector4[] Colors { get; private set; } = [];

    public MeshSkin? Skin { get; set; }

    public IReadOnlyList<MorphTarget> Morphs { get; set; } = [];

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
}

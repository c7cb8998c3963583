using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>A mesh's copy on the graphics card.</summary>
internal sealed unsafe class MeshBuffers
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly List<uint> _buffers = [];
    private readonly int _version;
    private readonly int _indexCount;

    private MeshBuffers(Mesh mesh)
    {
        (_version, _indexCount) = (mesh.Version, mesh.Triangles.Length);
        Rlgl.EnableVertexArray(_array);
        LoadVertices(MeshVertex.From(mesh));
        if (mesh.Morphs.Count > 0) LoadMorphs(mesh);
        LoadIndices(mesh.Triangles);
        Rlgl.DisableVertexArray();
    }

    ~MeshBuffers()
    {
        var (array, buffers) = (_array, _buffers);
        GpuGarbage.Add(() =>
        {
            Rlgl.UnloadVertexArray(array);
            foreach (var buffer in buffers) Rlgl.UnloadVertexBuffer(buffer);
        });
    }

    /// <summary>The copy of a mesh as it is now.</summary>
    public static MeshBuffers Of(Mesh mesh)
    {
        if (mesh.Buffers?._version != mesh.Version) mesh.Buffers = new MeshBuffers(mesh);
        return mesh.Buffers!;
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(0, _indexCount, null);
    }

    public void DrawInstances(int count)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, count);
    }

    public void Bind() => Rlgl.EnableVertexArray(_array);

    public static void Attribute(uint place, int parts, int type, bool normalized, int stride, int offset, int divisor = 0)
    {
        Rlgl.SetVertexAttribute(place, parts, type, normalized, stride, offset);
        Rlgl.EnableVertexAttribute(place);
        if (divisor > 0) Rlgl.SetVertexAttributeDivisor(place, divisor);
    }

    private void LoadVertices(MeshVertex[] vertices)
    {
        fixed (MeshVertex* first = vertices)
            _buffers.Add(Rlgl.LoadVertexBuffer(first, vertices.Length * MeshVertex.Size, false));
        Attribute(0, 3, GlCode.Float, false, MeshVertex.Size, 0);
        Attribute(1, 3, GlCode.Float, false, MeshVertex.Size, 12);
        Attribute(2, 2, GlCode.Float, false, MeshVertex.Size, 24);
        Attribute(3, 4, GlCode.Byte, true, MeshVertex.Size, 32);
        Attribute(4, 4, GlCode.Byte, false, MeshVertex.Size, 36);
        Attribute(5, 4, GlCode.Byte, true, MeshVertex.Size, 40);
    }

    /// <summary>Blend shapes take the places of the bones: a mesh has either.</summary>
    private void LoadMorphs(Mesh mesh)
    {
        for (var shape = 0; shape < Math.Min(mesh.Morphs.Count, 4); shape++)
        {
            var offsets = mesh.Morphs[shape].Offsets;
            fixed (void* first = offsets) _buffers.Add(Rlgl.LoadVertexBuffer(first, offsets.Length * 12, false));
            Attribute((uint)(4 + shape), 3, GlCode.Float, false, 12, 0);
        }
    }

    private void LoadIndices(int[] triangles)
    {
        var indices = Array.ConvertAll(triangles, index => checked((ushort)index));
        fixed (ushort* first = indices) _buffers.Add(Rlgl.LoadVertexBufferElement(first, indices.Length * 2, false));
    }
}

/*
 * Loads a mesh's vertices, blend shapes and indices into buffers, and records their layout in one
 * vertex array that the draw methods bind. Of is the way in: it keeps the copy on the mesh and
 * makes a new one when the mesh's version has moved on. A replaced copy is released by its
 * finalizer once nothing refers to it.
 */
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>A mesh's copy on the graphics card.</summary>
internal sealed unsafe class MeshBuffers
{
    private readonly uint _array = Gl.GenVertexArray();
    private readonly List<uint> _buffers = [];
    private readonly int _version;
    private readonly uint _indexCount;

    private MeshBuffers(Mesh mesh)
    {
        (_version, _indexCount) = (mesh.Version, (uint)mesh.Triangles.Length);
        // Bound before loading, since the vertex array records the attribute pointers and the
        // index buffer set while it is bound.
        Gl.BindVertexArray(_array);
        LoadVertices(MeshVertex.From(mesh));
        // Has to follow LoadVertices: both set places 4 and 5, and the later pointer wins.
        if (mesh.Morphs.Count > 0) LoadMorphs(mesh);
        // Indices are drawn as 16-bit numbers, so one above 65535 throws an OverflowException
        // here.
        Load(BufferTargetARB.ElementArrayBuffer, Array.ConvertAll(mesh.Triangles, static index => checked((ushort)index)));
        Gl.BindVertexArray(0);
    }

    ~MeshBuffers()
    {
        // Finalizers run on a thread of the runtime, where the OpenGL context isn't current, so
        // the deletion is queued. The locals keep the queued action from holding this object.
        var (array, buffers) = (_array, _buffers);
        GpuGarbage.Add(() =>
        {
            Gl.DeleteVertexArray(array);
            foreach (var buffer in buffers) Gl.DeleteBuffer(buffer);
        });
    }

    /// <summary>The copy of a mesh as it is now.</summary>
    public static MeshBuffers Of(Mesh mesh)
    {
        // Without a copy the left side is null, which differs from any version, so the first call
        // loads too.
        if (mesh.Buffers?._version != mesh.Version) mesh.Buffers = new MeshBuffers(mesh);
        return mesh.Buffers!;
    }

    public void Draw()
    {
        Bind();
        Gl.DrawElements(PrimitiveType.Triangles, _indexCount, DrawElementsType.UnsignedShort, null);
    }

    public void DrawInstances(int count)
    {
        Bind();
        Gl.DrawElementsInstanced(PrimitiveType.Triangles, _indexCount, DrawElementsType.UnsignedShort, null, (uint)count);
    }

    public void Bind() => Gl.BindVertexArray(_array);

    /// <summary>
    /// Reads from the array buffer bound at the moment and writes to the bound vertex array, so
    /// both must be bound first. With normalized, a byte of 255 reaches the shader as 1.
    /// </summary>
    public static void Attribute(int place, int parts, VertexAttribPointerType type, bool normalized, int stride, int offset)
    {
        Gl.VertexAttribPointer((uint)place, parts, type, normalized, (uint)stride, offset);
        Gl.EnableVertexAttribArray((uint)place);
    }

    private void LoadVertices(MeshVertex[] vertices)
    {
        Load(BufferTargetARB.ArrayBuffer, vertices);
        Attribute(0, 3, VertexAttribPointerType.Float, false, MeshVertex.Size, 0);
        Attribute(1, 3, VertexAttribPointerType.Float, false, MeshVertex.Size, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, false, MeshVertex.Size, 24);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 32);
        Attribute(4, 4, VertexAttribPointerType.UnsignedByte, false, MeshVertex.Size, 36);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 40);
    }

    /// <summary>Blend shapes take the places of the bones: a mesh has either.</summary>
    private void LoadMorphs(Mesh mesh)
    {
        for (var shape = 0; shape < Math.Min(mesh.Morphs.Count, 4); shape++)
        {
            Load(BufferTargetARB.ArrayBuffer, mesh.Morphs[shape].Offsets);
            Attribute(4 + shape, 3, VertexAttribPointerType.Float, false, 12, 0);
        }
    }

    private void Load<T>(BufferTargetARB kind, T[] data) where T : unmanaged
    {
        var buffer = Gl.GenBuffer();
        _buffers.Add(buffer);
        Gl.BindBuffer(kind, buffer);
        Gl.BufferData<T>(kind, data, BufferUsageARB.StaticDraw);
    }
}

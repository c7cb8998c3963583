/*
 * Gathers figures through Add; Draw then copies them to a buffer on the graphics card and draws
 * them as instances of one mesh. Load fills that buffer, and Describe ties it to the mesh's vertex
 * array, which is repeated only when the MeshBuffers change. Draw empties the list afterwards.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>Draws a crowd's figures that show the same mesh with one call.</summary>
internal sealed class CrowdBatch
{
    private const int FigureParts = 8;
    private const int FigureSize = FigureParts * 16;
    private readonly List<CrowdFigure> _figures = [];
    private Mesh? _mesh;
    private uint _buffer;
    private int _room;
    private MeshBuffers? _described;

    public void Add(Mesh mesh, in CrowdFigure figure)
    {
        // The mesh added last is drawn for all figures in the list.
        _mesh = mesh;
        _figures.Add(figure);
    }

    /// <summary>Draws whoever was added since the last time.</summary>
    public void Draw()
    {
        if (_mesh == null || _figures.Count == 0) return;
        var buffers = MeshBuffers.Of(_mesh);
        Load(buffers);
        buffers.DrawInstances(_figures.Count);
        _figures.Clear();
    }

    private void Load(MeshBuffers buffers)
    {
        if (_figures.Count > _room)
        {
            if (_room == 0) _buffer = Gl.GenBuffer();
            // Spare room saves a new allocation for each extra figure: 100 figures make room for
            // 150, or 19200 bytes.
            _room = _figures.Count * 3 / 2;
            Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
            Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(_room * FigureSize), ReadOnlySpan<byte>.Empty, BufferUsageARB.DynamicDraw);
        }

        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        Gl.BufferSubData<CrowdFigure>(BufferTargetARB.ArrayBuffer, 0, CollectionsMarshal.AsSpan(_figures));
        // The figure buffer must be bound by now, because attribute pointers refer to whichever
        // array buffer is bound when they are set.
        if (_described != buffers) Describe(buffers);
    }

    private void Describe(MeshBuffers buffers)
    {
        _described = buffers;
        buffers.Bind();
        for (var part = 0; part < FigureParts; part++)
        {
            MeshBuffers.Attribute(8 + part, 4, VertexAttribPointerType.Float, false, FigureSize, part * 16);
            Gl.VertexAttribDivisor((uint)(8 + part), 1);
        }
    }
}

using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>Draws a crowd's figures that show the same mesh with one call.</summary>
internal sealed unsafe class CrowdBatch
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
            if (_room > 0) Rlgl.UnloadVertexBuffer(_buffer);
            _room = _figures.Count * 3 / 2;
            _buffer = Rlgl.LoadVertexBuffer(null, _room * FigureSize, true);
            _described = null;
        }

        fixed (CrowdFigure* first = CollectionsMarshal.AsSpan(_figures))
            Rlgl.UpdateVertexBuffer(_buffer, first, _figures.Count * FigureSize, 0);
        if (_described != buffers) Describe(buffers);
    }

    private void Describe(MeshBuffers buffers)
    {
        _described = buffers;
        buffers.Bind();
        Rlgl.EnableVertexBuffer(_buffer);
        for (var part = 0; part < FigureParts; part++)
            MeshBuffers.Attribute((uint)(8 + part), 4, GlCode.Float, false, FigureSize, part * 16, divisor: 1);
    }
}

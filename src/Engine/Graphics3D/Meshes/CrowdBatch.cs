using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Graphics3D;

/// <summary>Draws a crowd's figures that the camera can see with one call.</summary>
internal sealed unsafe class CrowdBatch
{
    /// <summary>How far a standing figure reaches from its place.</summary>
    private const float Reach = 1.2f;

    private const int FigureParts = 8;
    private const int FigureSize = FigureParts * 16;
    private readonly List<CrowdFigure> _figures = [];
    private uint _buffer;
    private int _room;
    private MeshBuffers? _described;

    public void Draw(CrowdRenderer crowd, in ViewVolume volume)
    {
        _figures.Clear();
        Mesh? mesh = null;
        for (var i = 0; i < crowd.Figures.Count; i++)
        {
            var figure = crowd.Figures[i];
            if (!figure.IsRunning || !volume.Shows(figure.Transform.Position, Reach)) continue;
            mesh ??= figure.Mesh;
            _figures.Add(CrowdFigure.From(figure, i));
        }

        if (mesh == null) return;
        var buffers = MeshBuffers.Of(mesh);
        Load(buffers);
        buffers.DrawInstances(_figures.Count);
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

using Silk.NET.OpenGL;
using static Zendria.Engine.Graphics3D.OpenGl;

namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Vertices that are made anew for every picture. Three buffers take turns, so that the card can still read the last
/// ones while the next is filled.
/// </summary>
/// <param name="parts">How many numbers each member of a vertex has, all of them floats.</param>
internal sealed unsafe class StreamBuffer<T>(params int[] parts) where T : unmanaged
{
    private readonly uint[] _arrays = new uint[3];
    private readonly uint[] _buffers = new uint[3];
    private readonly int[] _room = new int[3];
    private int _turn;

    /// <summary>Fills the next buffer and leaves it bound for drawing.</summary>
    public void Load(ReadOnlySpan<T> vertices)
    {
        _turn = (_turn + 1) % _buffers.Length;
        if (_arrays[_turn] == 0) Create();
        Gl.BindVertexArray(_arrays[_turn]);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffers[_turn]);
        if (vertices.Length > _room[_turn]) Grow(vertices.Length);
        Gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, vertices);
    }

    private void Create()
    {
        (_arrays[_turn], _buffers[_turn]) = (Gl.GenVertexArray(), Gl.GenBuffer());
        Gl.BindVertexArray(_arrays[_turn]);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffers[_turn]);
        Describe();
    }

    private void Grow(int needed)
    {
        _room[_turn] = Math.Max(needed, 256) * 3 / 2;
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(_room[_turn] * sizeof(T)), null, BufferUsageARB.DynamicDraw);
    }

    private void Describe()
    {
        var offset = 0;
        for (var place = 0; place < parts.Length; place++)
        {
            MeshBuffers.Attribute(place, parts[place], VertexAttribPointerType.Float, false, sizeof(T), offset);
            offset += parts[place] * sizeof(float);
        }
    }
}

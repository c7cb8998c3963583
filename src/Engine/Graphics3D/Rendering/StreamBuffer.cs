using Raylib_cs;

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
        if (vertices.Length > _room[_turn]) Grow(vertices.Length);
        fixed (T* first = vertices) Rlgl.UpdateVertexBuffer(_buffers[_turn], first, vertices.Length * sizeof(T), 0);
        Rlgl.EnableVertexArray(_arrays[_turn]);
    }

    private void Grow(int needed)
    {
        if (_room[_turn] > 0)
        {
            Rlgl.UnloadVertexArray(_arrays[_turn]);
            Rlgl.UnloadVertexBuffer(_buffers[_turn]);
        }

        _room[_turn] = Math.Max(needed, 256) * 3 / 2;
        _arrays[_turn] = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_arrays[_turn]);
        _buffers[_turn] = Rlgl.LoadVertexBuffer(null, _room[_turn] * sizeof(T), true);
        Describe();
    }

    private void Describe()
    {
        var offset = 0;
        for (var place = 0; place < parts.Length; place++)
        {
            MeshBuffers.Attribute((uint)place, parts[place], GlCode.Float, false, sizeof(T), offset);
            offset += parts[place] * sizeof(float);
        }
    }
}

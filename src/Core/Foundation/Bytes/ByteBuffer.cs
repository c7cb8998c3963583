using System.Text;

namespace Zendria.Core.Foundation.Bytes;

/// <summary>
/// Growable little-endian buffer with one cursor for reading and writing. Every binary form is written and read
/// through it, mostly as blocks: see <see cref="StartBlockWriter"/> and <see cref="StartBlockReader"/>.
/// </summary>
public sealed partial class ByteBuffer
{
    public const int INITIAL_SIZE = 1024;
    public const int INCREMENT = 1024;

    private byte[] _buffer;
    private int _length;
    private int _position;

    public ByteBuffer() => _buffer = new byte[INITIAL_SIZE];

    public ByteBuffer(bool stringTracking) : this()
    {
        if (stringTracking)
            _strings = new StringTracker();
    }

    public ByteBuffer(ReadOnlySpan<byte> source)
    {
        _buffer = source.ToArray();
        _length = source.Length;
    }

    // Takes over the array instead of copying it.
    private ByteBuffer(byte[] owned, int length)
    {
        _buffer = owned;
        _length = length;
    }

    public int Length => _length;

    public byte[] InternalBuffer => _buffer;

    /// <summary>The cursor. A value outside the data is ignored.</summary>
    public int Position
    {
        get => _position;
        set
        {
            if (value >= 0 && value <= _length)
                _position = value;
        }
    }

    private ReadOnlySpan<byte> Data => _buffer.AsSpan(0, _length);

    public void SeekToStart() => _position = 0;

    public void SeekToEnd() => _position = _length;

    public ByteBuffer Rewind()
    {
        _position = 0;
        return this;
    }

    public void Clear()
    {
        _position = 0;
        _length = 0;
        _strings?.Clear();
    }

    public byte[] GetShrunken() => Data.ToArray();

    public string DecodeAsString(Encoding encoding) => encoding.GetString(Data);

    public override bool Equals(object? obj) => obj is ByteBuffer other && Data.SequenceEqual(other.Data);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.AddBytes(Data);
        return hash.ToHashCode();
    }
}

/*
 * Reads little-endian values at the cursor. Fixed-size reads go through Take, which refuses to
 * work inside a write block, checks the end, moves the cursor and returns a view of the buffer.
 * ReadBytes and ReadString call GuardRead themselves, because TakeBytes checks only the count. A
 * failed check throws before it moves the cursor.
 */
using System.Buffers.Binary;
using System.Text;

namespace Zendria.Core.Foundation.Bytes;

public sealed partial class ByteBuffer
{
    public bool ReadBool() => Take(1, "a bool", "1 byte was")[0] != 0;

    public int ReadByte() => Take(1, "a byte", "1 byte was")[0];

    public int ReadByteSpec()
    {
        var value = Take(1, "a byte (spec)", "1 byte (spec) was")[0];
        // The counterpart of PutByteSpec: 255 becomes -1, so results run from -1 to 254.
        return value == byte.MaxValue ? -1 : value;
    }

    public short ReadShort() => BinaryPrimitives.ReadInt16LittleEndian(Take(2, "a short", "2 bytes were"));

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4, "an integer", "4 bytes were"));

    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(Take(8, "a long", "8 bytes were"));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4, "a float", "4 bytes were"));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8, "a double", "8 bytes were"));

    public byte[] ReadBytes(int count)
    {
        GuardRead("a byte array");
        return TakeBytes(count).ToArray();
    }

    public string ReadString()
    {
        GuardRead("a string");
        var start = _position;
        // A first byte of zero is the whole empty text. Any other is the low byte of the 16-bit
        // count, so the cursor goes back to read both: 5, 0 means five bytes follow.
        if (Take(1, "a string", "1 byte (spec) was")[0] == 0)
            return "";
        _position = start;
        try
        {
            return Encoding.UTF8.GetString(TakeBytes(ReadShort()));
        }
        catch (ArgumentOutOfRangeException)
        {
            // ReadShort may already have passed the count when TakeBytes refuses it, so the cursor
            // returns to the start of the text.
            _position = start;
            throw;
        }
    }

    // Nothing reads past the block that it has opened. Otherwise damaged lengths could make the same bytes be read again
    // and again, and a short text take for ever.
    private int ReadEnd => _blockStackTop is BlockReader block ? block.End : _length;

    private ReadOnlySpan<byte> TakeBytes(int count)
    {
        // Comparing with what is left avoids an overflow of position plus count. A negative count
        // would move the cursor backwards.
        if (count < 0 || count > ReadEnd - _position)
            throw PastTheEnd($"{count} byte(s) were");
        _position += count;
        return _buffer.AsSpan(_position - count, count);
    }

    private ReadOnlySpan<byte> Take(int count, string what, string requested)
    {
        GuardRead(what);
        if (count > ReadEnd - _position)
            throw PastTheEnd(requested);
        _position += count;
        return _buffer.AsSpan(_position - count, count);
    }

    private void GuardRead(string what)
    {
        if (_blockStackTop is BlockWriter)
            throw new InvalidOperationException($"Tried to read {what} while a WRITE block is active!");
    }

    private ArgumentOutOfRangeException PastTheEnd(string requested) =>
        OutOfRange($"Position is {_position}, and {requested} requested, but length is {ReadEnd}.");
}

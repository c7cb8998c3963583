using System.Buffers.Binary;
using System.Text;

namespace Zendria.Core.Foundation.Bytes;

public sealed partial class ByteBuffer
{
    public void PutBool(bool value) => Reserve(1, "a bool")[0] = value ? (byte)1 : (byte)0;

    public void PutByte(int value) => Reserve(1, "a byte")[0] = unchecked((byte)value);

    /// <summary>0 to 254 as they are; everything else is stored as 255, which reads back as -1.</summary>
    public void PutByteSpec(int value) => Reserve(1, "a byte (spec)")[0] = (uint)value <= 254 ? (byte)value : byte.MaxValue;

    public void PutShort(int value) => BinaryPrimitives.WriteInt16LittleEndian(Reserve(2, "a short"), unchecked((short)value));

    public void PutInt(int value) => BinaryPrimitives.WriteInt32LittleEndian(Reserve(4, "an integer"), value);

    public void PutLong(long value) => BinaryPrimitives.WriteInt64LittleEndian(Reserve(8, "a long"), value);

    public void PutFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Reserve(4, "a float"), value);

    public void PutDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(Reserve(8, "a double"), value);

    public void PutBytes(byte[] bytes) => PutBytes(bytes, 0, bytes.Length);

    public void PutBytes(byte[] bytes, int offset, int count)
    {
        GuardWrite("a byte array");
        CheckCopy(bytes, offset, count);
        bytes.AsSpan(offset, count).CopyTo(Reserve(count, "a byte array"));
    }

    private static void CheckCopy(byte[] bytes, int offset, int count)
    {
        if (offset < 0 || offset > bytes.Length || (offset == bytes.Length && count != 0))
            throw OutOfRange($"Offset of {offset} is invalid for input array of length {bytes.Length}.");
        if (count < 0 || count > bytes.Length - offset)
            throw OutOfRange($"Block copy length {count} is invalid for input array of length {bytes.Length} and offset {offset}.");
    }

    /// <summary>
    /// The empty text is one zero byte, any other a 16-bit UTF-8 byte count and the bytes. A count whose low byte
    /// is zero would read back as the empty text, so such a text is refused, like one that is too long.
    /// </summary>
    public void PutString(string text)
    {
        GuardWrite("a string");
        if (text.Length == 0)
        {
            Reserve(1, "a string")[0] = 0;
            return;
        }
        var count = Encoding.UTF8.GetByteCount(text);
        if (count > short.MaxValue || count % 256 == 0)
            throw new ArgumentException($"A text of {count} UTF-8 bytes can't be written: it would not read back.", nameof(text));
        _strings?.Record(_position, text);
        var target = Reserve(2 + count, "a string");
        BinaryPrimitives.WriteInt16LittleEndian(target, (short)count);
        Encoding.UTF8.GetBytes(text, target[2..]);
    }

    // The space for the next write, with the cursor already behind it.
    private Span<byte> Reserve(int count, string what)
    {
        GuardWrite(what);
        var end = checked(_position + count);
        if (end > _writeLimit)
            throw new InvalidOperationException($"A block can't hold more than {MaxBlockLength} bytes; {what} does not fit.");
        if (end > _buffer.Length)
            Grow(end);
        var target = _buffer.AsSpan(_position, count);
        _position = end;
        _length = Math.Max(_length, end);
        return target;
    }

    private void Grow(int needed)
    {
        var grown = new byte[checked((needed + INCREMENT - 1) / INCREMENT * INCREMENT)];
        Data.CopyTo(grown);
        _buffer = grown;
    }

    private void GuardWrite(string what)
    {
        if (_blockStackTop is BlockReader)
            throw new InvalidOperationException($"Tried to write {what} while a READ block is active!");
    }

    private static ArgumentOutOfRangeException OutOfRange(string message) => new(null, message);
}

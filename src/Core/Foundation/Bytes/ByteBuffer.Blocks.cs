using System.Buffers.Binary;

namespace Zendria.Core.Foundation.Bytes;

public sealed partial class ByteBuffer
{
    /// <summary>A block's length is a 16-bit number that counts its own two bytes.</summary>
    public const int MaxBlockLength = ushort.MaxValue;

    private const int PrefixLength = 2;

    private readonly Stack<BlockHandler> _blockStack = new();
    private BlockHandler? _blockStackTop;

    // End of the room that the outermost written block has. Checked by every write, so that closing a block
    // never fails and can't hide an earlier failure.
    private int _writeLimit = int.MaxValue;

    /// <summary>Opens a block. Dispose the handle on every way out: that writes the block's length.</summary>
    public BlockWriter StartBlockWriter()
    {
        var start = _position;
        PutShort(0);
        if (_blockStackTop == null)
            _writeLimit = start + MaxBlockLength;
        return Push(new BlockWriter(this, start));
    }

    /// <summary>Opens the block at the cursor. Disposing the handle moves behind whatever was not read.</summary>
    public BlockReader StartBlockReader()
    {
        var start = _position;
        var length = ReadBlockLength();
        return Push(new BlockReader(this, start, length, Math.Min(start + length, ReadEnd)));
    }

    public void SkipBlock()
    {
        var start = _position;
        Position = start + ReadBlockLength();
    }

    /// <summary>
    /// The content of the block at the cursor as a buffer of its own. The cursor stays just behind the prefix:
    /// read a sub-block as the last item of a block, whose closing moves past it.
    /// </summary>
    public ByteBuffer ReadSubBlock(bool includePrefix)
    {
        GuardRead("a sub-block");
        var start = _position;
        int length = unchecked((ushort)ReadShort());
        if (length > ReadEnd - start)
            throw PastTheEnd($"{length - PrefixLength} byte(s) were");
        CheckCopy(_buffer, _position, length - PrefixLength);
        return new ByteBuffer(_buffer.AsSpan(start, length)[(includePrefix ? 0 : PrefixLength)..]);
    }

    public void PutSubBlock(ByteBuffer? other, bool prefixIncluded)
    {
        GuardWrite("a sub-block");
        if (other == null)
            return;
        if (!prefixIncluded)
        {
            if (other._length + PrefixLength > MaxBlockLength)
                throw new InvalidOperationException($"A block can't hold more than {MaxBlockLength} bytes, got {other._length}.");
            PutShort(other._length + PrefixLength);
        }
        other.Data.CopyTo(Reserve(other._length, "a sub-block"));
    }

    internal void CloseWriter(BlockWriter block)
    {
        var length = _position - block.StartPosition;
        BinaryPrimitives.WriteUInt16LittleEndian(_buffer.AsSpan(block.StartPosition), unchecked((ushort)length));
        Pop(block);
    }

    internal void CloseReader(BlockReader block)
    {
        Position = block.StartPosition + block.Length;
        Pop(block);
    }

    private int ReadBlockLength()
    {
        int length = unchecked((ushort)ReadShort());
        if (length >= PrefixLength)
            return length;
        _position -= PrefixLength;
        throw OutOfRange($"Position is {_position}, and the block there claims an impossible length of {length}.");
    }

    private T Push<T>(T block) where T : BlockHandler
    {
        _blockStack.Push(block);
        _blockStackTop = block;
        return block;
    }

    private void Pop(BlockHandler block)
    {
        if (!_blockStack.TryPop(out var top))
            throw new InvalidOperationException("Block handler underflow!");
        if (!_blockStack.TryPeek(out _blockStackTop))
            _writeLimit = int.MaxValue;
        if (top != block)
            throw new InvalidOperationException("Block closing mismatch!");
    }
}

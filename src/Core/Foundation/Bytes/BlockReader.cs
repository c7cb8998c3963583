namespace Zendria.Core.Foundation.Bytes;

public sealed class BlockReader : BlockHandler
{
    internal BlockReader(ByteBuffer reader, int startPosition, int length, int end) : base(HandlerType.Read)
    {
        Reader = reader;
        StartPosition = startPosition;
        Length = length;
        End = end;
    }

    public ByteBuffer Reader { get; }

    public int StartPosition { get; }

    /// <summary>As stored, the two bytes of the prefix included.</summary>
    public int Length { get; }

    /// <summary>What is left of the block: readers test this for optional trailing fields.</summary>
    public int BytesRemaining => StartPosition + Length - Reader.Position;

    /// <summary>Where reading ends, be it that the block claims more than the data or the block around it hold.</summary>
    internal int End { get; }

    public override void Dispose() => Reader.CloseReader(this);
}

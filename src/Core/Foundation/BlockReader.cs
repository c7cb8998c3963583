namespace Zendria.Core.Foundation;

public sealed class BlockReader : BlockHandler
{
    internal BlockReader(ByteBuffer reader, int startPosition, int length) : base(HandlerType.Read)
    {
        Reader = reader;
        StartPosition = startPosition;
        Length = length;
    }

    public ByteBuffer Reader { get; }

    public int StartPosition { get; }

    /// <summary>As stored, the two bytes of the prefix included.</summary>
    public int Length { get; }

    /// <summary>What is left of the block: readers test this for optional trailing fields.</summary>
    public int BytesRemaining => StartPosition + Length - Reader.Position;

    public override void Dispose() => Reader.CloseReader(this);
}

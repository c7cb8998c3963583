/*
 * Remembers where a written block starts, so that disposing it lets the buffer store the length
 * there; close inner blocks first.
 */
namespace Zendria.Core.Foundation.Bytes;

public sealed class BlockWriter : BlockHandler
{
    private readonly ByteBuffer _buffer;

    internal BlockWriter(ByteBuffer buffer, int startPosition) : base(HandlerType.Write)
    {
        _buffer = buffer;
        StartPosition = startPosition;
    }

    public int StartPosition { get; }

    public override void Dispose() => _buffer.CloseWriter(this);
}

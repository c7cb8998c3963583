namespace Zendria.Core.Foundation.Bytes;

/// <summary>An open block of a <see cref="ByteBuffer"/>. Disposing it closes the block.</summary>
public abstract class BlockHandler(HandlerType handlerType) : IDisposable
{
    public HandlerType HandlerType { get; } = handlerType;

    public abstract void Dispose();
}

/*
 * Reports a failed read together with the place where it failed: a JSON node or a stretch of a
 * binary buffer. The constructor used decides Type, and with it which of the properties are
 * filled.
 */
namespace Zendria.Core.Model;

public sealed class DeserializationException : Exception
{
    public DeserializationException(string message, Type objectType, JToken? offendingNode) : base(message)
    {
        ObjectType = objectType;
        OffendingNode = offendingNode;
        Type = DataType.JSON;
    }

    public DeserializationException(string message, Type objectType, BlockReader reader) : base(message)
    {
        ObjectType = objectType;
        OffendingBlock = reader.Reader;
        BlockOffset = reader.StartPosition;
        BlockLength = reader.Length;
        Type = DataType.Binary;
    }

    public enum DataType
    {
        JSON = 0,
        Binary = 1,
    }

    public Type ObjectType { get; }
    /// <summary>
    /// Null for binary failures, and also for JSON ones that were raised without a node.
    /// </summary>
    public JToken? OffendingNode { get; }
    public ByteBuffer? OffendingBlock { get; }
    public int BlockOffset { get; }
    public int BlockLength { get; }
    public DataType Type { get; }
}

namespace Zendria.Core.Model;

/// <summary>A binary form is one block of the buffer, so that a reader which stops early still ends behind it.</summary>
public interface IBinarySerializable
{
    void DeserializeFromBinary(ByteBuffer bb);

    /// <summary>Appends the object and returns the same buffer.</summary>
    ByteBuffer SerializeToBinary(ByteBuffer bb);
}

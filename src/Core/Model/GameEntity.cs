/*
 * Obliges derived classes to supply both a JSON and a binary form, by redeclaring the interface
 * methods as abstract.
 */
namespace Zendria.Core.Model;

public abstract class GameEntity : IJSONSerializable, IBinarySerializable
{
    public abstract void DeserializeFromBinary(ByteBuffer bb);

    public abstract void DeserializeFromJSON(JObject node);

    public abstract ByteBuffer SerializeToBinary(ByteBuffer bb);

    public abstract JObject SerializeToJSON();
}

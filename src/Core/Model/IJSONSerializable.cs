/*
 * Converts an object to JSON and fills an existing instance from it.
 */
namespace Zendria.Core.Model;

public interface IJSONSerializable
{
    void DeserializeFromJSON(JObject node);

    JObject SerializeToJSON();
}

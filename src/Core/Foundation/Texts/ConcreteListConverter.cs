/*
 * Deserializes a list of the concrete element type and converts it into a list of the abstract
 * one, because List is invariant and the first can't be cast to the second.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Foundation.Texts;

/// <summary>Reads a list of interface-typed elements as records; JSON null gives an empty list.</summary>
public class ConcreteListConverter<TListNodeConcrete, TListNodeAbstract> : JsonConverter
    where TListNodeConcrete : TListNodeAbstract
{
    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var items = serializer.Deserialize<List<TListNodeConcrete>>(reader) ?? [];
        // Makes a new list in the same order.
        return items.ConvertAll(item => (TListNodeAbstract)item);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => serializer.Serialize(writer, value);
}

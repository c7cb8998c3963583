/*
 * Deserializes into a dictionary of the concrete key and value types, then copies the entries into
 * one typed by the abstract types, because Dictionary is invariant and can't be cast from one to
 * the other.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Foundation.Texts;

/// <summary>Reads a dictionary of interface-typed entries as records; JSON null gives an empty dictionary.</summary>
public class ConcreteDictionaryConverter<TDictKeyConcrete, TDictValueConcrete, TDictKeyAbstract, TDictValueAbstract> : JsonConverter
    where TDictKeyConcrete : notnull, TDictKeyAbstract
    where TDictKeyAbstract : notnull
    where TDictValueConcrete : TDictValueAbstract
{
    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var result = new Dictionary<TDictKeyAbstract, TDictValueAbstract>();
        // The serializer returns null for JSON null; the empty collection then takes its place,
        // and the loop adds nothing.
        foreach (var (key, value) in serializer.Deserialize<Dictionary<TDictKeyConcrete, TDictValueConcrete>>(reader) ?? [])
            result.Add(key, value);
        return result;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => serializer.Serialize(writer, value);
}

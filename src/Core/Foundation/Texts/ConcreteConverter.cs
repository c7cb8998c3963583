/*
 * Hands the reader back to the serializer with T as the target, because an interface can't be
 * constructed.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Foundation.Texts;

/// <summary>Reads an interface-typed member as the record <typeparamref name="T"/>.</summary>
public sealed class ConcreteConverter<T> : JsonConverter
{
    /// <summary>
    /// Accepts every type, so attach it to single members: in the serializer's own converter list
    /// it would call itself endlessly.
    /// </summary>
    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        serializer.Deserialize<T>(reader);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => serializer.Serialize(writer, value);
}

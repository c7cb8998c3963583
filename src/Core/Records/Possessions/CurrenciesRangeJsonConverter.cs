/*
 * Converts the money ranges of a pack descriptor in two steps, through a dictionary with text keys
 * that the serializer handles by itself. Reading and writing mirror each other, so a change to one
 * side needs the same change on the other.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Records.Possessions;

/// <summary>Ranges of money by currency, as an object whose keys are the currencies' own JSON texts.</summary>
public sealed class CurrenciesRangeJsonConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Dictionary<Currency, (int, int)>);

    /// <summary>
    /// JSON null stays null. Two keys that read as currencies with the same CurrencyKey make
    /// ToDictionary throw.
    /// </summary>
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        serializer.Deserialize<Dictionary<string, (int, int)>>(reader)
            ?.ToDictionary(range => RecordJson.Read<Currency>(range.Key), range => range.Value);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, ((Dictionary<Currency, (int, int)>?)value)
            ?.ToDictionary(range => RecordJson.Write(range.Key), range => range.Value));
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Core.Customization;

/// <summary>The few ways in which customization records read their members.</summary>
internal static class JsonRecord
{
    internal static string Text(JObject json, string key) => (string?)json[key] ?? "";

    internal static string RequiredText(JObject json, string key) =>
        (string?)json[key] ?? throw new JsonException($"'{key}' is missing");

    internal static JArray RequiredArray(JObject json, string key) =>
        json[key] as JArray ?? throw new JsonException($"'{key}' is not an array");

    /// <summary>Only a member's own name counts: numbers and lists of names are refused.</summary>
    internal static T Member<T>(JObject json, string key) where T : struct, Enum
    {
        var text = RequiredText(json, key);
        return Enum.TryParse<T>(text, out var value) && Enum.GetName(value) == text
            ? value
            : throw new JsonException($"'{text}' is not a {typeof(T).Name}");
    }

    internal static IEnumerable<JObject> Objects(JArray array) =>
        array.Select(element => element as JObject ?? throw new JsonException("An element is not an object"));

    internal static JArray ToArray<T>(IEnumerable<T> items, Func<T, JToken> write) => new(items.Select(write));

    /// <summary>Runs a reader whose every failure means that the record is rejected.</summary>
    internal static T? OrNone<T>(Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is JsonException or ArgumentException or FormatException or InvalidCastException or OverflowException)
        {
            return null;
        }
    }
}

using Newtonsoft.Json;

namespace Zendria.Core.Foundation.Texts;

/// <summary>
/// Typed readers of JSON values and members. A default stands in only for an absent key: a member that holds
/// JSON null is converted like any other (to the empty text, or a failure for numbers and bools).
/// </summary>
public static class JSONExtensions
{
    public static bool HasKey(this JToken token, string key) => token is JObject node && node.ContainsKey(key);

    public static string StrValue(this JToken token) => (string?)token ?? "";
    public static int IntValue(this JToken token) => (int)token;
    public static short ShortValue(this JToken token) => (short)token;
    public static long LongValue(this JToken token) => (long)token;
    public static float FloatValue(this JToken token) => (float)token;
    public static double DoubleValue(this JToken token) => (double)token;
    public static bool BoolValue(this JToken token) => (bool)token;

    public static string StrValue(this JObject node, string key) => node.Member(key).StrValue();
    public static int IntValue(this JObject node, string key) => node.Member(key).IntValue();
    public static short ShortValue(this JObject node, string key) => node.Member(key).ShortValue();
    public static long LongValue(this JObject node, string key) => node.Member(key).LongValue();
    public static float FloatValue(this JObject node, string key) => node.Member(key).FloatValue();
    public static double DoubleValue(this JObject node, string key) => node.Member(key).DoubleValue();
    public static bool BoolValue(this JObject node, string key) => node.Member(key).BoolValue();

    public static string StrOrEmpty(this JObject node, string key) => node.StrValueOr(key, "");
    public static string StrValueOr(this JObject node, string key, string fallback) => node[key]?.StrValue() ?? fallback;
    public static int IntValueOr(this JObject node, string key, int fallback) => node[key]?.IntValue() ?? fallback;
    public static short ShortValueOr(this JObject node, string key, short fallback) => node[key]?.ShortValue() ?? fallback;
    public static long LongValueOr(this JObject node, string key, long fallback) => node[key]?.LongValue() ?? fallback;
    public static float FloatValueOr(this JObject node, string key, float fallback) => node[key]?.FloatValue() ?? fallback;
    public static double DoubleValueOr(this JObject node, string key, double fallback) => node[key]?.DoubleValue() ?? fallback;
    public static bool BoolValueOr(this JObject node, string key, bool fallback) => node[key]?.BoolValue() ?? fallback;

    /// <summary>The member as an object or array; an absent key or a value of another kind is a failure.</summary>
    public static JObject ObjectValue(this JObject node, string key) => node.Container<JObject>(key);
    public static JArray ArrayValue(this JObject node, string key) => node.Container<JArray>(key);

    /// <summary>A member of an enumeration by its own name; numbers and lists of names are refused.</summary>
    public static T EnumValue<T>(this JObject node, string key) where T : struct, Enum
    {
        var name = node.StrValue(key);
        return Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : throw new JsonException($"'{name}' is not a {typeof(T).Name}.");
    }

    /// <summary>All elements as objects or arrays; an element of another kind is a failure.</summary>
    public static IEnumerable<JObject> Objects(this JArray array) => array.Elements<JObject>();
    public static IEnumerable<JArray> Arrays(this JArray array) => array.Elements<JArray>();

    /// <summary>Fills an existing object; members that the value does not mention keep their values.</summary>
    public static void Populate(this JToken token, object target)
    {
        using var reader = token.CreateReader();
        reader.DateParseHandling = DateParseHandling.None;
        JsonSerializer.Create().Populate(reader, target);
    }

    private static IEnumerable<T> Elements<T>(this JArray array) where T : JToken =>
        array.Select(element => element as T ?? throw new JsonException("An element of a JSON array is not of the expected kind."));

    private static JToken Member(this JObject node, string key) =>
        node[key] ?? throw new JsonException($"The JSON object has no member '{key}'.");

    private static T Container<T>(this JObject node, string key) where T : JToken =>
        node.Member(key) as T ?? throw new JsonException($"The JSON member '{key}' is not of the expected kind.");
}

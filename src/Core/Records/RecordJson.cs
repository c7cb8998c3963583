using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;

namespace Zendria.Core.Records;

/// <summary>
/// The one mapping between JSON and records, for the game and the backend alike: each public property is one member
/// under its own name, unknown members are skipped, absent ones keep the record's default. A record needs no parser:
/// only its interface-typed properties name the record to create, by a converter.
/// </summary>
public static class RecordJson
{
    /// <summary>What game and backend say at log-in. Raise it when they no longer understand each other's older forms.</summary>
    public const int ProtocolVersion = 23;

    private static readonly JsonSerializer s_serializer = JsonSerializer.Create(new()
    {
        ContractResolver = new RecordContracts(),
        Culture = CultureInfo.InvariantCulture,
        DateParseHandling = DateParseHandling.None,
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        // A member that a later reply repeats replaces the old value; lists and maps would otherwise grow together.
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    });

    public static T Read<T>(string json) => Read<T>(JsonText.Parse(json));

    public static T Read<T>(JToken json) =>
        json.ToObject<T>(s_serializer) ?? throw new JsonException($"A {typeof(T).Name} is expected, not null.");

    /// <summary>The records of an array, none when it is missing. A broken one is logged and left out, so that it costs only itself.</summary>
    public static List<T> ReadList<T>(JToken? array) =>
        Elements<JArray>(array).SelectMany(element => TryRead<T>(element, out var record) ? [record] : Array.Empty<T>()).ToList();

    /// <summary>The same for an object that maps texts to records.</summary>
    public static Dictionary<string, T> ReadMap<T>(JToken? map)
    {
        var records = new Dictionary<string, T>();
        foreach (var member in Elements<JObject>(map).Cast<JProperty>())
        {
            if (TryRead<T>(member.Value, out var record)) records[member.Name] = record;
        }
        return records;
    }

    public static string Write(object record)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        s_serializer.Serialize(text, record);
        return text.ToString();
    }

    public static JToken ToToken(object record) => JToken.FromObject(record, s_serializer);

    /// <summary>Updates a record in place: members that the JSON doesn't name keep their values.</summary>
    public static void Fill(JToken json, object record)
    {
        using var reader = json.CreateReader();
        s_serializer.Populate(reader, record);
    }

    private static JEnumerable<JToken> Elements<TContainer>(JToken? json) where TContainer : JContainer => json switch
    {
        null or { Type: JTokenType.Null } => JEnumerable<JToken>.Empty,
        TContainer container => container.Children(),
        _ => throw new JsonException($"Records are expected in a {typeof(TContainer).Name}, not in a JSON {json.Type}."),
    };

    private static bool TryRead<T>(JToken json, [MaybeNullWhen(false)] out T record)
    {
        try
        {
            record = Read<T>(json);
            return record is not Keyable { DictionaryKey: null } ? true : throw new JsonException("It has no id.");
        }
        catch (Exception failure)
        {
            Log.Error($"A broken {typeof(T).Name} is left out: {failure.Message}");
            record = default;
            return false;
        }
    }
}

/*
 * Finds the record classes by reflection and sends a made-up sample of each through RecordJson.
 * SampleOf builds JSON from the settable properties of a type, Pass reads it into a record and
 * writes it again, and Common cuts the result down to the members that the sample had. A new
 * record class is therefore covered without a change here, as long as SampleOf can build its
 * members.
 */
using System.Reflection;
using Newtonsoft.Json;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Tests.Records;

/// <summary>Every record there is, without naming one: a sample of each member goes through reading and writing.</summary>
public sealed class RecordFormTests
{
    // An entry of the server list must have all members, and has a form of its own.
    public static TheoryData<Type> All => new(typeof(RecordJson).Assembly.GetExportedTypes().Where(type =>
        type.Namespace?.StartsWith(typeof(RecordJson).Namespace!, StringComparison.Ordinal) == true && type is { IsClass: true, IsAbstract: false }
        && !type.IsSubclassOf(typeof(Exception)) && !type.IsSubclassOf(typeof(JsonConverter))
        && type != typeof(VorizaServerInfo)));

    [Theory]
    [MemberData(nameof(All))]
    public void Every_member_survives_reading_and_writing(Type type)
    {
        var sample = SampleOf(type);
        var written = Pass(sample, type);
        // A member lost on the way is missing from Common but still in the sample, so the texts
        // differ.
        Assert.Equal(sample.ToString(), Common(sample, written).ToString());
        // The second pass also covers the members that records work out themselves: they must come
        // out the same again.
        Assert.Equal(written.ToString(), Pass(written, type).ToString());
    }

    [Theory]
    [MemberData(nameof(All))]
    public void A_record_without_any_member_survives_too(Type type)
    {
        // Missing lists come back empty, hence the second pass.
        var written = Pass(Pass(new JObject { ["unheard-of"] = new JArray(1) }, type), type);
        Assert.Equal(written.ToString(), Pass(written, type).ToString());
    }

    private static JToken Pass(JToken json, Type type)
    {
        // The record type is known only at run time, so the generic Read is closed over it by
        // reflection. The parameter list picks the overload that takes a string.
        var record = typeof(RecordJson).GetMethod(nameof(RecordJson.Read), [typeof(string)])!.MakeGenericMethod(type)
            .Invoke(null, [json.ToString()])!;
        return JsonText.Parse(RecordJson.Write(record));
    }

    /// <summary>What was written, without the members that the records work out themselves.</summary>
    private static JToken Common(JToken sample, JToken written) => (sample, written) switch
    {
        (JObject wanted, JObject found) => new JObject(wanted.Properties().Where(member => found.ContainsKey(member.Name))
            .Select(member => new JProperty(member.Name, Common(member.Value, found[member.Name]!)))),
        (JArray wanted, JArray found) => new JArray(wanted.Zip(found, Common)),
        _ => written,
    };

    /// <summary>
    /// The concrete types are the generic arguments of a member's converter and replace the
    /// declared ones: a single one for a plain member, the first for list items, the second for
    /// dictionary values. A type that contains itself would recurse without end.
    /// </summary>
    private static JToken SampleOf(Type type, Type[]? concrete = null)
    {
        if (concrete is [var only] && !type.IsGenericType) return SampleOf(only);
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Text that is also a valid date suits both plain string members and those that are parsed
        // as times.
        if (type == typeof(string)) return "2024-01-01T00:00:00Z";
        // The last digit is a single tick, so any rounding of the time would show.
        if (type == typeof(DateTime)) return "2024-01-02T03:04:05.0000007Z";
        if (type == typeof(bool)) return true;
        if (type == typeof(double)) return 2.5;
        // Must come after bool and double, which are primitive too and would otherwise get a 1.
        if (type.IsPrimitive || type.IsEnum) return 1;
        if (type.IsAssignableTo(typeof(JToken))) return new JArray("raw");
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return new JArray(SampleOf(concrete?[0] ?? type.GenericTypeArguments[0]));
        if (type.IsGenericType)
            return new JObject { [KeyOf(type.GenericTypeArguments[0])] = SampleOf(concrete?[1] ?? type.GenericTypeArguments[1]) };
        return new JObject(type.GetProperties().Where(IsMember).Select(member => new JProperty(member.Name, SampleOf(member))));
    }

    /// <summary>
    /// Without a converter the declared type is enough. The currency range needs a form of its own:
    /// its key is a whole currency written as JSON, and its value is a pair. Any other converter
    /// passes on its generic arguments.
    /// </summary>
    private static JToken SampleOf(PropertyInfo member) =>
        member.GetCustomAttribute<JsonConverterAttribute>()?.ConverterType is not { } converter ? SampleOf(member.PropertyType)
        : converter == typeof(CurrenciesRangeJsonConverter)
            ? new JObject { [RecordJson.Write(new Currency())] = new JObject { ["Item1"] = 10, ["Item2"] = 20 } }
        : SampleOf(member.PropertyType, converter.GenericTypeArguments);

    /// <summary>
    /// An enum key must be a name that exists, so the second one is taken; other keys can be any
    /// text.
    /// </summary>
    private static string KeyOf(Type type) => type.IsEnum ? Enum.GetNames(type)[1] : "key";

    /// <summary>
    /// Properties without a public setter can't be filled from JSON, and ignored ones aren't
    /// written, so neither belongs in a sample.
    /// </summary>
    private static bool IsMember(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } && !property.IsDefined(typeof(JsonIgnoreAttribute));
}

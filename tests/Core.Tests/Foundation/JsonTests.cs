/*
 * Tests the JSON helpers: reading values with fallbacks, and filling interface-typed members
 * through converters that name the concrete class to create. Holder carries these converters, and
 * Populate writes into an existing instance of it.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Tests.Foundation;

public sealed class JsonTests
{
    private interface INamed
    {
        string Name { get; }
    }

    private sealed class Named : INamed
    {
        public string Name { get; set; } = "";
    }

    private sealed class Holder
    {
        [JsonConverter(typeof(ConcreteConverter<Named>))]
        public INamed? One { get; set; }

        [JsonConverter(typeof(ConcreteListConverter<Named, INamed>))]
        public List<INamed>? Many { get; set; }

        [JsonConverter(typeof(ConcreteDictionaryConverter<string, Named, string, INamed>))]
        public Dictionary<string, INamed>? ByKey { get; set; }

        /// <summary>
        /// Never in the parsed JSON, so its value of 2 shows that Populate leaves absent members
        /// alone.
        /// </summary>
        public int Kept { get; set; } = 2;
    }

    [Fact]
    public void Defaults_stand_in_only_for_absent_keys()
    {
        var node = JsonText.ParseObject("""{"a":null,"x":12,"day":"2018-05-03T12:34:56Z"}""");
        Assert.True(node.HasKey("a"));
        // The key is present with a null, so the result is an empty string and not the fallback.
        Assert.Equal("", node.StrValueOr("a", "other"));
        Assert.Equal([12, 7], [node.IntValueOr("x", 7), node.IntValueOr("y", 7)]);
        // Json.NET by default turns such text into a date; here it must stay as written.
        Assert.Equal("2018-05-03T12:34:56Z", node.StrValue("day"));
        Assert.Throws<JsonException>(() => node.StrValue("y"));
    }

    [Fact]
    public void Interface_members_are_read_as_records()
    {
        var holder = new Holder();
        JObject.Parse("""{"One":{"Name":"a"},"Many":[{"Name":"b"},{"Name":"c"}],"ByKey":{"k":{"Name":"d"}}}""").Populate(holder);
        Assert.Equal("a", holder.One?.Name);
        Assert.Equal(["b", "c"], holder.Many!.Select(item => item.Name));
        Assert.Equal("d", holder.ByKey!["k"].Name);
        Assert.Equal(2, holder.Kept);

        // A null list or dictionary becomes an empty one, while "One", which is absent, keeps its
        // earlier value.
        JObject.Parse("""{"Many":null,"ByKey":null}""").Populate(holder);
        Assert.Empty(holder.Many!);
        Assert.Empty(holder.ByKey!);
        Assert.Equal("""{"One":{"Name":"a"},"Many":[],"ByKey":{},"Kept":2}""", JsonConvert.SerializeObject(holder));
    }
}

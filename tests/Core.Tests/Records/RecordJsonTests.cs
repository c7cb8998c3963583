/*
 * Pins the JSON that RecordJson writes and accepts. Season supplies members with defaults, and
 * ShortSeason adds one through inheritance, so most rules are checked without a real record. The
 * same broken texts are read alone, where they throw, and between good ones in a list and a map,
 * where just the broken entry drops out.
 */
using Newtonsoft.Json;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Core.Tests.Records;

public sealed class RecordJsonTests
{
    private class Season
    {
        public string Title { get; set; } = "none";
        public DateTime Start { get; set; }
        public List<int> Places { get; set; } = [1];
    }

    private sealed class ShortSeason : Season
    {
        public int Days { get; set; }
    }

    [Fact]
    public void A_record_is_written_compactly_with_every_member_in_declaration_order()
    {
        Assert.Equal("""{"Value":0.0,"Currency":{"CurrencyName":"Coin","CurrencyKey":"COIN","CurrencySign":"C"}}""",
            RecordJson.Write(new VorizaMoneyValue { Currency = new Currency() }));
        // Base members come first, so Days ends the text, and 600 milliseconds shrink to .6.
        Assert.Equal("""{"Title":"none","Start":"2024-01-02T03:04:05.6Z","Places":[1],"Days":3}""",
            RecordJson.Write(new ShortSeason { Start = new DateTime(2024, 1, 2, 3, 4, 5, 600, DateTimeKind.Utc), Days = 3 }));
    }

    [Fact]
    public void Members_match_in_any_letter_case_and_absent_ones_keep_their_defaults()
    {
        // The title looks like a date but has to stay text, while 02:00 at +02:00 becomes midnight
        // UTC.
        var season = RecordJson.Read<Season>("""{"title":"2024-01-01T00:00:00Z","Unknown":{"a":[1]},"start":"2024-01-01T02:00:00+02:00"}""");
        Assert.Equal("2024-01-01T00:00:00Z", season.Title);
        // DateTime equality ignores the kind, hence the separate comparison.
        Assert.Equal((new DateTime(2024, 1, 1), DateTimeKind.Utc), (season.Start, season.Start.Kind));
        Assert.Equal([1], season.Places);
        Assert.Equal(DateTime.MinValue, RecordJson.Read<Season>("{}").Start);
    }

    [Theory]
    [InlineData("""{"Days":null}""")]
    [InlineData("""{"Days":"soon"}""")]
    [InlineData("""{"Days":99999999999}""")]
    [InlineData("""{"Start":null}""")]
    [InlineData("""{"Start":"soon"}""")]
    [InlineData("null")]
    public void A_malformed_record_fails_whole_but_costs_a_list_or_map_only_itself(string broken)
    {
        // ThrowsAny also accepts subclasses of JsonException. 99999999999 fails because it exceeds
        // the int maximum of 2147483647.
        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<ShortSeason>(broken));

        var good = """{"Days":4}""";
        Assert.Equal([4, 4], RecordJson.ReadList<ShortSeason>(JArray.Parse($"[{good},{broken},{good}]")).Select(season => season.Days));
        Assert.Equal(["a", "c"], RecordJson.ReadMap<ShortSeason>(JObject.Parse($$"""{"a":{{good}},"b":{{broken}},"c":{{good}}}""")).Keys);
    }

    [Fact]
    public void Filling_replaces_the_named_members_and_keeps_the_others()
    {
        var season = new Season { Title = "kept", Places = [1, 2] };
        // Json.NET adds to an existing list by default when populating, which would give [1, 2, 3]
        // here.
        RecordJson.Fill(JObject.Parse("""{"Places":[3]}"""), season);
        Assert.Equal("kept", season.Title);
        Assert.Equal([3], season.Places);
    }
}

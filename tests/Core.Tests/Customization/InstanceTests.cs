/*
 * Checks that a team's chosen looks survive being written and read as JSON and as bytes, and how
 * bad or unknown entries are treated. Tests build a CustomizationInstance from the defaults, from
 * JSON records or from bytes, against the scheme of the small catalogue, and then ask its slots
 * for tags. FromJson and FromBytes wrap the two ways of reading. Another test gives players the
 * body of their type.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

public sealed class InstanceTests : IDisposable
{
    private const string Primary = "jersey-primary";

    private readonly SmallCatalogue _catalogue = new();
    private readonly CustomizationManager _manager;
    private readonly CustomizationScheme _teams;

    public InstanceTests()
    {
        _manager = SmallCatalogue.Load();
        _teams = _manager.TeamCustomizationScheme!;
    }

    public void Dispose() => _catalogue.Dispose();

    [Fact]
    public void The_default_team_has_its_known_bytes()
    {
        var bytes = new CustomizationInstance(_manager, _teams, true).serializeToBytes(new ByteBuffer()).GetShrunken();
        Assert.Equal(224, bytes.Length);
        Assert.StartsWith("E0000A00160000010500706C61696E020300726564030072656416000002", Convert.ToHexString(bytes));

        const string text = "bcoxCoAwEAXR2Y1a2KvnC0QwEEQSD+xRFKsUv5lieA8zK9jIVWI+PVD39Oe7rq5Ja9K6tC5tkDYIuwET7ch7Sd1eMAbaHWs3Xw==";
        // The packed text must unpack to the same bytes as a new default team, so a change to the
        // defaults or the byte layout breaks this test.
        Assert.Equal(bytes, ByteBuffer.DecompressBase64(text)!.GetShrunken());
    }

    [Fact]
    public void Both_forms_keep_every_choice()
    {
        var team = new CustomizationInstance(_manager, _teams, true);
        team.getSlotData("jersey-shirt", "jersey-alternative")!.SetColor(_teams.getSlot("jersey-shirt")!.getColorSlot(1)!, White);
        var json = team.serializeToJSON();
        Assert.Equal(10, json.Count);
        // The JSON is read, written as bytes and read again before it is compared with the first
        // JSON, so a loss in either form shows.
        var read = FromBytes(CustomizationInstance.FromJSON(json, _manager, _teams));
        Assert.True(JToken.DeepEquals(json, read.serializeToJSON()));
        Assert.Equal(
            "jersey-shirt [jersey-alternative] = jersey-shirts.plain { primary = red, secondary = white,  } ",
            read.getSlotData("jersey-shirt", "jersey-alternative")!.ToString());
    }

    [Fact]
    public void Unknown_tags_fall_back_but_stay_until_repaired()
    {
        var team = FromJson("""{"slot": "jersey-shirt", "set": "jersey-primary", "chosenSwitchable": "hoops", "chosenColors": {"primary": "teal", "secondary": "white"}}""");
        var shirt = team.getSlotData("jersey-shirt", Primary)!;
        // ChosenNode is what is used, ChosenNodeTag what was written. The catalogue offers no
        // hoops here, so the node falls back to plain while the JSON keeps the old tag; with the
        // colours, teal stays written and red is used.
        Assert.Equal(("plain", "hoops"), (shirt.ChosenNode?.Tag, shirt.ChosenNodeTag));
        Assert.Equal(("red", "teal"), (shirt.getColor("primary")?.Tag, shirt.getColorTag("primary")));
        Assert.Equal("hoops", (string?)team.serializeToJSON()[0]["chosenSwitchable"]);

        // The repair writes the fallbacks over hoops and teal, leaves the valid white, and returns
        // whether it changed something; hence false the second time.
        Assert.True(team.validateAndFix());
        Assert.Equal(("plain", "red", "white"), (shirt.ChosenNodeTag, shirt.getColorTag("primary"), shirt.getColorTag("secondary")));
        Assert.False(team.validateAndFix());
    }

    /// <summary>
    /// Names decide, not the order in the JSON. A missing primary leaves an empty tag in its place,
    /// so that white does not slip forward.
    /// </summary>
    [Theory]
    [InlineData("""{"secondary": "white", "primary": "red"}""", "red", "white")]
    [InlineData("""{"secondary": "white"}""", "", "white")]
    public void Colours_keep_their_places_in_the_binary_form(string colors, string primary, string secondary)
    {
        var team = FromJson($$"""{"slot": "jersey-shirt", "set": "jersey-primary", "chosenSwitchable": "plain", "chosenColors": {{colors}}}""");
        var shirt = FromBytes(team).getSlotData("jersey-shirt", Primary)!;
        Assert.Equal((primary, secondary), (shirt.getColorTag("primary"), shirt.getColorTag("secondary")));
    }

    [Fact]
    public void Foreign_binary_records_read_as_far_as_they_make_sense()
    {
        // A static set written as "none", and one colour more than the slot has.
        var buffer = new ByteBuffer(Convert.FromHexString("1E000100" + "1A00" + "00FF" + "04007374617203" + "0300726564" + "0300726564" + "0300726564" + "07"));
        var team = CustomizationInstance.FromBinary(buffer, _manager, _teams);
        Assert.Equal("red", team.getSlotData("team-crest-background", "static")?.getColorTag("secondary"));
        // The 7 follows the record, so the reader has stepped over the surplus colour and stopped
        // right at its end.
        Assert.Equal(7, buffer.ReadByte());

        var outOfRange = new ByteBuffer(Convert.FromHexString("0A000100" + "0600" + "0900" + "0000"));
        Assert.ThrowsAny<Exception>(() => CustomizationInstance.FromBinary(outOfRange, _manager, _teams));
        // All ten bytes are used up although the reading failed.
        Assert.Equal(10, outOfRange.Position);
    }

    [Fact]
    public void Malformed_arrays_raise_and_unknown_slots_are_skipped()
    {
        const string shirt = """{"slot": "jersey-shirt", "set": "jersey-primary", "chosenColors": {}}""";
        // An unknown slot is dropped before its missing fields matter. What raises is a record
        // that repeats slot and set, is no object or lacks chosenColors; an empty chosenColors
        // will do.
        Assert.Single(FromJson("""{"slot": "hat"}""", shirt).Slots);
        Assert.ThrowsAny<Exception>(() => FromJson(shirt, shirt));
        Assert.ThrowsAny<Exception>(() => FromJson("3"));
        Assert.ThrowsAny<Exception>(() => FromJson("""{"slot": "jersey-shirt", "set": "jersey-primary"}"""));
    }

    [Fact]
    public void Owned_items_are_used_up()
    {
        var available = new Dictionary<string, OrderedDictionary<string, int>> { ["jersey-shirts"] = new() { ["plain"] = 1 } };
        // The team wears jersey shirts in two sets but owns one, so a second draw finds none. The
        // call changes the dictionary it was given: a type whose last item is used goes away with
        // its key.
        var error = Assert.ThrowsAny<Exception>(() => new CustomizationInstance(_manager, _teams, true).constrainedRandomize(available));
        Assert.Equal("We don't have any switchables of type 'jersey-shirts'!", error.Message);
        Assert.Empty(available);
    }

    [Fact]
    public void The_crest_belongs_to_every_set()
    {
        var team = new CustomizationInstance(_manager, _teams, true);
        var crest = team.gatherTarget(CustomizationTarget.TargetResource.TeamLogo, Primary);
        Assert.Equal(["shield", "star"], crest.Select(layer => layer.Resource?.Tag));
        Assert.All(crest, layer => Assert.Equal(("red", "red", null), (layer.cR?.Tag, layer.cG?.Tag, layer.cB?.Tag)));
        Assert.Equal(crest, team.gatherTarget(CustomizationTarget.TargetResource.TeamLogo, "jersey-alternative"));
        Assert.Equal(4, team.gatherTarget(CustomizationTarget.TargetResource.JerseyTexture, Primary).Count);
    }

    [Theory]
    [InlineData("glk01", true, "GolmanTelo")]
    [InlineData("gk2", true, "GolmanTelo")]
    [InlineData("def01", true, "OdbranaBody")]
    [InlineData("Def01", false, "NapadTelo")]
    public void Player_types_have_their_bodies(string type, bool mapped, string body)
    {
        var player = new TeamPlayer(null, "Ace", 7, new PlayerType { Tag = type });
        // Before the player has customizations the call gives false. Tags are matched by case:
        // Def01 is not found and keeps the default NapadTelo, while def01 gets OdbranaBody.
        Assert.False(TypeMapping.Apply(player));
        player.CreateDefaultCustomizations();
        Assert.Equal(mapped, TypeMapping.Apply(player));
        Assert.Equal(body, player.Customization?.getSlotData("player-body", "static")?.ChosenNodeTag);
    }

    private PresetColor White => _manager.getPalette("kit-colors")!.getColorByTag("white")!;

    private CustomizationInstance FromJson(params string[] records) =>
        CustomizationInstance.FromJSON(JArray.Parse($"[{string.Join(",", records)}]"), _manager, _teams);

    /// <summary>
    /// Writing leaves the buffer at its end; Rewind takes it back to the start for the reader.
    /// </summary>
    private CustomizationInstance FromBytes(CustomizationInstance team) =>
        CustomizationInstance.FromBinary(team.serializeToBytes(new ByteBuffer()).Rewind(), _manager, _teams);
}

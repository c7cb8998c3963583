/*
 * Pins down how customization records are parsed from JSON: groups, slots with their targets,
 * texture coordinates, preset colours and resource nodes. The tests call the parsers directly with
 * small texts, without a catalogue or a manager. They show how far a bad value reaches: a bad
 * group voids its scheme, a bad target only itself, and a bad colour turns into magenta.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

public sealed class SchemeTests
{
    private const string Crest = """{"group-type": "Static", "group-target": "Team", "entries": [{"tag": "crest", "switchableType": "crests"}]}""";

    /// <summary>
    /// In turn: a set for players, no entries, a missing entries key, missing set-defs, a type in
    /// lower case, a slot tag that the first group already uses, and a value that is no object.
    /// </summary>
    [Theory]
    [InlineData("""{"group-type": "AltSet", "group-target": "Player", "set-tag": "kit", "set-defs": [], "entries": []}""")]
    [InlineData("""{"group-type": "Static", "group-target": "Team", "entries": []}""")]
    [InlineData("""{"group-type": "AltSet", "group-target": "Team", "set-tag": "kit", "set-defs": []}""")]
    [InlineData("""{"group-type": "AltSet", "group-target": "Team", "set-tag": "kit", "entries": []}""")]
    [InlineData("""{"group-type": "altset", "group-target": "Team", "set-tag": "kit", "set-defs": [], "entries": []}""")]
    [InlineData("""{"group-type": "AltSet", "group-target": "Team", "set-tag": "kit", "set-defs": [], "entries": [{"tag": "crest", "switchableType": "x"}]}""")]
    [InlineData("3")]
    public void One_bad_group_rejects_the_whole_scheme(string second)
    {
        // The first group passes alone, so the null below is owed to the second.
        Assert.NotNull(CustomizationScheme.FromString($"[{Crest}]"));
        Assert.Null(CustomizationScheme.FromString($"[{Crest}, {second}]"));
    }

    [Fact]
    public void A_bad_target_is_dropped_and_its_slot_stays()
    {
        // The first target lists three points and is dropped; the second has the four that are
        // needed. A point may mix a fraction with a decimal.
        const string point = """{"U": "1/2", "V": "0.5"}""";
        var slot = CustomizationSlot.FromJSON(JObject.Parse($$"""
            {"tag": "shirt", "switchableType": "NONE", "targets": [
                {"type": "Texture", "target": "JerseyTexture", "copy": "Replace", "targetUVs": [{{point}}, {{point}}, {{point}}]},
                {"type": "Texture", "target": "JerseyTexture", "copy": "Replace", "layer": 3, "srcSuffix": "main",
                 "targetUVs": [{{point}}, {{point}}, {{point}}, {{point}}]}]}
            """), 4);
        var target = Assert.Single(slot!.ResourceTargets);
        // Reading puts a hyphen before the suffix and writing takes it off again; otherwise each
        // round trip would add one.
        Assert.Equal("-main", target.SourceSuffix);
        Assert.Equal(target, CustomizationTarget.FromJSON(target.serializeToJSON()));
        Assert.Equal(["3", "main"], new[] { "layer", "srcSuffix" }.Select(key => (string?)target.serializeToJSON()[key]));
        // NONE turns switching off, yet the word itself is kept for writing.
        Assert.False(slot.IsResourceSwitchable);
        Assert.Equal("NONE", (string?)slot.serializeToJSON()["switchableType"]);
    }

    /// <summary>
    /// 2/4 of 100 falls exactly on pixel 50, so the pixel before that edge is 49. Half of 101 is
    /// 50.5, inside pixel 50, so both calls give 50. The text is kept as written, not reduced to
    /// 1/2.
    /// </summary>
    [Theory]
    [InlineData("2/4", 100, 50, 49)]
    [InlineData("0.5", 101, 50, 50)]
    public void Texture_coordinates_snap_to_pixels(string text, int length, int pixel, int pixelBefore)
    {
        var value = UVCollection.UVValue.FromText(text)!;
        Assert.Equal((pixel, pixelBefore, text), (value.GetPixelFor(length, false), value.GetPixelFor(length, true), value.ToString()));
    }

    [Theory]
    [InlineData("1/0")]
    [InlineData("1/2/3")]
    [InlineData("half")]
    public void Other_texts_are_no_coordinates(string text) => Assert.Null(UVCollection.UVValue.FromText(text));

    /// <summary>
    /// The leading # is optional, digits after the sixth are dropped and the result is in lower
    /// case. Five digits, or a # that is not in front, give the magenta.
    /// </summary>
    [Theory]
    [InlineData("FF8001", "#ff8001")]
    [InlineData("#ff8001aa", "#ff8001")]
    [InlineData("#ff800", "#ff00ff")]
    [InlineData("x#123456", "#ff00ff")]
    public void Colours_are_read_from_hexadecimal_text_or_glow_magenta(string rgb, string expected) =>
        Assert.Equal(expected, new PresetColor(new JObject { ["tag"] = "c", ["rgb"] = rgb }).HexaColor);

    [Fact]
    public void A_node_without_files_has_the_one_that_its_type_and_tag_name()
    {
        var json = JObject.Parse("""{"type": "switchable-type", "switchableType": "bodies", "tag": "Body1", "resType": "Model"}""");
        // The path is built from base folder, switchable type and tag, with .fbx for a Model.
        // Listed files replace the tag and extension but stay in the type's folder.
        Assert.Equal("R/bodies/Body1.fbx", ResourceNode.FromJSON(json, "R")!.RelatedFile);
        json["relatedFiles"] = new JArray("a.glb", "b.glb");
        Assert.Equal(["R/bodies/a.glb", "R/bodies/b.glb"], ResourceNode.FromJSON(json, "R")!.RelatedFiles);
    }
}

/*
 * Checks how a customization manager is loaded, registered as the shared instance and rebuilt from
 * JSON. Every test starts with a fresh SmallCatalogue, whose constructor takes over the static
 * text source and log; tests may change its files and then load, so a file must be added or
 * removed before the call to Load.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

public sealed class ManagerTests : IDisposable
{
    private readonly SmallCatalogue _catalogue = new();

    public void Dispose() => _catalogue.Dispose();

    [Fact]
    public void Loads_the_files_and_registers()
    {
        var manager = SmallCatalogue.Load();
        Assert.Same(manager, CustomizationManager.Instance);
        Assert.True(manager.IsOK);
        // The 15 nodes are one for each of the four kit types and two crest types, four player
        // bodies and five stadiums.
        Assert.Contains("Loaded 15 resource node(s) and 1 palette(s).", _catalogue.Told);
        Assert.Equal("star", manager.getResourceNode("team-crests.star")?.Tag);
        Assert.Null(manager.getResourceNode("team-crests.star.big"));
        Assert.Null(manager.getNodesForType("hats"));
    }

    [Fact]
    public void A_failed_load_keeps_the_registered_manager()
    {
        var manager = SmallCatalogue.Load();
        // Without this file the second load throws, and the manager registered by the first must
        // remain.
        _catalogue.Files.Remove(SmallCatalogue.Folder + "stadium-customization");
        Assert.ThrowsAny<Exception>(SmallCatalogue.Load);
        Assert.Same(manager, CustomizationManager.Instance);
    }

    [Fact]
    public void A_broken_sets_file_costs_only_its_rest()
    {
        // A duplicate and an unknown type are logged and skipped, but the bare 3 ends the reading
        // of this file, so "top" is lost while the next file still loads.
        string[] records = [SmallCatalogue.Node("hats", "cap"), SmallCatalogue.Node("hats", "cap"), """{"type": "skin"}""", "3", SmallCatalogue.Node("hats", "top")];
        _catalogue.Files.Add(SmallCatalogue.Folder + "sets/broken", $"[{string.Join(",", records)}]");
        _catalogue.Files.Add(SmallCatalogue.Folder + "sets/later", $"[{SmallCatalogue.Node("hats", "beret")}]");
        var manager = SmallCatalogue.Load();
        Assert.Equal(["cap", "beret"], manager.getNodesForType("hats")!.Select(node => node.Tag));
        Assert.Equal(
            ["Duplicate tag 'cap' within switchable type 'hats'", "Unspecified or unknown entity type in sets file 'broken' : skin", "Error reading sets file 'broken'"],
            _catalogue.Errors);
        Assert.DoesNotContain("Loaded sets file 'broken'", _catalogue.Told);
        // 15 plus both "cap" records and "beret": the duplicate counts here although the type
        // lists "cap" once.
        Assert.Contains("Loaded 18 resource node(s) and 1 palette(s).", _catalogue.Told);
    }

    [Fact]
    public void The_log_in_object_reads_back_and_says_what_is_missing()
    {
        var json = SmallCatalogue.Load().serializeToJSON();
        // A missing stadium scheme only makes IsOK false, whereas an empty palette list, below,
        // makes FromJSON throw before it registers anything.
        json.Remove("stadiumCustScheme");
        var manager = CustomizationManager.FromJSON(json, "", true);
        Assert.Same(manager, CustomizationManager.Instance);
        Assert.False(manager.IsOK);
        Assert.Equal("/customization/resources/team-crests/star.png", manager.getResourceNode("team-crests", "star")?.RelatedFile);

        json["colorPalettes"] = new JArray();
        var error = Assert.ThrowsAny<Exception>(() => CustomizationManager.FromJSON(json, "", true));
        Assert.Equal(
            "Something's missing (playerCustScheme = CustomizationScheme, teamCustScheme = CustomizationScheme, nodeList.Count = 15, paletteList.Count = 0)",
            error.Message);
        Assert.Same(manager, CustomizationManager.Instance);
    }

    [Fact]
    public void Without_palettes_a_loud_colour_stands_in()
    {
        var palette = new CustomizationManager(null, null, null, [], [], false).getDefaultPaletteFor("any", "any");
        Assert.Equal(("bailout-palette", "#ff00ff"), (palette.Tag, palette.getColorByTag("bailout-color")?.HexaColor));
    }
}

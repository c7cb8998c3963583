/*
 * Tests the customization data under DataFiles/master-server itself, so that an edit of those
 * files which breaks a rule of the code fails here. One manager, loaded once into a static field,
 * serves all the tests.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

public sealed class ShippedCustomizationTests
{
    private static readonly CustomizationManager s_manager = new("DataFiles/master-server", false);

    [Fact]
    public void Has_a_rich_choice_for_every_slot()
    {
        Assert.True(s_manager.IsOK);
        var slots = s_manager.TeamCustomizationScheme!.Groups.SelectMany(group => group.Entries).ToList();
        Assert.All(slots, slot => Assert.Equal(["primary", "secondary"], slot.ColorSlots.Select(color => color.Tag)));
        // Binding comes before the palette check, which reads the Palette of the same slot
        // objects.
        Assert.All(slots, slot => Assert.True(slot.bind(s_manager)));
        Assert.All(slots.SelectMany(slot => slot.ColorSlots), color => Assert.True(color.Palette?.ColorCount >= 20));
        Assert.All(slots, slot => Assert.True(s_manager.getNodesForType(slot.SwitchableType)?.Count >= 5));
    }

    [Fact]
    public void Tags_survive_item_ids_and_node_paths()
    {
        var types = s_manager.TeamCustomizationScheme!.Groups.SelectMany(group => group.Entries).Select(slot => slot.SwitchableType);
        // A dot separates type from tag in paths such as "team-crests.star", so a tag that held
        // one would be ambiguous.
        Assert.All(types.SelectMany(type => s_manager.getNodesForType(type)!), node => Assert.DoesNotContain(node.Tag, tag => tag is '_' or '.'));
    }

    [Fact]
    public void Knows_the_bodies_that_the_game_names() =>
        Assert.Equal(["NapadTelo", "OdbranaBody", "BrisomoTelo", "GolmanTelo"], s_manager.getNodesForType("player-bodies")!.Select(node => node.Tag));

    [Fact]
    public void A_default_team_needs_no_repair() =>
        Assert.False(new CustomizationInstance(s_manager, s_manager.TeamCustomizationScheme!, true).validateAndFix());
}

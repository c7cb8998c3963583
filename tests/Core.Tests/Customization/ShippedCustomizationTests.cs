using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

public sealed class ShippedCustomizationTests
{
    private static readonly CustomizationManager _manager = new("DataFiles/master-server", false);

    [Fact]
    public void Has_a_rich_choice_for_every_slot()
    {
        Assert.True(_manager.IsOK);
        var slots = _manager.TeamCustomizationScheme!.Groups.SelectMany(group => group.Entries).ToList();
        Assert.All(slots, slot => Assert.Equal(["primary", "secondary"], slot.ColorSlots.Select(color => color.Tag)));
        Assert.All(slots, slot => Assert.True(slot.bind(_manager)));
        Assert.All(slots.SelectMany(slot => slot.ColorSlots), color => Assert.True(color.Palette?.ColorCount >= 20));
        Assert.All(slots, slot => Assert.True(_manager.getNodesForType(slot.SwitchableType)?.Count >= 5));
    }

    [Fact]
    public void Tags_survive_item_ids_and_node_paths()
    {
        var types = _manager.TeamCustomizationScheme!.Groups.SelectMany(group => group.Entries).Select(slot => slot.SwitchableType);
        Assert.All(types.SelectMany(type => _manager.getNodesForType(type)!), node => Assert.DoesNotContain(node.Tag, tag => tag is '_' or '.'));
    }

    [Fact]
    public void Knows_the_bodies_that_the_game_names() =>
        Assert.Equal(["NapadTelo", "OdbranaBody", "BrisomoTelo", "GolmanTelo"], _manager.getNodesForType("player-bodies")!.Select(node => node.Tag));

    [Fact]
    public void A_default_team_needs_no_repair() =>
        Assert.False(new CustomizationInstance(_manager, _manager.TeamCustomizationScheme!, true).validateAndFix());
}

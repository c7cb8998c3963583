/*
 * Loads the shipped rules and looks up the pictures for what they list: a card and a full-body
 * card for each player type, and an icon for each power-up. The missing ones are gathered and
 * compared with an empty list, so a failure names them all at once.
 */
using Zendria.Client.Figures;
using Zendria.Client.Foundation;

namespace Zendria.Client.Tests.Services.Localisation;

/// <summary>Finds what would be sold as a question mark.</summary>
public sealed class ShippedPictureTests
{
    private const string Cards = "DataFiles/master-server/customization/front-end/cards/";

    [Fact]
    public void Each_kind_of_player_has_both_cards_and_each_power_up_its_icon()
    {
        using var host = new CleanGame();
        var rules = GameRules.LoadShipped();
        var cards = rules.PlayerTypes.SelectMany(static type => new[] { $"{Cards}{type.Tag}-4444", $"{Cards}{type.Tag}-fullbody-4444" }).ToList();
        var powerups = Enumerable.Range(0, rules.PowerupCount).Select(i => rules.GetPowerupByOrdinal(i)).ToList();
        // Without these two checks, rules that list nothing would pass.
        Assert.NotEmpty(cards);
        Assert.NotEmpty(powerups);
        Assert.Equal([], cards.Where(static card => !DataWrangler.HasSprite(card)));
        Assert.Equal([], powerups.Where(static powerup => !PowerupIcons.Has(powerup)).Select(static powerup => powerup.Tag));
    }
}

/*
 * Turns player types into records for the inventory and the store. Owned makes an item for each
 * player of a team, Cards a stack for each entry of s_cards, and Offers an item for sale for each
 * type in the rules. They share Describe for name, text and metadata. The sequences are lazy and
 * make new objects on each enumeration, so a caller who wants to change them needs a list first.
 */
using System.Globalization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>The items behind a squad, cards of kinds that it lacks, and the store's offers of every kind.</summary>
internal static class SampleSquad
{
    /// <summary>
    /// The counts lie below, at and above the 10 that Offers writes as "card-progress".
    /// </summary>
    private static readonly (string Tag, int Count)[] s_cards = [("atk1-0-0", 7), ("mid1-0-0", 10), ("mid2-0-0", 12), ("glk1-0-0", 2)];

    public static IEnumerable<VorizaUserItem> Owned(UserTeam team) => team.Players.Select(static player => new VorizaUserItem
    {
        ItemId = $"squad-{player.TeamID}", Count = 1,
        Item = Describe(player.Type, $"squad-{player.TeamID}", "player", ("type", "PlayerType"), ("team-id", player.TeamID.ToString(CultureInfo.InvariantCulture))),
    });

    /// <summary>
    /// "original-id" is the id that Offers gives to the item of the same type, for example
    /// player-atk1-0-0.
    /// </summary>
    public static IEnumerable<VorizaUserItem> Cards(GameRules rules) => s_cards.Select(card => new VorizaUserItem
    {
        ItemId = $"card-{card.Tag}", Count = card.Count,
        Item = Describe(rules.GetPlayerType(card.Tag)!, $"card-{card.Tag}", "card", ("type", "Card"), ("original-id", $"player-{card.Tag}")),
    });

    public static IEnumerable<VorizaMarketItem> Offers(GameRules rules) => rules.PlayerTypes.Select(static type => new VorizaMarketItem
    {
        Id = $"offer-{type.Tag}", Title = type.Name, Description = "", CategoryId = "player", Price = [VorizaMoneyValue.MakeCoins(400)], PurchaseTerms = [],
        Items = [new VorizaItemCount { Count = 1, Item = Describe(type, $"player-{type.Tag}", "player", ("type", "PlayerType"), ("card-progress", "[10]")) }],
    });

    private static VorizaItem Describe(PlayerType type, string id, string category, params (string Key, string Value)[] meta) => new()
    {
        Id = id, Name = type.Name, Description = SampleStore.Line(type.Tag), CategoryId = category, Countable = true,
        MetaData = new(meta.Select(static entry => KeyValuePair.Create(entry.Key, entry.Value)))
        {
            // Set after the entries from meta, so these two win over equal keys there.
            ["tag"] = type.Tag, ["player-body"] = BodyOf(type.Tag),
        },
    };

    /// <summary>
    /// Needs a tag of at least three characters. "mid1-0-0" takes the last case, as does any
    /// unknown beginning.
    /// </summary>
    private static string BodyOf(string tag) =>
        tag[..3] switch { "atk" => "NapadTelo", "def" => "OdbranaBody", "glk" => "GolmanTelo", _ => "BrisomoTelo" };
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>The user's cards of a kind of player, and how many make one.</summary>
internal sealed record CardProgress(string Kind, int Owned, int Needed)
{
    public bool IsComplete => Owned >= Needed;

    /// <summary>For each kind that a player could become; any of them will do.</summary>
    public static IEnumerable<CardProgress> ForUpgrade(PlayerType type, IUserSession session) =>
        from tag in type.UpgradableTo
        let player = session.Store.MarketItems.Select(static offer => offer is { CategoryId: "player", Items: [var only] } ? only.Item : null)
            .FirstOrDefault(player => player.Meta("tag") == tag)
        let progress = Of(player, session)
        where progress is not null
        select progress;

    /// <summary>Towards a player whom the store sells.</summary>
    public static CardProgress? Of(VorizaItem? player, IUserSession session) => player is not null && FindNeed(player) is { } need
        ? new CardProgress(player.Name, session.Inventory.PlayerStickers.GetValueOrDefault(player.Id)?.Count ?? 0, need)
        : null;

    /// <summary>The store's offer of the player whom a card shows, and of him alone.</summary>
    public static VorizaMarketItem? FindOffer(VorizaItem card, IUserSession session) => card.Meta("original-id") is not { } id ? null
        : session.Store.MarketItems.FirstOrDefault(offer => offer.CategoryId == "player" && offer.Items is [{ Item: var player }] && player.Id == id);

    /// <summary>How many cards make a player, if the store knows him.</summary>
    public static int? FindNeed(VorizaItem? player)
    {
        if (player.Meta("card-progress") is not { } text) return null;
        try
        {
            return JArray.Parse(text).First is { } need ? (int)need : null;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }
}

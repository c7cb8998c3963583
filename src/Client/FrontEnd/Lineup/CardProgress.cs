using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The user's cards of a kind of player, and how many make one.</summary>
internal sealed record CardProgress(string Kind, int Owned, int Needed)
{
    public bool IsComplete => Owned >= Needed;

    /// <summary>For each kind that a player could become; any of them will do.</summary>
    public static IEnumerable<CardProgress> ForUpgrade(PlayerType type, IUserSession session) =>
        from tag in type.UpgradableTo
        let player = session.Store.MarketItems.Select(static offer => offer is { CategoryId: "player", Items: [var only] } ? only.Item : null)
            .FirstOrDefault(player => player.Meta("tag") == tag)
        let need = FindNeed(player)
        where need is not null
        select new CardProgress(player.Name, session.Inventory.PlayerStickers.GetValueOrDefault(player.Id)?.Count ?? 0, need.Value);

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

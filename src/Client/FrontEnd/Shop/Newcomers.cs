using System.Globalization;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>The person whom a player's item brings. Who joins next is always the same, whatever kind of player the user buys.</summary>
internal static class Newcomers
{
    /// <returns>None if there is no place for him.</returns>
    public static TeamPlayer? Find(VorizaItem item)
    {
        if (FindJoined(item) is { } joined) return joined;
        if (IUserSession.Current is not { TeamManager.Team: var team, ServerRules: var rules } || StoreUtils.IsSquadFull(team, rules)) return null;
        var enlarged = new UserTeam(rules, team.SerializeToJSON()) { Owner = team.Owner };
        return StoreUtils.PurchasePlayerForTeam(enlarged, item, rules, CustomizationManager.Instance!);
    }

    /// <returns>Who has come out of a pack; none for an offer.</returns>
    public static TeamPlayer? FindJoined(VorizaItem item) =>
        int.TryParse(item.Meta("team-id"), CultureInfo.InvariantCulture, out var place) ? IUserSession.Current?.TeamManager.Team.GetPlayer(place) : null;
}

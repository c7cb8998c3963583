using System.Globalization;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>The person whom a player's item brings. Who joins next is always the same, whatever kind of player the user buys.</summary>
internal static class Newcomers
{
    private static string s_squad = "";

    /// <summary>By their build, which is all that is seen of their kind. Each of them is photographed once.</summary>
    private static Dictionary<string, TeamPlayer> s_known = [];

    /// <returns>None if there is no place for him.</returns>
    public static TeamPlayer? Find(VorizaItem item)
    {
        if (IUserSession.Current is not { TeamManager.Team: var team, ServerRules: var rules }) return null;
        // Out of a pack, he has joined already.
        if (int.TryParse(item.Meta("team-id"), CultureInfo.InvariantCulture, out var place) && team.GetPlayer(place) is { } joined) return joined;
        if (item.Meta("player-body") is not { Length: > 0 } body || StoreUtils.IsSquadFull(team, rules)) return null;
        var text = team.SerializeToJSON();
        if ($"{team.Owner} {text}" is var squad && squad != s_squad) (s_squad, s_known) = (squad, []);
        if (s_known.TryGetValue(body, out var known)) return known;
        var enlarged = new UserTeam(rules, text) { Owner = team.Owner };
        return s_known[body] = StoreUtils.PurchasePlayerForTeam(enlarged, item, rules, CustomizationManager.Instance!);
    }
}

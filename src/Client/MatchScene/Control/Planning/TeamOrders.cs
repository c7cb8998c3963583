using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Changes what players are told for the turn that is planned.</summary>
/// <param name="changed">Hears of every player whose order is another one now.</param>
internal sealed class TeamOrders(PlayerWrangler players, Action<PlayerManager> changed)
{
    /// <summary>
    /// Changes the order of a player, and those of team-mates who counted on the old one. The match client and the scene
    /// hear of everybody whose order is another one now: an order that isn't shown any more must not be submitted.
    /// </summary>
    public void Change(PlayerInstance player, Action change)
    {
        var team = players.teamMgrs[player.MatchTeamID];
        var before = Array.ConvertAll(team, static view => view.PlayerInstance is { } mate ? PlannedOrder.Of(mate) : default);
        change();
        foreach (var view in team)
            if (view.PlayerInstance is { } mate && mate != player && !MatchDirector.match.IsActionValid(mate)) mate.ResetAction();
        for (var i = 0; i < team.Length; i++)
        {
            if (team[i].PlayerInstance is not { } mate || mate != player && PlannedOrder.Of(mate) == before[i]) continue;
            MatchDirector.netClient?.UpdateActionPreview(mate);
            changed(team[i]);
        }
    }
}

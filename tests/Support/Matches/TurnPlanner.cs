using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Support.Matches;

/// <summary>Gives the orders of a turn as a user does, one after the other.</summary>
public sealed class TurnPlanner(Random chance)
{
    private readonly NormalAI _planner = new(NormalAI.PlayMode.Normal, null, chance);
    private MatchSnapshot? _match;
    private int _plannedTurn = -1;

    /// <summary>Nothing happens in a turn that is planned already.</summary>
    public void Plan(GenericNetworkClient client)
    {
        var match = MatchDirector.match;
        if (match == _match && client.TurnID == _plannedTurn) return;
        if (match != _match) _planner.Initialize(match.HomeTeam, match, MatchDirector.MySide);
        (_match, _plannedTurn) = (match, client.TurnID);
        _planner.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(static _ => new PlayerAction())]);
        var players = Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(MatchDirector.MyTeamID, i)).OfType<PlayerInstance>().ToList();
        var orders = players.ToDictionary(static player => player, static player => new PlayerAction(player.Action));
        foreach (var player in players) player.ResetAction();
        // Whoever goes to another one's place can only be told once that one has been sent away.
        while (players.Find(player => match.IsActionValid(player, orders[player])) is { } next)
        {
            next.ApplyAction(orders[next]);
            client.UpdateActionPreview(next);
            players.Remove(next);
        }
    }
}

using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Support.Matches;

/// <summary>Plans each turn as soon as it begins, and sends it some seconds later.</summary>
public sealed class ScriptedUser
{
    private const int Thinking = 4;

    private readonly NormalAI _planner = new(NormalAI.PlayMode.Normal, null, new Random(7));
    private MatchSnapshot? _match;
    private int _plannedTurn = -1;

    public void Act()
    {
        if (MatchDirector.netClient is not { CanStillSubmit: true } client) return;
        if (client.State == MatchState.TurnStaging && (_plannedTurn != client.TurnID || _match != MatchDirector.match)) Plan(client);
        var waits = client.State == MatchState.TurnStaging && client.StateTimeRemaining > MatchDirector.rules.TurnTime - Thinking;
        if (!waits && client.State is MatchState.Intro or MatchState.TurnStaging) client.Submit();
    }

    private void Plan(GenericNetworkClient client)
    {
        var match = MatchDirector.match;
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

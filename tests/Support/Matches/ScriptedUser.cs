using Zendria.Client.MatchScene.Control;

namespace Zendria.Support.Matches;

/// <summary>Plans each turn as soon as it begins, and sends it some seconds later.</summary>
public sealed class ScriptedUser
{
    private const int Thinking = 4;

    private readonly TurnPlanner _planner = new(new Random(7));

    public void Act()
    {
        if (MatchDirector.netClient is not { CanStillSubmit: true } client) return;
        if (client.State == MatchState.TurnStaging) _planner.Plan(client);
        var waits = client.State == MatchState.TurnStaging && client.StateTimeRemaining > MatchDirector.rules.TurnTime - Thinking;
        if (!waits && client.State is MatchState.Intro or MatchState.TurnStaging) client.Submit();
    }
}

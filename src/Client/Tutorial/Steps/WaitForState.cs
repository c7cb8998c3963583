using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;

namespace Zendria.Client.Tutorial.Steps;

/// <param name="client">Whose state counts.</param>
/// <param name="server">Of the same match.</param>
/// <param name="state">That has to come.</param>
/// <param name="pauseOnSwitch">Stops the match's clocks when it has.</param>
public sealed class WaitForState(GenericNetworkClient client, MatchNetworkServer server, MatchState state, bool pauseOnSwitch) : TutorialRunner.TutorialStep
{
    // The user may skip the replay.
    public override bool FreesScreen => client.State is MatchState.TurnPlayback or MatchState.PostGoal;

    public override bool Start(TutorialRunner runner)
    {
        done = false;
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        if (done || client.State != state) return;
        done = true;
        if (pauseOnSwitch) server.pauseTimers();
    }
}

using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Answers everything that comes before the first turn at once, and stops the clocks there.</summary>
public sealed class SkipToGameplay(MatchNetworkServer? server, GenericNetworkClient client) : TutorialRunner.TutorialStep
{
    /// <summary>Until the boards and names have their places: then a message finds its own.</summary>
    private const float RestSeconds = 0.4f;

    private float _rested;

    public override bool IsDone => _rested >= RestSeconds;

    public override bool Start(TutorialRunner runner)
    {
        done = false;
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        if (done) _rested += runner.App.Clock.Delta;
        if (done || client.SyncPending) return;
        if (client.State >= MatchState.TurnStaging)
        {
            server?.pauseTimers();
            done = true;
        }
        else if (client.CanStillSubmit) client.Submit();
    }
}

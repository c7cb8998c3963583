using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork.Server;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>A message while the teams come out. It goes by itself when the first turn begins, and stops the clocks then.</summary>
public sealed class IntroMessageStep(MatchNetworkServer server, GenericNetworkClient client, string message, bool close) : TutorialRunner.TutorialStep
{
    private bool _startedHiding;

    public override bool Start(TutorialRunner runner)
    {
        if (client.State < MatchState.TurnStaging)
        {
            runner.ShowMessage(message, close, !close, blockClose: true, LocMan.Get("TUT_GENERIC_NEXT"));
            // In the middle the players are seen from near.
            runner.MessagePanel.StandAside(BubblePlace.Aside);
            return true;
        }
        server.pauseTimers();
        return done = true;
    }

    public override void Update(TutorialRunner runner)
    {
        if (_startedHiding || client.State < MatchState.TurnStaging) return;
        _startedHiding = true;
        server.pauseTimers();
        runner.hideMessage();
    }

    public override void MessageHidden(TutorialRunner runner) => done = true;

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}

using Zendria.Client.MatchNetwork.Server;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Stops the match's clocks, or lets them run without ever ending a state.</summary>
public sealed class ServerSwitchTimer(MatchNetworkServer server, bool on) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        if (on) server.resumeTimers();
        else server.pauseTimers();
        server.foreverGraceful = on;
        return done = true;
    }
}

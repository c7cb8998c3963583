/*
 * Restarts the server's match timers, if that is wanted and there is a server, before the base
 * step handles the click.
 */
using Zendria.Client.MatchNetwork.Server;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user ends his turn.</summary>
public sealed class SubmitTurnStep(MatchNetworkServer? server, Button target, string message, bool resumeTimers)
    : PressButtonStep(target, message)
{
    public override void ClickThrough(TutorialRunner runner)
    {
        if (resumeTimers) server?.resumeTimers();
        base.ClickThrough(runner);
    }
}

/*
 * Submits the given client's turn unless it has already done so, and finishes at once either way.
 */
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Tutorial.Steps;

public sealed class ClientSubmitTurnStep(GenericNetworkClient client) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        if (!client.SubmittedThisTurn) client.Submit();
        return done = true;
    }
}

using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Lets the bot plan its own turns, or only follow the match.</summary>
public sealed class ClientSwitchAI(GenericNetworkClient client, bool on) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        client.AIEnabled = on;
        client.SyncMode = on ? GenericNetworkClient.AutosyncMode.AIMode : GenericNetworkClient.AutosyncMode.TransitionalStatesOnStart;
        return done = true;
    }
}

/*
 * Syncs the start as turn 0 with a timeout of its own; the reply is left to SyncRequest, and so is
 * a failure once it has been logged.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>This side is ready for the match.</summary>
public sealed class InitialSync(string matchID, MatchState state) : SyncRequest(matchID, state, 0)
{
    public override string URL => "match/start";

    public override RequestTypes RequestType => RequestTypes.InitialSync;

    public override double Timeout => 5;

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        client.Log($"InitialSync error for match '{MatchID}'");
        base.Fail(match, client, reply);
    }
}

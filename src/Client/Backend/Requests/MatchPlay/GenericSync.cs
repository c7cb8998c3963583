/*
 * Syncs one state and turn. The reply's match is taken only if the match is still in that state
 * and ConfirmSync agrees; the state is checked first, so a late reply confirms nothing.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

public sealed class GenericSync(string matchID, MatchState state, int turnID) : SyncRequest(matchID, state, turnID)
{
    public override string URL => "match/skip";

    public override RequestTypes RequestType => RequestTypes.GenericStateSync;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        // What was left behind has nothing new to tell.
        if (match.State == State && match.ConfirmSync(State) && reply.Data["match"] is { } record) match.Take(record, reply.Timestamp);
    }
}

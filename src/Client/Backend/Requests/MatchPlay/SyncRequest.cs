using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>
/// Tells that this side is through with a state. Without an answer the side responds once more, until there is one: the backend
/// counts it once, and the user sees that the connection is bad.
/// </summary>
public abstract class SyncRequest : MatchPlayRequest
{
    protected SyncRequest(string matchID, MatchState state, int turnID) : base(matchID)
    {
        State = state;
        RequestData = new() { ["matchId"] = matchID, ["stateNumber"] = $"{(int)state}", ["stateName"] = $"{state}", ["turnId"] = $"{turnID}" };
    }

    public override double Timeout => 10;

    protected MatchState State { get; }

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        // The user may have left meanwhile.
        if (match.State == State) match.ConfirmSync(State);
        if (reply.Data["match"] is { } record) match.Take(record, reply.Timestamp);
    }

    // The side responds once more.
    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        match.LoseSync(State, isRefused: reply.IsJudged);
        TellOfFailure(match, reply);
    }
}

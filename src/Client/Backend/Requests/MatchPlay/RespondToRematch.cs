/*
 * Sends the user's yes or no to a rematch and, once the backend has taken it, records it on the
 * match's client. Take and Fail run only while the match with this ID is current; a reply that
 * comes later changes nothing.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

public sealed class RespondToRematch : MatchPlayRequest
{
    private readonly bool _yes;
    private readonly bool _routeToMatchClient;

    /// <param name="routeToMatchClient">Whether a match scene waits for it.</param>
    public RespondToRematch(string matchID, bool yes, bool routeToMatchClient) : base(matchID)
    {
        (_yes, _routeToMatchClient) = (yes, routeToMatchClient);
        RequestData = new() { ["matchId"] = matchID, ["activate"] = $"{yes}" };
    }

    public override string URL => "match/rematch";

    public override RequestTypes RequestType => RequestTypes.RematchResponse;

    public override double Timeout => PollTimeout;

    /// <summary>
    /// One flag decides both: with a match scene waiting, the call isn't repeated here and polls
    /// wait for it; otherwise it is repeated up to three times and holds up no polls.
    /// </summary>
    public override int Retries => _routeToMatchClient ? 0 : 3;

    public override bool MatchRelated => _routeToMatchClient;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        match.SetRematchAnswer(_yes);
        client.Log($"Rematch response SUCCEEDED for match '{MatchID}'");
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        client.LogError($"Rematch response FAILED for match '{MatchID}'");
        // Only a refusal by the backend drops the rematch; a lost call leaves it open.
        if (reply.IsJudged) match.ForgetRematch();
        base.Fail(match, client, reply);
    }
}

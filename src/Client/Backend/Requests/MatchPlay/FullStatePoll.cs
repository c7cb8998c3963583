/*
 * Polls the whole match and feeds it to the match's client. While the user leaves, the same poll
 * also brings the rewards and confirms the leave, whether it succeeds or fails, so that he isn't
 * held in the match. Other failures go to FailPoll.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Fetches the whole match.</summary>
/// <param name="matchID">The match.</param>
/// <param name="endOfMatch">Asked while the user leaves: the result is wanted.</param>
/// <param name="isLast">The match is over, and nobody asks again: without an answer the user would never see what it has brought.</param>
public sealed class FullStatePoll(string matchID, bool endOfMatch, bool isLast) : MatchPlayRequest(matchID)
{
    public override string URL => $"match/{MatchID}";

    public override RequestTypes RequestType => RequestTypes.FullStatePoll;

    public override double Timeout => PollTimeout;

    /// <summary>
    /// An ordinary poll isn't repeated; the last one gets two more tries.
    /// </summary>
    public override int Retries => isLast ? 2 : 0;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        // Comes before the rewards, which are read from the match state that this may renew.
        // Without a record they come from the state known so far.
        if (reply.Data["match"] is { } record) Take(match, record, reply.Timestamp);
        // Both are needed: a poll meant for the end confirms nothing unless the match's client has
        // begun to leave.
        if (!endOfMatch || !match.LeaveInitiated) return;
        match.TakeRewards(match.vorizaMatch.MatchState);
        if (reply.Data.HasKey("match")) match.Log("Got end-of-match rewards through FullStatePoll, confirming leave");
        else match.LogError("Didn't get end-of-match rewards through FullStatePoll, confirming leave anyways");
        match.ConfirmLeave(reply.Timestamp);
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        if (endOfMatch && match.LeaveInitiated)
        {
            match.LogError("Error in leaving through FullStatePoll, confirming leave anyways");
            match.ConfirmLeave(reply.Timestamp);
        }
        else FailPoll(match, client, reply);
    }

    /// <summary>
    /// Logs only if a current match is known after the record was taken.
    /// </summary>
    private static void Take(VorizaNetworkClient match, JToken record, DateTime moment)
    {
        match.Take(record, moment);
        if (match.CurrentMatch is { } known)
            match.Log($"FULL polled state: {match.vorizaMatch.MatchState.State} (penalty = {known.PenaltyMode}, shootout = {known.PenaltyShootoutMode})");
    }
}

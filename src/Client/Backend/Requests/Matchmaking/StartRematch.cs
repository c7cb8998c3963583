/*
 * Fetches the follow-up match by its ID and queues it with the client. Success and refusal both go
 * through TakeRematch first, and do nothing further when it returns false.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Fetches the match that follows the present one. Its client waits until the present one is left.</summary>
public sealed class StartRematch(string matchID) : VorizaRequest
{
    public override string URL => $"match/{matchID}";

    public override RequestTypes RequestType => RequestTypes.StartRematch;

    public override OverlapMode Overlapping => OverlapMode.ThrowException;

    public override double Timeout => PollTimeout;

    public override bool IsPatient => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // Comes before the reply is read, so a rematch that the client doesn't take is dropped
        // without an error in the log.
        if (!client.TakeRematch(matchID)) return;
        if (reply.Data["match"] is not { } json)
        {
            client.LogError("We didn't get a match? (REMATCH)");
            return;
        }
        var match = RecordJson.Read<VorizaMatch>(json);
        client.Log($"Parsed match, creating client... (REMATCH) MatchID = '{matchID}'");
        // The reply's timestamp goes along with the match, as the match may wait in the queue for
        // a while.
        client.EnqueueRematch(match, reply.Timestamp);
    }

    /// <summary>
    /// The order of the condition matters: without a verdict from the backend TakeRematch isn't
    /// called at all, so the rematch stays open for the next attempt. Only a refusal takes it and
    /// aborts the join.
    /// </summary>
    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.Log($"Couldn't start rematch : {reply.firstError}");
        // Otherwise it waits for him, and the session asks again.
        if (reply.IsJudged && client.TakeRematch(matchID)) client.InvokeEvent(this, new(MasterClient.ClientEventType.AbortJoin, reply.firstError));
    }
}

/*
 * Fetches a league's table, ranks it, stores it under the league's id and hands it to the caller.
 * Without a table in the reply the request is denied and the stored one stays.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Backend.Requests.Leagues;

/// <summary>The caller gets the table, best first.</summary>
public sealed class GetLeagueScoreboard(string leagueID, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"league/score/{Uri.EscapeDataString(leagueID)}";

    public override RequestTypes RequestType => RequestTypes.GetLeagueScoreboard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"{RequestType} request successful.");
        if (reply.Data["scores"] is not { } json)
        {
            client.LogError($"No 'scores', raw response : {reply.RawText}");
            Deny(client, reply, "No 'scores' field.");
            return;
        }
        var scores = RecordJson.ReadList<VorizaUserScore>(json);
        ResponseData = scores;
        // Works on the list itself, so the caller's ResponseData, set above, and the stored table
        // are the same ranked list.
        VorizaUserScore.Rank(scores);
        client.PrivateLeagues.LeagueScores.PutIfNewer(leagueID, scores, reply.Timestamp);
        Accept(client, reply);
    }
}

using Zendria.Client.Backend.Http;
using Zendria.Client.Invitations;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Fetches the match that both friends have agreed on, or the one that the user's last game has died in.</summary>
public sealed class MatchStartFromConfirm : VorizaRequest
{
    public MatchStartFromConfirm(string matchID) => RequestData = new() { ["matchId"] = matchID };

    public override string URL => "match/start";

    public override RequestTypes RequestType => RequestTypes.MatchStartFromConfirm;

    public override OverlapMode Overlapping => OverlapMode.ThrowException;

    public override double Timeout => PollTimeout;

    public override bool IsPatient => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.statusCode == ServerStatusCode.Wait)
        {
            // It has ended in this moment. The news tell how.
            HandleError(client, reply);
            return;
        }
        var match = RecordJson.Read<VorizaMatch>(reply.Data.ObjectValue("match"));
        foreach (var id in new[] { match.HomeUserId, match.AwayUserId })
        {
            if (!client.Friends.ContainsFriend(id)) continue;
            var friend = client.Friends[id];
            friend.IncomingMatchRequest = friend.OutgoingMatchRequest = false;
        }
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestsReload));
        client.ResumeMatch(match);
    }

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.Log($"Couldn't start the match : {reply.firstError}");
        // Without an answer it still waits for him, and the backend calls again.
        if (reply.IsJudged) MatchInvitations.TakeFailedStart(client, reply.firstError);
    }
}

using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Begins a friendly match that both friends have agreed on.</summary>
public sealed class MatchStartFromConfirm : VorizaRequest
{
    public MatchStartFromConfirm(string matchID) => RequestData = new() { ["matchId"] = matchID };

    public override string URL => "match/start";

    public override RequestTypes RequestType => RequestTypes.MatchStartFromConfirm;

    public override OverlapMode Overlapping => OverlapMode.ThrowException;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        var match = RecordJson.Read<VorizaMatch>(reply.Data.ObjectValue("match"));
        foreach (var id in new[] { match.HomeUserId, match.AwayUserId })
        {
            if (!client.Friends.ContainsFriend(id)) continue;
            var friend = client.Friends[id];
            friend.IncomingMatchRequest = friend.OutgoingMatchRequest = false;
        }
        client.InvokeEvent(this, new(MasterClient.ClientEventType.MatchRequestsReload));
        client.BeginMatch(match, new() { Origin = MatchMakingOrigin.FriendlyMatch, Arena = client.Metagame.FriendlyArena }, reply.Timestamp);
    }

    // The friend may have gone in the same moment, and the user still waits for him. Who has started the game anew waits for nobody.
    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.Log($"Couldn't start the match : {reply.firstError}");
        if (!client.Friends.Any(static friend => friend.IncomingMatchRequest || friend.OutgoingMatchRequest)) return;
        client.RequestMatchRequestsReload();
        // An opponent was found elsewhere meanwhile: that match goes on.
        if (!client.HasLiveMatch) client.InvokeEvent(this, new(MasterClient.ClientEventType.AbortJoin, reply.firstError));
    }
}

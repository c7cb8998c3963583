using Zendria.Client.Backend.Http;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.Matchmaking;

/// <summary>Keeps the search for an opponent alive, and brings the match once there is one.</summary>
public sealed class MatchmakingPoll(Arena arena, LeaveMatchmaking end) : VorizaRequest
{
    public override string URL => $"game/find-match?arenaId={arena.ArenaId}&until={end.Name}";

    public override RequestTypes RequestType => RequestTypes.MatchmakingPoll;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => PollTimeout;

    public override int Retries => 0;

    public override bool Important => false;

    protected override void HandleResponse(MasterClient client, ServerResponse reply) => client.TakeSearchReply(reply, "", arena);

    protected override void HandleError(MasterClient client, ServerResponse reply) => EndSearch(this, client, reply);

    /// <summary>An error without a text is the backend's way to end the search. After others the next poll tries again, unless that can't help.</summary>
    internal static void EndSearch(VorizaRequest poll, MasterClient client, ServerResponse reply)
    {
        if (!client.MatchmakingActive || reply.firstError.Length > 0 && !ErrorText.IsUsersToMend(reply.firstError)) return;
        client.LeaveMatchmaking();
        client.InvokeEvent(poll, new(MasterClient.ClientEventType.MatchmakingPermanentFail, reply.firstError));
    }
}

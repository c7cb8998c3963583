using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Ends the match for this user, and brings what it was worth.</summary>
/// <param name="matchID">The match.</param>
/// <param name="routeToMatchClient">Whether the match's client asks, not a screen after it.</param>
public sealed class LeaveMatch(string matchID, bool routeToMatchClient) : MatchPlayRequest(matchID)
{
    public override string URL => $"match/leave?matchId={MatchID}";

    public override RequestTypes RequestType => RequestTypes.LeaveMatch;

    public override double Timeout => PollTimeout;

    public override int Retries => 3;

    public override bool MatchRelated => routeToMatchClient;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        client.Log($"[MatchLeave] Confirmed for '{MatchID}'");
        if (match.State != MatchState.MatchOver) match.State = MatchState.MatchAborted;
        match.DropBot();
        if (reply.Data["state"] is { } json)
        {
            client.Log($"[MatchLeave] Checking for rewards and state... ({MatchID})");
            var state = RecordJson.Read<VorizaMatchState>(json);
            match.CheckAnswers(state);
            match.TakeRewards(state);
        }
        TakeGroup(client, reply);
        End(match, client, reply);
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        client.Log($"[MatchLeave] Error, terminating '{MatchID}'");
        // Before a rematch the match is booked, and another reply would begin the rematch twice.
        if (!match.HasRematch) client.NoteLeave(MatchID, reply);
        End(match, client, reply);
    }

    protected override void TakeLate(MasterClient client, ServerResponse reply)
    {
        client.NoteLeave(MatchID, reply);
        // A match that was dropped may have given its fee back.
        client.ReloadWalletAfter(reply.Timestamp);
    }

    private static void TakeGroup(MasterClient client, ServerResponse reply)
    {
        client.Log(reply.Data["group"] is null ? "No group info on leave." : "Got new group info on leave, updating.");
        if (reply.Data["group"] is { } group) client.Metagame.PutGroup(RecordJson.Read<Group>(group), reply.Timestamp);
    }

    private static void End(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        match.Terminate();
        match.ConfirmLeave(reply.Timestamp);
        // The result may count all the same: then only the backend knows what it has changed.
        if (match.matchInfo is { Origin: MatchMakingOrigin.Arena, Rewards: null }) client.ReloadPossessions();
        // A fee may have come back, and whatever the last replies said in which order, this is what it has come to.
        else if (match.matchInfo is { Origin: MatchMakingOrigin.Arena }) client.RequestWalletReload();
        match.GoToRematch();
    }
}

using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend.Requests.MatchPlay;

/// <summary>Looks where the match is. The match itself is fetched only when there is something new.</summary>
/// <param name="matchID">The match.</param>
/// <param name="heard">The number of the last message that has arrived, as <see cref="Session.EventsPoll"/> says it for events.</param>
public sealed class MatchStatePoll(string matchID, int heard) : MatchPlayRequest(matchID)
{
    public override string URL => $"match/check-state?matchId={MatchID}&heard={heard}";

    public override RequestTypes RequestType => RequestTypes.MatchStatePoll;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    public override double Timeout => PollTimeout;

    public override bool Important => false;

    protected override void Take(VorizaNetworkClient match, MasterClient client, ServerResponse reply)
    {
        var data = reply.Data;
        match.HasOpponentLeft |= data[match.IsHome ? "away-left" : "home-left"]?.BoolValue() == true;
        match.IsOpponentLate = data[match.IsHome ? "away-late" : "home-late"]?.BoolValue() == true;
        match.IsLastMeeting = data["last-meeting"]?.BoolValue() == true;
        var wasOpen = match.IsUndecided;
        match.CheckAnswers(
            (AnswerOf("home-penalty"), AnswerOf("away-penalty")), (AnswerOf("home-rematch"), AnswerOf("away-rematch")), data.StrOrEmpty("new-match-id"));
        match.LastMessage = data.IntValueOr("last", 0);
        var messages = RecordJson.ReadList<VorizaMessage>(data["messages"]);
        if (messages.Count > 0) match.Log($"Got {messages.Count} Voriza messages!");
        foreach (var message in messages) match.PushMessage(message);
        var isNew = data["state"] is { } state && IsNew(match, (MatchState)state.IntValue(), TurnOf(data));
        if (data["home-responded"]?.BoolValue() == true) match.NoteSubmission(UserSide.Home);
        if (data["away-responded"]?.BoolValue() == true) match.NoteSubmission(UserSide.Away);
        // A refusal decides a draw, and only the match itself tells what that has brought.
        if (isNew || wasOpen && !match.IsUndecided) match.PollFullState();
        // A late reply may tell of the turn before.
        else if (TurnOf(data) == match.TurnID && data[match.IsHome ? "home-responded" : "away-responded"]?.BoolValue() == true) match.TakeOwnResponse();

        Answer AnswerOf(string key) => (Answer)data.IntValueOr(key, 0);
    }

    protected override void Fail(VorizaNetworkClient match, MasterClient client, ServerResponse reply) => FailPoll(match, client, reply);

    /// <returns>As the match's client counts it; -1 when the reply doesn't tell.</returns>
    private static int TurnOf(JObject data) =>
        data.IntValueOr("turn-id", -1) is >= 0 and var turn ? VorizaNetworkClient.OffsetTurnID(turn, (MatchState)data.IntValueOr("state", 0)) : -1;

    private static bool IsNew(VorizaNetworkClient match, MatchState state, int turn)
    {
        if (state == match.State && match.TurnID >= turn) return false;
        // Whoever only watches asks too seldom to see every turn.
        if (state == match.State && match.ActiveParticipant) match.LogError($"TURNID SKIP! {match.TurnID} -> {turn} ({state})");
        match.Log($"FAST check : {match.State}[{match.TurnID}] -> {state}[{turn}]");
        return true;
    }
}

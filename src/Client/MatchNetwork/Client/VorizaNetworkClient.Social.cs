/*
 * Carries chat, stickers and the answers on penalties and a rematch between this client and the
 * backend. What the user says or answers is submitted to the session as a request, and his own
 * words come back through EchoTalk, which sends them out by RaiseTalk as an event. Answers from
 * the backend go through CheckAnswers: it merges them into the response properties, raises an
 * event for a change on the other side, and stops this client once a participant gets the ID of a
 * new match.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.MatchNetwork.Client;

// Words, stickers, and both sides' answers after the match.
public sealed partial class VorizaNetworkClient
{
    private string _rematchID = "";

    /// <summary>As with a vote for penalties: told until the backend has heard it, or doesn't want to.</summary>
    private bool? _rematchAnswer;

    /// <summary>Both sides want to play again; the next match takes this one's place.</summary>
    public bool HasRematch => _rematchID.Length > 0;

    public void CheckAnswers(VorizaMatchState state)
    {
        if (state.AbortReason != AbortReason.Unknown) SetMatchAborted(state.AbortReason);
        CheckAnswers((state.HomePenalty, state.AwayPenalty), (state.HomeRematch, state.AwayRematch), state.NewMatchId);
    }

    /// <summary>Tells of the opponent's answers. When both sides want a rematch, this match is left for it.</summary>
    public void CheckAnswers((Answer Home, Answer Away) penalty, (Answer Home, Answer Away) rematch, string newMatchID)
    {
        // The old answers are kept before the merge, because TellAnswer compares them with the new
        // ones. A reply that repeats what is known then raises nothing.
        var (knownPenalty, knownRematch) = ((HomePenaltyResponse, AwayPenaltyResponse), (HomeRematchResponse, AwayRematchResponse));
        (HomePenaltyResponse, AwayPenaltyResponse) = (Newer(penalty.Home, HomePenaltyResponse, "Home penalty"), Newer(penalty.Away, AwayPenaltyResponse, "Away penalty"));
        (HomeRematchResponse, AwayRematchResponse) = (Newer(rematch.Home, HomeRematchResponse, "Home rematch"), Newer(rematch.Away, AwayRematchResponse, "Away rematch"));
        TellAnswer(ClientEventType.PenaltyShootoutResponse, knownPenalty, (HomePenaltyResponse, AwayPenaltyResponse));
        TellAnswer(ClientEventType.RematchResponse, knownRematch, (HomeRematchResponse, AwayRematchResponse));
        // Only the first ID counts. Later replies that repeat it end here, so the client is
        // stopped and GoToRematch raised just once.
        if (HasRematch || newMatchID is null or "" or "none" || !ActiveParticipant) return;
        Log($"Got a new match ID! {newMatchID}");
        // Set before the event, so that a listener already finds HasRematch true.
        _rematchID = newMatchID;
        Stop();
        Raise(ClientEventType.GoToRematch);
    }

    internal void SetPenaltyAnswer(bool yes)
    {
        if (IsHome) HomePenaltyResponse = ToAnswer(yes);
        else if (IsAway) AwayPenaltyResponse = ToAnswer(yes);
    }

    internal void SetRematchAnswer(bool yes)
    {
        if (IsHome) HomeRematchResponse = ToAnswer(yes);
        else if (IsAway) AwayRematchResponse = ToAnswer(yes);
    }

    /// <summary>The backend has taken what the user said: now it is shown.</summary>
    internal void EchoTalk(string text, bool isEmote)
    {
        if (isEmote) UseSticker(text);
        RaiseTalk(isEmote ? ClientEventType.EmoteReceived : ClientEventType.ChatReceived, MyGID, MyUsername, text);
    }

    internal void RaiseTalk(ClientEventType type, string senderID, string senderName, string text)
    {
        // A sender with neither side's ID counts as a spectator. The text's key depends on the
        // type: "emote" for EmoteReceived, otherwise "message".
        var json = new JObject
        {
            ["sender-username"] = senderName,
            ["sender-gid"] = senderID,
            ["sender-type"] = senderID == HomeGID ? "home" : senderID == AwayGID ? "away" : "spectator",
            [type == ClientEventType.EmoteReceived ? "emote" : "message"] = text,
        };
        Raise(type, json.ToString(Formatting.None), json);
    }

    protected override void InternalSendChat(string message) => _session.Submit(new SendChatMessage(vorizaMatch.Id, message, isEmote: false));

    protected override void InternalSendEmote(string tag) => _session.Submit(new SendChatMessage(vorizaMatch.Id, tag, isEmote: true));

    protected override void InternalRespondToPenaltyShootout(bool yes) => Vote(yes);

    protected override void InternalRespondToRematch(bool yes)
    {
        _rematchAnswer = yes;
        _session.Submit(new RespondToRematch(vorizaMatch.Id, yes, routeToMatchClient: true));
    }

    internal void ForgetRematch() => _rematchAnswer = null;

    private static Answer ToAnswer(bool yes) => yes ? Answer.Yes : Answer.No;

    /// <summary>
    /// An Unknown never erases an answer: known Yes and incoming Unknown stays Yes, while an
    /// incoming No replaces it.
    /// </summary>
    private Answer Newer(Answer answer, Answer known, string question)
    {
        if (answer == Answer.Unknown || answer == known) return known;
        Log($"{question} response = {answer}");
        return answer;
    }

    /// <summary>
    /// Looks only at the opponent's answer. For the home side, Away going from Unknown to Yes
    /// raises one event with "Yes"; a change of Home alone raises none.
    /// </summary>
    private void TellAnswer(ClientEventType type, (Answer Home, Answer Away) known, (Answer Home, Answer Away) answers)
    {
        var (before, now) = IsHome ? (known.Away, answers.Away) : (known.Home, answers.Home);
        if (ActiveParticipant && now != before) Raise(type, $"{now}", now);
    }
}

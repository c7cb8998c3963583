/*
 * Keeps the match in step with the backend between this client's own requests. PushMessage only
 * queues; CheckMessages later works through the queue in order of sending, repeats unanswered
 * votes and polls if it has been quiet for too long. Process sorts out chat, emotes and match
 * events, and events lead to Take, TakeState or NoteSubmission. While a match request is pending,
 * CheckMessages does nothing and messages wait in the queue.
 */
using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.MatchNetwork.Client;

// How this client hears of the match between its own requests: it asks, and takes what is pushed.
public sealed partial class VorizaNetworkClient
{
    // Whoever pushes may come from another thread.
    private readonly ConcurrentQueue<VorizaMessage> _messageQueue = [];

    /// <summary>
    /// When the newest processed message was sent, not when it arrived.
    /// </summary>
    private DateTime _lastMessageRecv;

    /// <summary>The number of the last one that has arrived.</summary>
    internal int LastMessage { get; set; }

    /// <summary>
    /// The order of the checks matters. An active participant whose time is up polls after more
    /// than 1 second, before push or any other rule is looked at. With push active, others wait for
    /// the time to run out; without it, the wait is shorter once this side has submitted. Example
    /// without push, with time left and 2 seconds of silence: due after submitting (2 &gt; 1), not
    /// before (2 &gt; 3 fails).
    /// </summary>
    private bool IsPollDue
    {
        get
        {
            var silence = _session.Requests.GetSecondsSinceLast(RequestTypes.MatchStatePoll);
            var isTimeUp = StateTimeRemaining == 0;
            if (isTimeUp && silence > 1 && ActiveParticipant) return true;
            if (Spectator) return silence > 2.5;
            if (_session.PushNotificationsActive) return isTimeUp && silence > 2;
            return silence > (SubmittedThisTurn ? 1 : 3);
        }
    }

    public void PushMessage(VorizaMessage message) => _messageQueue.Enqueue(message);

    public void PollFullState() => _session.Submit(new FullStatePoll(vorizaMatch.Id, endOfMatch: false, LacksResult));

    public override void OnGameSuspend() => Log("App is going to sleep...");

    public override void OnGameResume()
    {
        Log("App has been resumed, initiating full state poll");
        PollFullState();
    }

    protected override void CheckMessages()
    {
        // Their replies tell more than a poll, and messages may lead past them.
        if (!IsRunning || _session.Requests.HasAnyMatchRelatedPending) return;
        List<VorizaMessage> messages = [];
        while (_messageQueue.TryDequeue(out var message)) messages.Add(message);
        // Sorting matters because Process drops whatever is older than the last one handled: sent
        // at 5 and 3 but queued in that order, the second would be lost.
        foreach (var message in messages.OrderBy(static message => message.SendTime)) Process(message);
        RepeatAnswers();
        if (IsPollDue) _session.Submit(new MatchStatePoll(vorizaMatch.Id, LastMessage));
    }

    private void Process(VorizaMessage message)
    {
        if (message.SendTime < _lastMessageRecv)
        {
            Log($"Ignoring PUSH message ({message.Type}) because it's outdated.");
            return;
        }
        // Set before the message is handled, so one that fails still makes older ones outdated.
        // Equal times pass the check above.
        _lastMessageRecv = message.SendTime;
        try
        {
            switch (message.Type)
            {
                case MessageTypes.MatchText: TakeTalk(message, ClientEventType.ChatReceived); break;
                case MessageTypes.MatchEmote: TakeTalk(message, ClientEventType.EmoteReceived); break;
                case MessageTypes.MatchEvent: TakeEvent(JsonText.ParseObject(message.Message)); break;
                default: LogError($"Unknown message type from server : '{message.Type}'"); break;
            }
        }
        catch (Exception failure)
        {
            LogError($"Error processing message '{message.Type}' : {failure.Message}");
        }
    }

    private void TakeTalk(VorizaMessage message, ClientEventType type)
    {
        // The own words are shown as soon as the backend has taken them.
        if (message.Sender is not { } sender || sender.UserID == MyGID) return;
        RaiseTalk(type, sender.UserID, sender.Name, message.Message);
    }

    private void TakeEvent(JObject json)
    {
        // A whole match takes precedence over a mere state when an event brings both.
        if (json["match-object"] is { } match)
        {
            Log("Got 'match-object' in this message");
            Take(match, _session.Moment);
        }
        else if (json["match-state-object"] is { } state) TakeState(RecordJson.Read<VorizaMatchState>(state), json.StrOrEmpty("match-turn-result").Trim());
        else Log("Neither match-object nor match-state-object in this message");
        // Compared after the event was applied, so State may already be the new one. A response to
        // another state is ignored, and a matching one is credited to the opponent, whichever side
        // this client plays.
        if (ActiveParticipant && json.HasKey("user-responded") && json.HasKey("state") && Util.ReinterpretEnum<MatchState>(json["state"]!.ToObject<MState>()) == State)
            NoteSubmission(IsHome ? UserSide.Away : UserSide.Home);
    }

    private void TakeState(VorizaMatchState state, string turn)
    {
        CheckAnswers(state);
        Log($"Voriza state (PUSH) : {state.State}");
        if (ByteBuffer.FromBase64(turn) is { } data)
        {
            Log("Got turn result in M_match-event message");
            // When TakeTurn refuses the data, the new state isn't taken over either.
            if (!TakeTurn(data)) return;
            // The turn has just been taken from the message, so the record keeps the new state
            // without an older turn or snapshot beside it.
            Log("Updating vorizaMatch and calling handleStateReceive()");
            (vorizaMatch.MatchState, vorizaMatch.TurnResult, vorizaMatch.MatchSnapshot) = (state, null, null);
            HandleStateReceive();
        }
        else if (Util.ReinterpretEnum<MatchState>(state.State) is var next && next != State)
        {
            // A new state without a turn isn't applied from the push; it only triggers a full
            // poll, whose reply has to bring the rest.
            Log($"FAST check (PUSH) : {State} -> {next}");
            PollFullState();
        }
    }

    /// <summary>Tells that a side is through with the present state, once.</summary>
    internal void NoteSubmission(UserSide side)
    {
        // The flag of that side is checked first, so a repeated message raises no second event
        // once the flag is set.
        if (!(side == UserSide.Home ? HomeSubmitted : AwaySubmitted)) Raise(ClientEventType.PlayerSubmissionNotify, $"{side}", side);
    }
}

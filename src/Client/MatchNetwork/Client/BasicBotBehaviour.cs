/*
 * Turns what happens in a match into actions of the bot that run later. Init has to come first, as
 * it sets the client and the manners that the other methods use. OnStateChange asks the manners
 * for a delay and queues a submission, or the refusals at the end of a match. Update performs
 * whatever is due, so nothing happens unless it is called regularly. Due times and the check in
 * Update both use Now, and therefore the same clock.
 */
using Zendria.Core.Simulation.Bots;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>
/// Lets a bot of the backend respond after as long as a person would take. Its feelings and answers exist only here:
/// the backend knows nothing of them.
/// </summary>
public sealed class BasicBotBehaviour : IServerSideBotBehaviour
{
    private readonly (DateTime Time, long Stamp) _start = (CoreClock.UtcNow, CoreClock.Provider.GetTimestamp());
    /// <summary>
    /// Ordered by due time, not by arrival: a short delay that is queued later overtakes a longer
    /// one.
    /// </summary>
    private readonly PriorityQueue<(string Name, Action Perform), DateTime> _actionQueue = new();
    private VorizaNetworkClient _client = null!;
    private BotManners _manners = null!;
    private UserSide _mySide = UserSide.Uninitialized;

    /// <summary>Goes on evenly: whoever puts the clock back would wait for the bot until it has caught up.</summary>
    private DateTime Now => _start.Time + CoreClock.Provider.GetElapsedTime(_start.Stamp);

    private bool IsHome => _mySide == UserSide.Home;

    public void Init(GenericNetworkClient client, UserSide botSide)
    {
        (_client, _mySide) = ((VorizaNetworkClient)client, botSide);
        // A repeated Init replaces the client and the side but keeps the manners that exist.
        _manners ??= new(botSide, CoreClock.Provider, ShowIn);
    }

    public void Update()
    {
        // Read once, so that an action which queues another one without delay leaves it for a
        // later Update instead of prolonging this loop.
        var now = Now;
        while (_actionQueue.TryPeek(out var action, out var time) && time < now)
        {
            // Taken out before it runs: an action may queue others, and one that throws isn't
            // repeated.
            _actionQueue.Dequeue();
            _client.Log($"[BOT] Performing action : {action.Name}");
            action.Perform();
        }
    }

    /// <summary>A response that comes too late counts for the state that the match is in by then.</summary>
    public void OnStateChange(MatchState state, int remainingTime)
    {
        _client.Log($"[BOT] I noticed a state change! {state} ({remainingTime} sec)");
        if (state == MatchState.MatchOver)
        {
            // With 40 seconds left, the bot is done after 16 to 32. EndMatch queues its own
            // submission, hence the return before the usual one.
            EndMatch(remainingTime * BotManners.Between(0.4, 0.8));
            return;
        }
        SubmitIn(_manners.SecondsUntilReady(state, remainingTime, _client.LatestTurnResult));
        if (state == MatchState.TurnPlayback && _client.LatestTurnResult is { } turn) _manners.Watch(turn);
    }

    public void OnSubmit(MatchState state, int remainingTime) => _client.Log($"[BOT] I noticed a turn submission! {state} ({remainingTime} sec)");

    public void OnLeave()
    {
    }

    public void OnEmoteSend(string emote)
    {
        _client.Log($"[BOT] I noticed an emote! {emote}");
        _manners.ReactTo(emote);
    }

    public void OnChatSend(string text) => _client.Log($"[BOT] I noticed a chat message! {text}");

    public void OnPenaltyResponse(bool response) => _client.Log($"[BOT] I noticed a penalty resposne! {response}");

    public void OnRematchResponse(bool response) => _client.Log($"[BOT] I noticed a rematch response! {response}");

    /// <summary>Bots want neither a shoot-out nor another match.</summary>
    private void EndMatch(double seconds)
    {
        // Positive when the bot's side is ahead: at 2:3 the bot as the away side has a lead of 1.
        // Without a match it is 0, which counts as a draw.
        var lead = _client.CurrentMatch is { } match ? (match.HomeScore - match.AwayScore) * (IsHome ? 1 : -1) : 0;
        _manners.EndMatch(lead);
        // Only a draw brings a refusal of the shoot-out. With 20 seconds, it comes after 4 to
        // 4.15, that of the rematch after 10 to 10.15, and the submission after 20. With a winner,
        // the rematch is refused after 10 to 12.
        if (lead == 0) RefuseIn((0.2 * seconds) + BotManners.Between(0, 0.15), GenericNetworkClient.ClientEventType.PenaltyShootoutResponse);
        RefuseIn((0.5 * seconds) + BotManners.Between(0, lead == 0 ? 0.15 : 2), GenericNetworkClient.ClientEventType.RematchResponse);
        SubmitIn(seconds);
    }

    /// <summary>
    /// The manners hear of the emote when it appears, not when it is queued.
    /// </summary>
    private void ShowIn(string emote, double seconds) => PushAction("SendEmoteAction", seconds, () =>
    {
        var (id, name) = IsHome ? (_client.HomeGID, _client.HomeUsername) : (_client.AwayGID, _client.AwayUsername);
        _client.RaiseTalk(GenericNetworkClient.ClientEventType.EmoteReceived, id, name, emote);
        _manners.NoteEmote();
    });

    private void SubmitIn(double seconds) => PushAction("SubmitAction", seconds, () => _client.BotSync());

    /// <summary>
    /// The name of the offer also names the action in the log; the answer travels as text and as
    /// value.
    /// </summary>
    private void RefuseIn(double seconds, GenericNetworkClient.ClientEventType offer) =>
        PushAction(offer.ToString(), seconds, () => _client.InvokeEvent(new(offer, nameof(Answer.No), Answer.No)));

    private void PushAction(string name, double seconds, Action perform)
    {
        // Invariant, so that the log has a decimal point in every language.
        _client.Log(FormattableString.Invariant($"[BOT] Action {name} enqueued at {seconds:0.0} seconds from now"));
        _actionQueue.Enqueue((name, perform), Now.AddSeconds(seconds));
    }
}

using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>
/// Lets a bot of the backend respond after as long as a person would take. Its feelings and answers exist only here:
/// the backend knows nothing of them.
/// </summary>
public sealed partial class BasicBotBehaviour : IServerSideBotBehaviour
{
    private readonly (DateTime Time, long Stamp) _start = (CoreClock.UtcNow, CoreClock.Provider.GetTimestamp());
    private readonly PriorityQueue<(string Name, Action Perform), DateTime> _actionQueue = new();
    private readonly Random _rnd = new();
    private VorizaNetworkClient _client = null!;
    private UserSide _mySide = UserSide.Uninitialized;

    /// <summary>Goes on evenly: whoever puts the clock back would wait for the bot until it has caught up.</summary>
    private DateTime Now => _start.Time + CoreClock.Provider.GetElapsedTime(_start.Stamp);

    private bool IsHome => _mySide == UserSide.Home;

    public void Init(GenericNetworkClient client, UserSide botSide) => (_client, _mySide) = ((VorizaNetworkClient)client, botSide);

    public void Update()
    {
        var now = Now;
        while (_actionQueue.TryPeek(out var action, out var time) && time < now)
        {
            _actionQueue.Dequeue();
            _client.Log($"[BOT] Performing action : {action.Name}");
            action.Perform();
        }
    }

    /// <summary>A response that comes too late counts for the state that the match is in by then.</summary>
    public void OnStateChange(MatchState state, int remainingTime)
    {
        _client.Log($"[BOT] I noticed a state change! {state} ({remainingTime} sec)");
        var steps = _client.LatestTurnResult?.Length ?? 0;
        switch (state)
        {
            case MatchState.TurnStaging: SubmitIn(remainingTime * Between(0.3, 0.7)); break;
            case MatchState.TurnPlayback:
                SubmitIn(steps * TurnResult.SecondsPerStep);
                if (_client.LatestTurnResult is { } turn) ProcessTurn(turn);
                break;
            case MatchState.PostGoal:
                // Whoever has scored likes to see it again.
                var isPatient = _rnd.NextDouble() > (HasScored(_client.LatestTurnResult) ? 0.2 : 0.5);
                SubmitIn((isPatient ? 1 : _rnd.NextDouble()) * 1.5 * steps + 0.5);
                break;
            case MatchState.MatchOver: EndMatch(remainingTime * Between(0.4, 0.8)); break;
            default: SubmitIn(0.5); break;
        }
    }

    public void OnSubmit(MatchState state, int remainingTime) => _client.Log($"[BOT] I noticed a turn submission! {state} ({remainingTime} sec)");

    public void OnLeave()
    {
    }

    public void OnChatSend(string text) => _client.Log($"[BOT] I noticed a chat message! {text}");

    public void OnPenaltyResponse(bool response) => _client.Log($"[BOT] I noticed a penalty resposne! {response}");

    public void OnRematchResponse(bool response) => _client.Log($"[BOT] I noticed a rematch response! {response}");

    private bool HasScored(TurnResult? turn) => turn?.Type == (IsHome ? TurnResultType.HomeGoal : TurnResultType.AwayGoal);

    private double Between(double least, double most) => least + (_rnd.NextDouble() * (most - least));

    /// <summary>Bots want neither a shoot-out nor another match.</summary>
    private void EndMatch(double seconds)
    {
        var lead = _client.CurrentMatch is { } match ? (match.HomeScore - match.AwayScore) * (IsHome ? 1 : -1) : 0;
        if (lead == 0)
        {
            RefuseIn((0.2 * seconds) + Between(0, 0.15), GenericNetworkClient.ClientEventType.PenaltyShootoutResponse);
            RefuseIn((0.5 * seconds) + Between(0, 0.15), GenericNetworkClient.ClientEventType.RematchResponse);
            if (_rnd.NextDouble() > 0.8) ShowIn(Between(1, 3), s_drawEmotes);
        }
        else
        {
            if (_rnd.NextDouble() > 0.4) ShowIn(Between(1.5, 4.5), lead > 0 ? s_winEmotes : s_loseEmotes);
            RefuseIn((0.5 * seconds) + Between(0, 2), GenericNetworkClient.ClientEventType.RematchResponse);
        }
        SubmitIn(seconds);
    }

    private void SubmitIn(double seconds) => PushAction("SubmitAction", seconds, () => _client.BotSync());

    private void RefuseIn(double seconds, GenericNetworkClient.ClientEventType offer) =>
        PushAction(offer.ToString(), seconds, () => _client.InvokeEvent(new(offer, nameof(Answer.No), Answer.No)));

    private void PushAction(string name, double seconds, Action perform)
    {
        _client.Log(FormattableString.Invariant($"[BOT] Action {name} enqueued at {seconds:0.0} seconds from now"));
        _actionQueue.Enqueue((name, perform), Now.AddSeconds(seconds));
    }
}

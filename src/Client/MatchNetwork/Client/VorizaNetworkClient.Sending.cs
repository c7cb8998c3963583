using Newtonsoft.Json;
using Zendria.Client.Backend.Requests.MatchPlay;

namespace Zendria.Client.MatchNetwork.Client;

// This side's responses to the states, and the bot's.
public sealed partial class VorizaNetworkClient
{
    /// <summary>The bot has been told of the end, and needs nothing more.</summary>
    private bool _botLeft;

    private long? _lostSync;
    private (MatchState State, int TurnID, bool IsRefused)? _owedSync;

    /// <summary>Who has answered won't do it again, and would lose the match. Orders that were refused he may change until the time is up.</summary>
    protected override bool SubmitsAgain =>
        _owedSync is { } owed && (owed.State, owed.TurnID) == (State, TurnID) && (!owed.IsRefused || StateTimeRemaining == 0);

    /// <summary>Until the playback, the backend wants to hear of the turn that comes.</summary>
    private int SentTurnID => State < MatchState.TurnPlayback ? TurnID + 1 : TurnID;

    public void DropBot()
    {
        if (_botLeft) return;
        Log("Trying to drop the server-side bot...");
        BotSync();
    }

    /// <summary>The backend has refused this side's response, or wasn't reached. The next one waits a moment.</summary>
    internal void LoseSync(MatchState state, bool isRefused)
    {
        _lostSync = Clock.GetTimestamp();
        if (SyncPending && state == State) _owedSync = (State, TurnID, isRefused);
        CancelSync(state);
    }

    /// <summary>The backend has this side's response to the present state, though this game hasn't sent any: its last run has.</summary>
    internal void TakeOwnResponse()
    {
        if (ActiveParticipant && State < MatchState.MatchOver && CanStillSubmit) CurrentStateStatus = StateStatus.ResponseConfirmed;
    }

    internal void NoteBotSync(MatchState state) => BotSynced |= state == State;

    protected internal override void BotSync()
    {
        if (_botLeft || BotSide == UserSide.Uninitialized) return;
        _session.Submit(new TriggerBot(vorizaMatch.Id, State, SentTurnID, BotSide == UserSide.Home ? HomeGID : AwayGID));
        _botLeft = State is MatchState.MatchOver or MatchState.MatchAborted;
    }

    protected override bool SendSync(IReadOnlyList<PlayerAction> actions)
    {
        if (_lostSync is { } lost && Clock.GetElapsedTime(lost).TotalSeconds < 1)
        {
            _owedSync = (State, TurnID, IsRefused: false);
            return false;
        }
        _owedSync = null;
        switch (State)
        {
            case MatchState.NotStarted:
                Log("Match NOT started, sending InitialSync (match/start)");
                _session.Submit(new InitialSync(vorizaMatch.Id, State));
                if (BotBehaviour != null) BotSync();
                break;
            case MatchState.PreIntroSync or MatchState.Intro or MatchState.TurnPlayback or MatchState.PostGoal:
                _session.Submit(new GenericSync(vorizaMatch.Id, State, SentTurnID));
                break;
            case MatchState.TurnStaging:
                Log($"Staging sync, isHome = {IsHome}, isAway = {IsAway}");
                var turn = SerializeMyActions().ToString(Formatting.None);
                EngineLog.Info($"MY ACTIONS : {turn}");
                _session.Submit(new TurnSubmission(vorizaMatch.Id, State, turn, SentTurnID));
                break;
        }
        // The end is confirmed by leaving.
        return true;
    }
}

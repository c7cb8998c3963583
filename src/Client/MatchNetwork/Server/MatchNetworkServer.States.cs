using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private readonly bool[] _wantsPenaltyShootouts = new bool[2];
    private AbortReason _abortReason;

    public bool autoPauseInStaging { get; set; }

    public bool autoPauseInPlayback { get; set; }

    public bool HomeSynced => HomeClient?.syncedState == State;

    public bool AwaySynced => AwayClient?.syncedState == State;

    public bool BothSynced => HomeSynced && AwaySynced;

    // A shoot-out also ends when the last pair of kicks has decided nothing.
    private bool IsOver => Match.PenaltyShootoutMode
        ? Match.PenaltyShootoutDone || Match.PenaltyShootoutSide == -1
        : MatchTimeRemaining < 1;

    /// <summary>Leaves the current state: all have confirmed it, or its time is up.</summary>
    public void advanceState(bool synced, bool timedOut)
    {
        switch (State)
        {
            case MatchState.PreIntroSync or MatchState.Intro or MatchState.TurnPlayback when !synced:
                Abort(TimeoutReason());
                break;
            case MatchState.PreIntroSync:
                SwitchTo(MatchState.Intro);
                break;
            case MatchState.Intro:
                StartStaging();
                break;
            case MatchState.TurnStaging:
                RunGameClock(false);
                EndStaging();
                break;
            case MatchState.TurnPlayback when _lastTurnResult?.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal:
                SwitchTo(MatchState.PostGoal);
                break;
            case MatchState.TurnPlayback or MatchState.PostGoal:
                GoOnOrEnd();
                break;
            case MatchState.MatchOver or MatchState.MatchAborted:
                EndMatch();
                break;
        }

        if ((autoPauseInStaging && State == MatchState.TurnStaging)
            || (autoPauseInPlayback && State == MatchState.TurnPlayback))
        {
            pauseTimers();
        }
    }

    private void SwitchTo(MatchState state)
    {
        _states.Enter(state);
        announceStateChange();
    }

    private void StartStaging()
    {
        Array.Clear(_submitted);
        RunGameClock(true);
        SwitchTo(MatchState.TurnStaging);
    }

    private void EndStaging()
    {
        if (_submitted is [true, true])
        {
            ProcessTurn();
            return;
        }

        Abort(_submitted switch
        {
            [true, _] => AbortReason.AwayTimedOut,
            [_, true] => AbortReason.HomeTimedOut,
            _ => AbortReason.BothTimedOut,
        });
    }

    private void GoOnOrEnd()
    {
        if (!IsOver)
        {
            StartStaging();
            return;
        }

        EndState = HomeScore.CompareTo(AwayScore) switch
        {
            > 0 => EndStateType.HomeWon,
            < 0 => EndStateType.AwayWon,
            _ => EndStateType.Draw,
        };
        SwitchTo(MatchState.MatchOver);
    }

    private void EndMatch()
    {
        if (State == MatchState.MatchOver && _wantsPenaltyShootouts is [true, true] && HomeScore == AwayScore)
        {
            log("Not over, starting penalty shootouts!");

            // A shoot-out may end level; then both have to ask for another one.
            Array.Clear(_wantsPenaltyShootouts);
            Array.Clear(_submitted);
            EndState = EndStateType.StillRunning;
            Match.StartPenaltyShootout(false);
            SwitchTo(MatchState.TurnStaging);
            return;
        }

        log(State == MatchState.MatchOver
            ? "Match is over, shutting down server."
            : "Match is aborted, shutting down server.");
        stopServer();
    }

    private void Abort(AbortReason reason)
    {
        RunGameClock(false);
        _abortReason = reason;
        SwitchTo(MatchState.MatchAborted);
    }

    private AbortReason TimeoutReason() => (HomeSynced, AwaySynced) switch
    {
        _ when _invalidTurn[0] => AbortReason.HomeInvalidTurn,
        _ when _invalidTurn[1] => AbortReason.AwayInvalidTurn,
        (false, false) => AbortReason.BothTimedOut,
        (false, true) => AbortReason.HomeTimedOut,
        (true, false) => AbortReason.AwayTimedOut,
        _ => AbortReason.InternalError,
    };

    private JObject? TakePenaltyVote(ClientInfo sender, JObject message)
    {
        if (State != MatchState.MatchOver || HomeScore != AwayScore)
        {
            log("Match is not over in a draw, can't accept penalty shootout votes.");
            return null;
        }

        if (sender.teamID >= 0)
        {
            var vote = message.BoolValue("response");
            _wantsPenaltyShootouts[sender.teamID] = vote;
            log($"{(sender.teamID == 0 ? "Home" : "Away")} player wants a penalty shootout : {vote}");
        }

        if (_wantsPenaltyShootouts is [true, true])
        {
            log("Both players want a penalty shootout, we should start one!");
            advanceState(true, false);
        }

        return new JObject { ["msg-type"] = "submit-response", ["status"] = "ok" };
    }
}

using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Referee;

public sealed partial class MatchReferee
{
    private bool AreBothReady => IsReady(0) && IsReady(1);

    // A shoot-out also ends when the last pair of kicks has decided nothing.
    private bool IsPlayedOut => Played.PenaltyShootoutMode
        ? Played.PenaltyShootoutDone || Played.PenaltyShootoutSide == -1
        : GameClock.RemainingTime < 1;

    /// <summary>Whether a side has confirmed the current state.</summary>
    public bool IsReady(int side) => _parties[side].ConfirmedState == State;

    /// <summary>A side is through with a state. A turn takes a plan, too: see <see cref="Submit"/>.</summary>
    /// <returns>False when the match is in another state.</returns>
    public bool Confirm(int side, MatchState state)
    {
        if (state != State) return false;
        _parties[side].ConfirmedState = state;
        return true;
    }

    /// <summary>A side won't be heard of again. That ends a running match.</summary>
    public void Leave(int side)
    {
        _parties[side].ConfirmedState = null;
        if (State is not (MatchState.NotStarted or MatchState.MatchOver or MatchState.MatchAborted))
            Abort(side == 0 ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected);
    }

    public void Abort(AbortReason reason)
    {
        RunGameClock(false);
        AbortReason = reason;
        SwitchTo(MatchState.MatchAborted);
    }

    /// <summary>Leaves the current state.</summary>
    /// <param name="ready">False when the time is up before both sides were ready.</param>
    public void Advance(bool ready)
    {
        switch (State)
        {
            case MatchState.NotStarted when Match == null:
                break;
            case MatchState.NotStarted or MatchState.PreIntroSync or MatchState.Intro when !ready:
            // A match that is played out counts, also for somebody who hasn't seen its last turn yet.
            case MatchState.TurnPlayback when !ready && !IsPlayedOut:
                Abort(TimeoutReason());
                break;
            case MatchState.NotStarted:
                SwitchTo(MatchState.PreIntroSync);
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
            case MatchState.TurnPlayback when LastTurn?.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal:
                SwitchTo(MatchState.PostGoal);
                break;
            case MatchState.TurnPlayback or MatchState.PostGoal:
                GoOnOrEnd();
                break;
            case MatchState.MatchOver when IsShootoutWanted:
                StartShootout();
                break;
            case MatchState.MatchOver or MatchState.MatchAborted:
                IsEnded = true;
                Ended?.Invoke();
                break;
        }
    }

    private void SwitchTo(MatchState state)
    {
        Clock.Enter(state);
        StateEntered?.Invoke();
    }

    private void GoOnOrEnd()
    {
        if (!IsPlayedOut)
        {
            StartStaging();
            return;
        }
        EndState = Played.HomeScore.CompareTo(Played.AwayScore) switch
        {
            > 0 => EndStateType.HomeWon,
            < 0 => EndStateType.AwayWon,
            _ => EndStateType.Draw,
        };
        SwitchTo(MatchState.MatchOver);
    }

    private AbortReason TimeoutReason() => (IsReady(0), IsReady(1)) switch
    {
        _ when Home.HasInvalidTurn => AbortReason.HomeInvalidTurn,
        _ when Away.HasInvalidTurn => AbortReason.AwayInvalidTurn,
        (false, false) => AbortReason.BothTimedOut,
        (false, true) => AbortReason.HomeTimedOut,
        (true, false) => AbortReason.AwayTimedOut,
        _ => AbortReason.InternalError,
    };
}

/*
 * Moves the client from state to state and settles how the match ended. ChangeStateTo drops
 * outdated switches, resets clock and sync status, lets EnterState bring the match up to date, and
 * only then tells subscribers and bot, before it may submit on its own. Leaving early takes the
 * same path with an abort, and the result is set afterwards.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    private const int ShortestLeave = 3;

    public MatchState State { get; set; }

    /// <summary>The turn that the state belongs to.</summary>
    public int TurnID { get; private set; } = -1;

    public EndStateType EndState { get; private set; } = EndStateType.Unknown;

    public AbortReason AbortState { get; private set; }

    /// <summary>Whoever leaves before that has lost nothing.</summary>
    protected virtual bool HasPlayedTurn => TurnID != 0;

    /// <summary>Takes a switch only if it leads forward.</summary>
    /// <param name="length">Seconds.</param>
    /// <param name="force">Takes any switch.</param>
    public void ChangeStateTo(MatchState newState, int newTurnID, int length, bool force)
    {
        // Rejected only if neither turn nor state is new: a repeat of the current state is
        // dropped, while turn 6 is taken during turn 5 even if its state is a lower one. This
        // relies on the numeric order of MatchState.
        if (!force && TurnID >= newTurnID && State >= newState)
        {
            InternalLog(
                $"Rejecting outdated state switch: MY state = {State}/{TurnID}, SERVER state = {newState}/{newTurnID}");
            return;
        }

        if (newTurnID != TurnID) ResetActions();
        InternalLog($"STATE: {State} -> {newState} ({length} s)");
        TurnID = newTurnID;
        // Set before StartStateTime, which reads State to decide whether the match clock runs.
        State = newState;
        StartStateTime(length);
        Array.Clear(_synced);
        CurrentStateStatus = StateStatus.WaitingForMyResponse;
        EnterState();
        Raise(ClientEventType.StateChanged, newState.ToString(), newState);
        Bot?.OnStateChange(newState, StateTimeRemaining);
        // A handler of StateChanged may have submitted already; the check prevents a second
        // attempt.
        if (SubmitsAtOnce && CanStillSubmit) Submit();
        ZombieMode |= newState == MatchState.MatchAborted;
    }

    /// <summary>Leaves the match. Whoever leaves early has lost.</summary>
    public void InitiateLeave()
    {
        var previousState = State;
        if (previousState < MatchState.MatchOver && ActiveParticipant)
        {
            InternalLog("Initiating leave before the match was over! Current state = " + previousState);
            // The next turn number gets the switch past the check for outdated ones without force.
            // With 1 second left the state still lasts 3.
            ChangeStateTo(MatchState.MatchAborted, TurnID + 1, Math.Max(StateTimeRemaining, ShortestLeave), false);
            SetMatchAborted(IsHome ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected);
        }

        // State may be MatchAborted by now, so the transport gets the state that was left.
        InternalInitiateLeave(previousState);
    }

    public void SetMatchOver(EndStateType end)
    {
        EndState = end;
        AbortState = AbortReason.Unknown;
        Raise(ClientEventType.MatchEnded);
    }

    public void SetMatchAborted(AbortReason reason)
    {
        AbortState = reason;
        // The first arm outranks the reason: an away timeout gives HomeWon after a played turn,
        // but Aborted before one.
        EndState = reason switch
        {
            _ when !HasPlayedTurn => EndStateType.Aborted,
            AbortReason.HomeTimedOut or AbortReason.HomeDisconnected or AbortReason.HomeInvalidTurn => EndStateType.AwayWon,
            AbortReason.AwayTimedOut or AbortReason.AwayDisconnected or AbortReason.AwayInvalidTurn => EndStateType.HomeWon,
            _ => EndStateType.Aborted,
        };
    }

    private void EnterState()
    {
        switch (State)
        {
            case MatchState.TurnStaging:
                UpdateSnapshot();
                ResetActions();
                break;
            case MatchState.MatchAborted:
                InternalHandleAbort();
                break;
            case MatchState.MatchOver:
                // The last turn's result has to be in the match before its scores are compared;
                // without a match EndState stays as it is.
                UpdateSnapshot();
                EndState = CurrentMatch is not { } match ? EndState
                    : match.HomeScore > match.AwayScore ? EndStateType.HomeWon
                    : match.HomeScore < match.AwayScore ? EndStateType.AwayWon
                    : EndStateType.Draw;
                break;
        }
    }
}

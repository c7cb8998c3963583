namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    /// <summary>Whether the home and the away side have submitted in this state.</summary>
    private readonly bool[] _synced = new bool[2];

    public StateStatus CurrentStateStatus { get; protected set; }

    public AutosyncMode SyncMode { get; set; }

    /// <summary>The state in which this side submitted last.</summary>
    public MatchState LastSyncingState { get; private set; }

    public bool HomeSubmitted => _synced[0];

    public bool AwaySubmitted => _synced[1];

    public bool CanStillSubmit => CurrentStateStatus == StateStatus.WaitingForMyResponse;

    /// <summary>Also while an answer that got lost waits to be sent again.</summary>
    public bool SubmittedThisTurn => !CanStillSubmit || SubmitsAgain;

    public bool SyncPending => CurrentStateStatus == StateStatus.ResponseSent;

    public bool SyncedThisState => CurrentStateStatus == StateStatus.ResponseConfirmed;

    private bool SubmitsAtOnce => SyncMode switch
    {
        AutosyncMode.AtStateStart => true,
        AutosyncMode.TransitionalStatesOnStart or AutosyncMode.AIMode => State != MatchState.TurnStaging,
        _ => false,
    };

    /// <summary>This side has answered the state already, but the answer got lost.</summary>
    protected virtual bool SubmitsAgain => false;

    private bool SubmitsAfterOther => SyncMode is AutosyncMode.OnOtherSync or AutosyncMode.AIMode;

    /// <summary>Sends this side's response to the current state.</summary>
    /// <returns>False when the response is sent already, or can't be.</returns>
    public bool Submit()
    {
        if (!ActiveParticipant) return true;
        if (!CanStillSubmit)
        {
            InternalLog($"Cannot submit now, state is {State} and status is {CurrentStateStatus}");
            return false;
        }

        if (State == MatchState.TurnStaging)
        {
            PlanTurn();
            LocalSpy?.PutOpponentsActions(_playerActions);
        }

        if (!SendSync(_playerActions)) return false;
        TellBotOfSubmission();
        LastSyncingState = State;
        CurrentStateStatus = StateStatus.ResponseSent;
        Raise(ClientEventType.SubmissionSent);
        return true;
    }

    /// <summary>The authority took this side's response.</summary>
    public bool ConfirmSync(MatchState confirmedState)
    {
        if (!IsAwaited("Confirmation", confirmedState)) return false;
        CurrentStateStatus = StateStatus.ResponseConfirmed;
        InternalLog($"State {State} confirmed!");
        MarkSynced(Side, true);
        ZombieMode |= State is MatchState.MatchOver or MatchState.MatchAborted;
        Raise(ClientEventType.SubmissionAccepted, data: State);
        return true;
    }

    /// <summary>The authority refused this side's response; it may submit again.</summary>
    public void CancelSync(MatchState canceledState)
    {
        if (IsAwaited("Cancellation", canceledState))
        {
            CurrentStateStatus = StateStatus.WaitingForMyResponse;
            InternalLogError($"State {State} canceled!");
            MarkSynced(Side, false);
            Raise(ClientEventType.SubmissionFailed);
        }
    }

    /// <summary>The response got lost; this side may submit again.</summary>
    public void SubmissionFailed()
    {
        CurrentStateStatus = StateStatus.WaitingForMyResponse;
        Raise(ClientEventType.SubmissionFailed);
    }

    private bool IsAwaited(string answer, MatchState state)
    {
        if (state != State)
        {
            InternalLogError($"{answer} for submit in {state}, but we're now in {State}");
            return false;
        }

        if (!SyncPending)
        {
            InternalLogError($"{answer} for submit in {state}, but it has the wrong status : {CurrentStateStatus}");
            return false;
        }

        return true;
    }

    private void MarkSynced(UserSide side, bool synced)
    {
        if (side is UserSide.Home or UserSide.Away) _synced[(int)side] = synced;
    }
}

using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.MatchPlay;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.MatchNetwork.Client;

// Every way out of a match ends in a reply that brings the result.
public sealed partial class VorizaNetworkClient
{
    private const int LongestLog = 10240;

    private bool _leaveSent;

    /// <summary>What this side has to say to a shoot-out. It is told until the backend has heard it.</summary>
    private (bool Yes, bool IsLate)? _vote;

    /// <summary>The user has left. What this client still does is for the screens after the match.</summary>
    internal bool LeaveInitiated { get; private set; }

    /// <summary>The match's scene is there, and the user sees what happens. Not any more when the game ends without asking him.</summary>
    public bool IsShown { private get; set; }

    /// <summary>Nobody has heard how it ended: the backend doesn't know the match any more, or the game was cut off in it.</summary>
    internal bool IsEndMissed { private get; set; }

    /// <summary>
    /// The user knows how the match has ended. Whoever has given it up himself was told before what that means, unless it hadn't begun when
    /// he closed the game: then it means nothing.
    /// </summary>
    internal bool IsEndKnown =>
        !IsEndMissed && (LeaveInitiated || _leaveSent || StaticData.killingTime && !HasPlayedTurn || IsShown && State >= MatchState.MatchOver && !IsUndecided);

    /// <summary>A draw that may go on with penalties. Only the backend knows whose answer came first.</summary>
    public bool IsUndecided =>
        ActiveParticipant && State == MatchState.MatchOver && !SyncedThisState && IsDraw && CurrentMatch is { PenaltyShootoutMode: false }
        && PenaltyResponses is { Own: not Answer.No, Others: not Answer.No } && matchInfo is not { Rewards: not null };

    /// <summary>The backend is being asked what the match has brought.</summary>
    public bool IsResultDue => LacksResult && _session.Requests.IsAnswerExpected(RequestTypes.FullStatePoll);

    private bool LacksResult => ActiveParticipant && State == MatchState.MatchOver && matchInfo is { HomeOutcome: null };

    private bool IsDraw => CurrentMatch is { } match && match.HomeScore == match.AwayScore;

    /// <summary>The game ends without asking him. Of a match that he hasn't seen yet he misses nothing.</summary>
    internal void CutOff() => (IsEndMissed, IsShown) = (IsShown, false);

    /// <summary>Ends this client. The session books its match.</summary>
    public void Terminate()
    {
        Log("Terminate() called");
        IsRunning = false;
        ZombieMode = true;
        matchInfo?.Terminated = true;
        _session.NotifyClientTerminated(this);
    }

    /// <summary>Keeps what both sides get, for the booking and the screens after the match.</summary>
    internal void TakeRewards(VorizaMatchState? state)
    {
        if (matchInfo is not { } info || state is null) return;
        info.HomeOutcome = state.HomeRewards?.Outcome ?? info.HomeOutcome;
        var rewards = info.Rewards ?? new VorizaMatchRewards?[2];
        Keep(0, state.HomeRewards, "HOME");
        Keep(1, state.AwayRewards, "AWAY");
        if (rewards.Any(static reward => reward != null)) info.Rewards = rewards;

        void Keep(int side, VorizaMatchRewards? reward, string name)
        {
            if (!IsWorthKeeping(reward)) return;
            Log($"Got rewards ({name})");
            rewards[side] = reward;
        }
    }

    /// <summary>The backend has heard that this user is through with the match.</summary>
    internal void ConfirmLeave(DateTime moment)
    {
        if (SyncPending) ConfirmSync(State);
        _session.ProcessMatchEnd(this, moment);
    }

    /// <summary>Only after this match is booked: each booking counts on being newer than the last.</summary>
    internal void GoToRematch()
    {
        if (HasRematch) _session.NotifyRematch(_rematchID);
    }

    protected override void InternalInitiateLeave(MatchState previousState)
    {
        if (LeaveInitiated) return;
        LeaveInitiated = true;
        CurrentStateStatus = StateStatus.ResponseSent;
        if (previousState != MatchState.MatchOver || Spectator) SendLeave();
        // Who has said yes and leaves before the other one answers takes it back: else the match would stay without a result.
        else if (IsDraw && PenaltyResponses.Own != Answer.No) Vote(yes: false, isLate: StateTimeRemaining == 0);
        else _session.Submit(new FullStatePoll(vorizaMatch.Id, endOfMatch: true, LacksResult));
    }

    protected override void InternalStop()
    {
        if (ActiveParticipant && State is > MatchState.NotStarted and < MatchState.MatchOver)
        {
            State = MatchState.MatchAborted;
            SetMatchAborted(!HasPlayedTurn ? AbortReason.BothTimedOut : IsHome ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected);
            if (matchInfo is { } info) WriteEnd(info);
        }
        // Whoever closes the game on his way into the match wasn't asked. The farewell ends it, unless he plays it elsewhere, and he reads how it went.
        if (!_leaveSent && (IsShown || !StaticData.killingTime)) SendLeave();
    }

    protected override void InternalHandleAbort()
    {
        // A turn that was resolved counts, though nobody has seen it.
        UpdateSnapshot();
        if (LogGetter is not { } getLines)
        {
            Log("Would send logs, but no LogGetter was registered...");
            return;
        }
        var form = new Dictionary<string, string> { ["matchId"] = vorizaMatch.Id, ["logs"] = string.Join('\n', LogTail.TakeNewest(getLines(), LongestLog)) };
        MasterClient.AddPlatform(form);
        form["timestamp_ms"] = $"{(long)(UtcNow - DateTime.UnixEpoch).TotalMilliseconds}";
        Log($"Sending logs... [{MasterClient.PlatformNameGetter?.Invoke() ?? "Unknown"}|{MasterClient.BuildNumberGetter?.Invoke() ?? -1}]");
        _session.Submit(new SendLogs(vorizaMatch.Id, form));
    }

    private void Vote(bool yes, bool isLate = false)
    {
        _vote = (yes, isLate);
        _session.Submit(new RespondToPenaltyShootouts(vorizaMatch.Id, yes, isLate));
    }

    private void RepeatAnswers()
    {
        // Whoever leaves waits for the answer: it brings the result.
        if (_vote is { } vote && (IsUndecided && PenaltyResponses.Own != ToAnswer(vote.Yes) || LeaveInitiated && SyncPending) && MayRepeat(RequestTypes.PenaltyShootoutResponse))
            Vote(vote.Yes, vote.IsLate);
        // A no is final, whoever has said it for him.
        if (_rematchAnswer is { } yes && !HasRematch && RematchResponses.Own != ToAnswer(yes) && RematchResponses.Own != Answer.No && MayRepeat(RequestTypes.RematchResponse))
            InternalRespondToRematch(yes);
    }

    private bool MayRepeat(RequestTypes type) => _session.Requests.GetSecondsSinceLast(type) > 1;

    /// <summary>The other side's yes was faster than this side's leave, or its time was up before.</summary>
    private void GoOnAfterEnd() => (LeaveInitiated, _vote) = (false, null);

    private static bool IsWorthKeeping(VorizaMatchRewards? rewards) => rewards is { IsEmpty: false } or { CardPack: not null };

    private void SendLeave()
    {
        if (_leaveSent)
        {
            ConfirmSync(State);
            return;
        }
        _leaveSent = true;
        _session.Submit(new LeaveMatch(vorizaMatch.Id, routeToMatchClient: true));
    }
}

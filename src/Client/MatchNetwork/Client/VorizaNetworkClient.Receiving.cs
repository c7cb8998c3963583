using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

// What the backend's record of the match means for this client.
public sealed partial class VorizaNetworkClient
{
    /// <summary>The rest of the time is for the screens after the match, where a rematch can be agreed.</summary>
    private const double MatchOverTimeFactor = 0.2;

    private bool _preShootout = true;

    protected override bool HasPlayedTurn => CurrentMatch is { TurnID: > 0 };

    /// <summary>Takes over what a reply tells of the match.</summary>
    /// <param name="match">The record.</param>
    /// <param name="moment">The backend's time of the reply.</param>
    public void Take(JToken match, DateTime moment)
    {
        RecordJson.Fill(match, vorizaMatch);
        SetSpectatorsCount(vorizaMatch.Spectators);
        HandleStateReceive();
        // Booked as soon as it is decided: whoever leaves may not reach the backend any more.
        TakeRewards(vorizaMatch.MatchState);
        _session.ProcessMatchEnd(this, moment);
    }

    /// <summary>Follows the record, unless it is older than what this client knows.</summary>
    public void HandleStateReceive()
    {
        var record = vorizaMatch.MatchState;
        var (state, turn) = (Util.ReinterpretEnum<MatchState>(record.State), record.TurnId);
        var (oldState, oldTurn) = (State, TurnID);
        if (oldTurn >= turn && oldState >= state)
        {
            Log($"Rejecting outdated full state: MY state = {oldState}/{oldTurn}, SERVER state = {state}/{turn}");
            return;
        }
        Log($"Match state received ( MY state = {oldState} / {oldTurn}, SERVER state = {state} / {turn})");
        if (record.AbortReason != AbortReason.Unknown) SetMatchAborted(record.AbortReason);
        var isReplaced = TakeSnapshot(state, turn);
        TakeTurn(state);
        turn = OffsetTurnID(turn, state);
        var isSame = !isReplaced && state == oldState && oldTurn >= turn;
        if (!isSame) ChangeStateTo(state, turn, TakeTime(record, state), isReplaced);
        // After a match the rest of its time would be divided once more.
        else if (state < MatchState.MatchOver) SetStateTime(TakeTime(record, state));
        if (oldTurn < 0 || state == MatchState.Intro || (state == MatchState.TurnStaging && !SyncedThisState)) SetGameTime((int)(vorizaMatch.RemainingTimeMs / 1000));
        // Only now it is sure whether a turn was played.
        if (State == MatchState.MatchAborted) SetMatchAborted(record.AbortReason);
        Log(isSame ? $"State stays at: {State}" : $"State changed: {oldState} -> {State}");
        if (isSame) return;
        if (oldState == MatchState.MatchOver) GoOnAfterEnd();
        // A clock that starts at its end never expires, but the backend still waits a while for whoever comes late.
        if (StateTimeRemaining == 0 && State is > MatchState.NotStarted and < MatchState.MatchOver && CanStillSubmit) Submit();
        if (_preShootout && oldState == MatchState.MatchOver && State == MatchState.TurnStaging)
        {
            _preShootout = false;
            PollFullState();
        }
        else HandleStateSwitch();
    }

    /// <summary>Begins as soon as the record has a snapshot.</summary>
    public void CheckAndInitialize()
    {
        if (Initialized || ReadSnapshot() is not { } snapshot) return;
        try
        {
            InitializeFromExisting(
                null, new MatchSnapshot(snapshot, _session.ServerRules), (HomeUser, AwayUser),
                (MatchState)vorizaMatch.MatchState.State, CurrentStateStatus, Side, Random.Shared.Next());
            _session.RegisterMatch(this);
        }
        catch (Exception failure)
        {
            throw new InvalidDataException($"Client initialization failed : {failure.Message}", failure);
        }
    }

    /// <summary>From the playback on, the backend already counts the next turn.</summary>
    public static int OffsetTurnID(int turnID, MatchState state) => state >= MatchState.TurnPlayback ? turnID - 1 : turnID;

    /// <summary>Notes in the session's record how far the match has come.</summary>
    public void HandleStateSwitch()
    {
        if (matchInfo is not { } info) return;
        if (State == MatchState.Intro) info.StartTime = UtcNow;
        if (State is not (MatchState.MatchOver or MatchState.MatchAborted)) return;
        WriteEnd(info);
        if (State == MatchState.MatchOver) (info.AbortReason, info.RematchDeadline) = (AbortReason.Unknown, RematchDeadline);
    }

    internal void WriteProgress(MatchInfo info)
    {
        info.AbortReason = AbortState;
        info.LastState = State;
        info.EndState = EndState;
        info.VorizaMatch = vorizaMatch;
        if (CurrentMatch is { } match) (info.Snapshot, info.Stadium) = (match, match.CurrentStadium);
    }

    private void WriteEnd(MatchInfo info)
    {
        info.LastState = State;
        info.EndTime = UtcNow;
        info.AbortReason = AbortState;
        info.EndState = EndState;
    }

    /// <returns>Whether the client's match is to be replaced at once. A later state's snapshot waits until its turn has been shown.</returns>
    private bool TakeSnapshot(MatchState state, int turn)
    {
        SetNextCompleteSnapshot(ReadSnapshot());
        if (vorizaMatch.MatchSnapshot is null) return false;
        if (Initialized)
        {
            var isReplaced = state == MatchState.TurnStaging && (state != State || turn != CurrentMatch?.TurnID);
            if (isReplaced) Log("Updating existing MatchSnapshot from binary");
            return isReplaced;
        }
        Log("Creating new MatchSnapshot from binary");
        CheckAndInitialize();
        return true;
    }

    private void TakeTurn(MatchState state)
    {
        if (state is MatchState.TurnPlayback or MatchState.PostGoal && ByteBuffer.FromBase64(vorizaMatch.TurnResult) is { } turn) TakeTurn(turn);
    }

    /// <returns>False for a turn that is known.</returns>
    private bool TakeTurn(ByteBuffer data)
    {
        if (CurrentMatch is not { } match) return false;
        var turn = new TurnResult(match, data);
        if (LatestTurnResult is { } known && known.TurnID >= turn.TurnID)
        {
            Log($"Turn result outdated, already got result for turn {known.TurnID}");
            return false;
        }
        Log("Got turn result!");
        SetTurnResult(turn);
        return true;
    }

    /// <returns>Seconds to show.</returns>
    private int TakeTime(VorizaMatchState record, MatchState state)
    {
        Log($"State timing [{state}] : {record.RemainingTime} / {record.DurationMSec}");
        var seconds = (int)(record.RemainingTime / 1000);
        if (state is not (MatchState.MatchOver or MatchState.MatchAborted)) return seconds;
        var length = record.DurationMSec / 1000;
        RematchDeadline = UtcNow.AddSeconds(seconds - (length * MatchOverTimeFactor) - 1);
        // The time to answer ends for both sides at the same moment, whenever they hear of the end. Who comes later has a share of the
        // rest: at most a bot still waits for him.
        var left = seconds - (length * (1 - MatchOverTimeFactor));
        return (int)(state == MatchState.MatchOver && left >= 0 ? left : seconds * MatchOverTimeFactor);
    }

    private ByteBuffer? ReadSnapshot() => ByteBuffer.DecompressBase64(vorizaMatch.MatchSnapshot);
}

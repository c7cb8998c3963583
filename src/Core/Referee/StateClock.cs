using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Referee;

/// <summary>The state of a match, and how long it may last.</summary>
public sealed class StateClock
{
    private readonly TimeProvider _clock;
    private readonly GameRules _rules;
    private readonly Dictionary<MatchState, int> _longestMs;
    private long _start;
    private long? _pauseStart;

    internal StateClock(GameRules rules, TimeProvider clock, StateLengths lengths)
    {
        _rules = rules;
        _clock = clock;
        _longestMs = new Dictionary<MatchState, int>
        {
            [MatchState.NotStarted] = lengths.NotStarted * 1000,
            [MatchState.PreIntroSync] = lengths.PreIntroSync * 1000,
            [MatchState.MatchOver] = lengths.MatchOver * 1000,
            [MatchState.MatchAborted] = lengths.MatchAborted * 1000,
        };
        RefreshRules();
        Enter(MatchState.NotStarted);
    }

    public MatchState State { get; private set; }

    /// <summary>When the state began, in UTC.</summary>
    public DateTime StartTime { get; private set; }

    public int LongestMs => _longestMs.GetValueOrDefault(State);

    public int PauseMs => _pauseStart is { } pause ? MsSince(pause) : 0;

    public bool IsPaused => _pauseStart != null;

    /// <summary>Stands still during a pause.</summary>
    public int MsLeft => Math.Max(0, LongestMs + PauseMs - MsSince(_start));

    /// <summary>Whole ones.</summary>
    public int SecondsLeft
    {
        get => MsLeft / 1000;
        set
        {
            _start = _clock.GetTimestamp() - ((LongestMs / 1000) - value) * _clock.TimestampFrequency;
            RestartPause();
        }
    }

    /// <summary>Whole seconds left, without regard to a pause.</summary>
    public int SecondsLeftUnpaused => Math.Max(0, LongestMs - MsSince(_start)) / 1000;

    /// <summary>While set, no state times out.</summary>
    public bool IsPatient { get; set; }

    public bool TimedOut => !IsPatient && MsSince(_start) - PauseMs >= LongestMs + (StateLengths.Grace * 1000);

    /// <summary>To be called after the times of the rules were changed.</summary>
    public void RefreshRules()
    {
        _longestMs[MatchState.Intro] = _rules.IntroTime * 1000;
        _longestMs[MatchState.TurnStaging] = _rules.TurnTime * 1000;
        _longestMs[MatchState.PostGoal] = _rules.PostGoalTime * 1000;
    }

    internal void Enter(MatchState state)
    {
        State = state;
        StartTime = _clock.GetUtcNow().UtcDateTime;
        _start = _clock.GetTimestamp();
        if (state == MatchState.TurnStaging) _longestMs[state] = _rules.TurnTime * 1000;
        RestartPause();
    }

    /// <summary>Everybody needs time to watch the turn.</summary>
    internal void EnterPlayback(int steps)
    {
        _longestMs[MatchState.TurnPlayback] = (int)(steps * TurnResult.SecondsPerStep * 1000) + 5000;
        Enter(MatchState.TurnPlayback);
    }

    internal void Pause() => _pauseStart = _clock.GetTimestamp();

    internal void Resume()
    {
        if (_pauseStart is not { } pause) return;
        _start += _clock.GetTimestamp() - pause;
        _pauseStart = null;
    }

    // What was paused before this state began is no time of this state.
    private void RestartPause()
    {
        if (IsPaused) Pause();
    }

    private int MsSince(long timestamp) => (int)_clock.GetElapsedTime(timestamp).TotalMilliseconds;
}

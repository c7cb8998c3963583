namespace Zendria.Client.MatchNetwork.Server;

/// <summary>The state of a match on the server, and how long it may last.</summary>
internal sealed class StateClock
{
    /// <summary>Slow clients get this much more before a state counts as timed out.</summary>
    private const int GraceMs = 15000;

    private readonly TimeProvider _clock;
    private readonly GameRules _rules;
    private readonly Dictionary<MatchState, int> _longestMs = new()
    {
        [MatchState.NotStarted] = 60000,
        [MatchState.PreIntroSync] = 60000,
        [MatchState.MatchOver] = 10000,
        [MatchState.MatchAborted] = 10000,
    };

    private long _start;
    private long? _pauseStart;

    public StateClock(GameRules rules, TimeProvider clock)
    {
        _rules = rules;
        _clock = clock;
        _start = clock.GetTimestamp();
        RefreshRules();
    }

    public MatchState State { get; private set; }

    public int LongestMs => _longestMs.GetValueOrDefault(State);

    public int PauseMs => _pauseStart is { } pause ? MsSince(pause) : 0;

    public bool IsPaused => _pauseStart != null;

    /// <summary>Whole seconds left. Stands still during a pause.</summary>
    public int SecondsLeft
    {
        get => Math.Max(0, LongestMs + PauseMs - MsSince(_start)) / 1000;
        set
        {
            _start = _clock.GetTimestamp() - ((LongestMs / 1000) - value) * _clock.TimestampFrequency;
            RestartPause();
        }
    }

    /// <summary>Whole seconds left, without regard to a pause.</summary>
    public int SecondsLeftUnpaused => Math.Max(0, LongestMs - MsSince(_start)) / 1000;

    public bool TimedOut => MsSince(_start) - PauseMs >= LongestMs + GraceMs;

    public void Enter(MatchState state)
    {
        State = state;
        _start = _clock.GetTimestamp();
        if (state == MatchState.TurnStaging)
        {
            _longestMs[state] = _rules.TurnTime * 1000;
        }

        RestartPause();
    }

    /// <summary>Everybody needs time to watch the turn.</summary>
    public void EnterPlayback(int steps)
    {
        _longestMs[MatchState.TurnPlayback] = (steps * 500) + 5000;
        Enter(MatchState.TurnPlayback);
    }

    public void Pause() => _pauseStart = _clock.GetTimestamp();

    public void Resume()
    {
        if (_pauseStart is { } pause)
        {
            _start += _clock.GetTimestamp() - pause;
            _pauseStart = null;
        }
    }

    public void RefreshRules()
    {
        _longestMs[MatchState.Intro] = _rules.IntroTime * 1000;
        _longestMs[MatchState.TurnStaging] = _rules.TurnTime * 1000;
        _longestMs[MatchState.PostGoal] = _rules.PostGoalTime * 1000;
    }

    // What was paused before this state began is no time of this state.
    private void RestartPause()
    {
        if (IsPaused)
        {
            Pause();
        }
    }

    private int MsSince(long timestamp) => (int)_clock.GetElapsedTime(timestamp).TotalMilliseconds;
}

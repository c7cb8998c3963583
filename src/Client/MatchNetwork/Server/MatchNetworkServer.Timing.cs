using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private readonly StateClock _states;

    /// <summary>The game clock. It runs only while the sides plan.</summary>
    private readonly Ticker _matchTimeTicker;

    /// <summary>Whether the game clock has to run once a pause is over.</summary>
    private bool _gameWasRunning;
    private bool _gameSuspended;

    /// <summary>While set, no state times out.</summary>
    public bool foreverGraceful { get; set; }

    public MatchState State => _states.State;

    public bool StateTimedOut => !foreverGraceful && _states.TimedOut;

    /// <summary>Milliseconds.</summary>
    public int PauseDuration => _states.PauseMs;

    public bool TimersPaused => _states.IsPaused;

    public int StateTimeRemaining
    {
        get => _states.SecondsLeft;
        set
        {
            _states.SecondsLeft = value;
            log($"StateTimeRemaining = {value}");
            log($"Result = {StateTimeRemaining}");
            pushTimingUpdate();
        }
    }

    /// <summary>0 unless a turn is planned.</summary>
    public int TurnTimeRemaining
    {
        get => State == MatchState.TurnStaging ? StateTimeRemaining : 0;
        set => StateTimeRemaining = value;
    }

    public int MatchTimeRemaining
    {
        get => _matchTimeTicker.RemainingTime;
        set
        {
            _matchTimeTicker.RemainingTime = value;
            pushTimingUpdate();
        }
    }

    /// <summary>To be called after the times of the rules were changed.</summary>
    public void RefreshRules() => _states.RefreshRules();

    public void pushTimingUpdate() => Broadcast(new JObject
    {
        ["msg-type"] = "timing-update",
        ["stateTimeRemaining"] = StateTimeRemaining,
        ["matchTimeRemaining"] = MatchTimeRemaining,
    });

    /// <returns>False if they are paused already.</returns>
    public bool pauseTimers()
    {
        if (TimersPaused)
        {
            return false;
        }

        _gameWasRunning = _matchTimeTicker.IsRunning;
        _matchTimeTicker.pause();
        _states.Pause();
        AnnouncePause("TIMERS PAUSED");
        return true;
    }

    /// <returns>False if they run already.</returns>
    public bool resumeTimers()
    {
        if (!TimersPaused)
        {
            return false;
        }

        _states.Resume();
        RunGameClock(_gameWasRunning);
        AnnouncePause("TIMERS RESUMED");
        return true;
    }

    public void OnGameSuspend()
    {
        if (_gameSuspended)
        {
            log("Game already suspended!");
            return;
        }

        _matchTimeTicker.pushActiveState();
        _gameSuspended = true;
    }

    public void OnGameResume()
    {
        if (!_gameSuspended)
        {
            log("Game wasn't suspended!");
            return;
        }

        _matchTimeTicker.popActiveState();
        _gameSuspended = false;
    }

    private void UpdateTiming()
    {
        var (synced, timedOut) = (BothSynced, StateTimedOut);
        _matchTimeTicker.update();
        if (synced || timedOut)
        {
            advanceState(synced, timedOut);
        }
    }

    private void RunGameClock(bool runs)
    {
        if (TimersPaused)
        {
            _gameWasRunning = runs;
        }
        else if (runs)
        {
            _matchTimeTicker.resume();
        }
        else
        {
            _matchTimeTicker.pause();
        }
    }

    private void AnnouncePause(string text)
    {
        Broadcast(new JObject { ["msg-type"] = "pause-timers", ["state"] = TimersPaused });
        log(text);
    }

    private JObject ChangePause(JObject message)
    {
        if (message.BoolValue("pause") ? pauseTimers() : resumeTimers())
        {
            return new JObject { ["msg-type"] = "submit-response", ["status"] = "ok" };
        }

        log("Timers are already in that state, no need to change.");
        return new JObject { ["msg-type"] = "submit-response", ["status"] = "fail" };
    }
}

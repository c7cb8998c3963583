using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    private bool _gameSuspended;

    /// <summary>While set, no state times out.</summary>
    public bool foreverGraceful { get => _referee.Clock.IsPatient; set => _referee.Clock.IsPatient = value; }

    public MatchState State => _referee.Clock.State;

    public bool StateTimedOut => _referee.Clock.TimedOut;

    /// <summary>Milliseconds.</summary>
    public int PauseDuration => _referee.Clock.PauseMs;

    public bool TimersPaused => _referee.Clock.IsPaused;

    public int StateTimeRemaining
    {
        get => _referee.Clock.SecondsLeft;
        set
        {
            _referee.Clock.SecondsLeft = value;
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
        get => _referee.GameClock.RemainingTime;
        set
        {
            _referee.GameClock.RemainingTime = value;
            pushTimingUpdate();
        }
    }

    /// <summary>To be called after the times of the rules were changed.</summary>
    public void RefreshRules() => _referee.Clock.RefreshRules();

    public void pushTimingUpdate() => Broadcast(new JObject
    {
        ["msg-type"] = "timing-update",
        ["stateTimeRemaining"] = StateTimeRemaining,
        ["matchTimeRemaining"] = MatchTimeRemaining,
    });

    /// <returns>False if they are paused already.</returns>
    public bool pauseTimers()
    {
        if (!_referee.Pause()) return false;
        AnnouncePause("TIMERS PAUSED");
        return true;
    }

    /// <returns>False if they run already.</returns>
    public bool resumeTimers()
    {
        if (!_referee.Resume()) return false;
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

        _referee.GameClock.pushActiveState();
        _gameSuspended = true;
    }

    public void OnGameResume()
    {
        if (!_gameSuspended)
        {
            log("Game wasn't suspended!");
            return;
        }

        _referee.GameClock.popActiveState();
        _gameSuspended = false;
    }

    private void AnnouncePause(string text)
    {
        Broadcast(new JObject { ["msg-type"] = "pause-timers", ["state"] = TimersPaused });
        log(text);
    }

    private JObject ChangePause(JObject message)
    {
        if (message.BoolValue("pause") ? pauseTimers() : resumeTimers())
            return new JObject { ["msg-type"] = "submit-response", ["status"] = "ok" };
        log("Timers are already in that state, no need to change.");
        return new JObject { ["msg-type"] = "submit-response", ["status"] = "fail" };
    }
}

using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    // The clocks run when there is neither reason to stand still: somebody has stopped them, or a player's game sleeps.
    private bool _isStopped, _isAsleep;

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

    /// <returns>False if they were stopped already.</returns>
    public bool pauseTimers() => Hold(ref _isStopped, true);

    /// <returns>False if nobody had stopped them.</returns>
    public bool resumeTimers() => Hold(ref _isStopped, false);

    private bool Hold(ref bool reason, bool applies)
    {
        if (reason == applies) return false;
        reason = applies;
        if (_isStopped || _isAsleep ? _referee.Pause() : _referee.Resume()) AnnouncePause();
        return true;
    }

    private void AnnouncePause()
    {
        Broadcast(new JObject { ["msg-type"] = "pause-timers", ["state"] = TimersPaused });
        log(TimersPaused ? "TIMERS PAUSED" : "TIMERS RESUMED");
    }

    private JObject ChangePause(JObject message)
    {
        if (Hold(ref _isAsleep, message.BoolValue("pause")))
            return new JObject { ["msg-type"] = "submit-response", ["status"] = "ok" };
        log("Timers are already in that state, no need to change.");
        return new JObject { ["msg-type"] = "submit-response", ["status"] = "fail" };
    }
}

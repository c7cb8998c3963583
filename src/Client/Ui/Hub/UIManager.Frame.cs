/*
 * Runs the hub's work for each frame in a fixed order and keeps the background and the layout
 * fitted to the screen. OnFrame drives the session before it routes events, and follows matches
 * only after that, so that both work on the session's latest state. OnAfterFrame then looks at the
 * panel that this work has left on show.
 */
namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    public const float BackgroundSize = 1280;

    /// <summary>Seconds spent on each screen, by the name of its tab.</summary>
    private readonly Dictionary<string, int> _panelTime = [];
    private float _lastPanelTick;
    private Vector2 _screenSize;

    protected override void OnFrame()
    {
        ShowNextPanelInTime();
        DriveSession();
        canvasScale = Canvas?.ScaleFactor ?? canvasScale;
        UpdateTransitionalItems();
        if (!suspendEvents) RouteEvents();
        FollowMatches();
        ShowNews();
        LeaveQuestion.Follow();
        ObeyKeys();
        CoverScreen();
        if (!gameplayMode) CountPanelTime();
        EnginePrefsStore.MainThreadUpdate();
        if (App.Prefs.TakeFailure()) notificationMgr.ShowNotification(LocMan.Get("GENUI_NOT_SAVED"), LocMan.Get("GENUI_NOT_SAVED_REASON"), notificationMgr.iconWarning, timeout: 6);
        Watchdog.Instance.Pulse();
    }

    protected override void OnAfterFrame()
    {
        // Drawn during a switch, without a panel, or behind one that is inactive or doesn't cover
        // it.
        backgroundImage?.Enabled = IsTransitioningPanels || CurrentPanel is not { CoversBackground: true, Object.ActiveSelf: true };
        var size = App.Graphics.Size;
        if (size == _screenSize) return;
        EngineLog.Info($"Screen resized/rotated, size = {size.X} x {size.Y}");
        _screenSize = size;
        Choreographer.RefreshAll();
    }

    // The first frames after a change of scenes are left to the scene.
    private void DriveSession()
    {
        if (StaticData.masterClient is not { } session) return;
        // Counts frames, not seconds: with a delay of 2, two frames pass without an update and the
        // third has one.
        if (_masterUpdateDelay > 0) _masterUpdateDelay--;
        else session.Update();
    }

    private void CoverScreen()
    {
        if (gameplayMode || backgroundImage is not { } background || Canvas is not { } canvas) return;
        // The larger ratio scales both axes, so no edge stays bare: a canvas of 1920 x 1080 gives
        // 1.5 and about 0.84, and 1.5 is used.
        var size = canvas.Size / BackgroundSize;
        background.Transform.LocalScale = new Vector3(Math.Max(size.X, size.Y));
    }

    // At most one second per frame: time that the game stood still counts later, not at once.
    private void CountPanelTime()
    {
        if (App.Clock.RealTime - _lastPanelTick <= 1) return;
        // Steps by one instead of jumping to the present: a lag of 3.5 seconds is worked off in
        // three frames, each counting for the panel then shown.
        _lastPanelTick++;
        if (CurrentPanel is { } current) _panelTime[current.Tab.tabName] = _panelTime.GetValueOrDefault(current.Tab.tabName) + 1;
    }
}

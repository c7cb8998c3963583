/*
 * Lowers the target frame rate while nothing moves and measures the rate that is reached.
 * UpdatePowersave takes the mode from the preferences; only in Auto does SwitchFrameRate, called
 * from OnFrame, move between the two rates as HighFramerateNeeded demands. Code that starts a
 * movement can hold the high rate for a time with BumpHighFPS.
 */
using Zendria.Client.Services;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics;
using Zendria.Engine.Input;
using Zendria.Engine.Platform;

namespace Zendria.Client.MatchScene.Control;

// A phone draws slowly while nothing moves.
public sealed partial class DoZiriVadeded
{
    private const int HighRate = 60;
    private const int LowRate = 20;

    private readonly float[] _frameTimes = new float[30];
    private int _frameID;
    private float _frameStart;
    /// <summary>
    /// The RealTime up to which the high rate is held, not a length of time. BumpHighFPS takes the
    /// later end, so a short request can't cut a longer one.
    /// </summary>
    private float _highFramerateSpan;
    private bool _autoPowersave = true;
    private bool _lastPowersaveHigh = true;

    public bool HighFramerateNeeded
    {
        get
        {
            // Asked before the state, so these hold the high rate even while the match has yet to
            // start.
            if (App.Clock.RealTime < _highFramerateSpan || TutorialActive || _directionActive || announcer.HasText) return true;
            if (State is MatchState.NotStarted or MatchState.PreIntroSync) return false;
            return State != MatchState.TurnStaging || UIManager.Fader.IsAnimating || menuShutter.IsTransitioning
                || optionsShutter.IsTransitioning || reportShutter.IsTransitioning || IsViewMoving;
        }
    }

    private bool IsViewMoving =>
        cameraController.IsZooming || cameraController.HasInertia || viewScroller.IsScrolling
        || App.Input.IsHeld(MouseButton.Left) || App.Input.IsHeld(MouseButton.Right) || App.Input.Touches.Count > 0;

    /// <summary>Something moves for some seconds: the picture must not be drawn at the saving rate meanwhile.</summary>
    public void BumpHighFPS(float seconds) => _highFramerateSpan = Math.Max(_highFramerateSpan, App.Clock.RealTime + seconds);

    public void UpdatePowersave()
    {
        // Off the phone the preference is ignored. MaxBattery gives a steady 30, the other modes
        // begin at 60.
        var mode = App.Platform.IsPhone ? GamePrefs.powersaveMode : Settings.PowersaveMode.MaxPerformance;
        _autoPowersave = mode == Settings.PowersaveMode.Auto;
        App.Graphics.VerticalSync = !_autoPowersave;
        App.Graphics.TargetFrameRate = mode == Settings.PowersaveMode.MaxBattery ? HighRate / 2 : HighRate;
    }

    public void UpdateOrientation() => App.Platform.Orientation = GamePrefs.screenOrientation switch
    {
        Settings.ScreenOrientation.AutoRotate => ScreenOrientation.Automatic,
        Settings.ScreenOrientation.Portrait => ScreenOrientation.Portrait,
        Settings.ScreenOrientation.Landscape => ScreenOrientation.LandscapeLeft,
        _ => App.Platform.Orientation,
    };

    private void SwitchFrameRate()
    {
        // Acts only when the need differs from the last setting, so the graphics settings aren't
        // written each frame.
        if (!_autoPowersave || HighFramerateNeeded == _lastPowersaveHigh) return;
        _lastPowersaveHigh = !_lastPowersaveHigh;
        App.Graphics.VerticalSync = false;
        App.Graphics.TargetFrameRate = _lastPowersaveHigh ? HighRate : LowRate;
    }

    private void UpdateTiming()
    {
        var now = App.Clock.RealTime;
        _frameTimes[_frameID] = now - _frameStart;
        (_frameStart, _frameID) = (now, (_frameID + 1) % _frameTimes.Length);
        if (!_debuggingInfo) return;
        var target = App.Graphics.TargetFrameRate;
        // Thirty frames that took 0.5 seconds together give 60.
        var rate = (int)MathF.Round(_frameTimes.Length / Math.Max(0.001f, _frameTimes.Sum()));
        lblFPSDebug.Text = $"FPS: {rate} / {target}";
        // With a target of 60, green starts at 59 and yellow at 30; below that it is red.
        lblFPSDebug.Color = rate >= target - 1 ? new Color(0, 1, 0) : rate >= target / 2 ? new Color(1, 0.92f, 0) : new Color(1, 0, 0);
    }
}

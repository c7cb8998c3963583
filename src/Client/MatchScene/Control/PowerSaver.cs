using Zendria.Engine.Platform;

namespace Zendria.Client.MatchScene.Control;

/// <summary>A phone draws slowly while nothing moves, and so does a computer without a graphics card.</summary>
internal sealed class PowerSaver(GameApp app, Func<bool> isMoving)
{
    private const int HighRate = 60;
    private const int LowRate = 20;

    private float _smoothUntil;
    private bool _isAutomatic = true;
    private bool _wasHigh = true;

    public bool IsHighRateNeeded => app.Clock.RealTime < _smoothUntil || isMoving();

    /// <summary>Something moves for some seconds: the picture must not be drawn at the saving rate meanwhile.</summary>
    public void KeepSmooth(float seconds) => _smoothUntil = Math.Max(_smoothUntil, app.Clock.RealTime + seconds);

    /// <summary>Follows the user's preference.</summary>
    public void ReadMode()
    {
        var usual = app.Graphics.IsDrawnByProcessor ? Settings.PowersaveMode.Auto : Settings.PowersaveMode.MaxPerformance;
        var mode = app.Platform.IsPhone ? GamePrefs.powersaveMode : usual;
        _isAutomatic = mode == Settings.PowersaveMode.Auto;
        app.Graphics.VerticalSync = !_isAutomatic;
        app.Graphics.TargetFrameRate = mode == Settings.PowersaveMode.MaxBattery ? HighRate / 2 : HighRate;
    }

    /// <summary>Follows the user's preference.</summary>
    public void TurnScreen() => app.Platform.Orientation = GamePrefs.screenOrientation switch
    {
        Settings.ScreenOrientation.AutoRotate => DeviceOrientation.Automatic,
        Settings.ScreenOrientation.Portrait => DeviceOrientation.Portrait,
        Settings.ScreenOrientation.Landscape => DeviceOrientation.LandscapeLeft,
        _ => app.Platform.Orientation,
    };

    public void SwitchRate()
    {
        if (!_isAutomatic || IsHighRateNeeded == _wasHigh) return;
        _wasHigh = !_wasHigh;
        app.Graphics.VerticalSync = false;
        app.Graphics.TargetFrameRate = _wasHigh ? HighRate : LowRate;
    }
}

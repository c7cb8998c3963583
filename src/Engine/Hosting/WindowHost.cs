using Zendria.Engine.Graphics3D;
using Zendria.Engine.Platform;
using Zendria.Engine.Storage;
using Zendria.Engine.Time;

namespace Zendria.Engine.Hosting;

/// <summary>Runs the app in a window until it quits: 60 steps a second, whatever the screen's pace.</summary>
public sealed partial class WindowHost : IDisposable
{
    // Seconds between two steps while somebody waits for them.
    private const double HurriedRest = 0.004;

    private readonly TimeProvider _time;
    private readonly StepPacer _pacer = new();
    private readonly Window _window;
    private readonly WindowInput _input;
    private readonly IFlatSurface _flat;
    private readonly WindowSound? _sound;
    private bool _isFullScreen;

    /// <summary>Opens the window. Where none can be opened, the process ends with a line that says so.</summary>
    public WindowHost(WindowOptions options)
    {
        _time = options.Time;
        PictureMemory.Separate();
        App = CreateApp(options);
        _window = new Window(options, App.Prefs);
        App.Graphics.IsDrawnByProcessor = ProcessorDriver.IsInUse;
        App.Graphics.Scene = new SceneRenderer(App);
        _input = new WindowInput(App.Input, _window);
        _flat = (options.FlatInMemory ? null : GlFlatSurface.TryCreate()) ?? (IFlatSurface)new MemoryFlatSurface();
        FollowWindow();
        if (options.OpeningPicture is { } picture) ShowOpening(picture);
        _sound = options.IsUnseen ? null : new WindowSound(App.Audio);
    }

    public GameApp App { get; }

    /// <summary>Whether a window can open, or the user says himself where the game is drawn.</summary>
    public static bool HasScreen { get; } = !OperatingSystem.IsLinux()
        || ((string[])["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER"]).Any(static name => Environment.GetEnvironmentVariable(name) is { Length: > 0 });

    /// <summary>False where everything is drawn into memory: nobody can see the game, nor click.</summary>
    public bool IsSeen => _window.IsSeen;

    /// <summary>On Windows only the program that the user has just started may say whose window comes forward.</summary>
    public static void LetOthersComeForward() => Window.LetOthersComeForward();

    /// <summary>Shows the window before all others, for somebody who looks for it.</summary>
    public void ComeForward() => _window.ComeForward();

    public void Run()
    {
        var last = _time.GetTimestamp();
        _lastPicture = last;
        while (!App.IsQuitting)
        {
            _input.Listen();
            if (_window.TakeCloseWish()) App.Quit();
            FollowWindow();
            var now = _time.GetTimestamp();
            var steps = _time is ManualTime ? 1 : _pacer.Take(_time.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            _undrawnSteps += steps;
            if (steps == 0 && App.IsHurried) steps = 1;
            for (var i = 0; i < steps && !App.IsQuitting; i++) App.Step();
            if (steps == 0 || !DrawIfDue()) Rest();
        }
    }

    public void Dispose()
    {
        _window.SaveSize(App.Prefs);
        _opening?.Dispose();
        App.Dispose();
        (App.Graphics.Scene as IDisposable)?.Dispose();
        _sound?.Dispose();
        _flat.Dispose();
        _window.Dispose();
    }

    private static GameApp CreateApp(WindowOptions options)
    {
        // Whoever writes into the folder makes it: without one the game goes on.
        var folder = options.DataFolder ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            options.Title);
        return new GameApp(new GameClock(options.Time))
        {
            Prefs = new PrefStore(Path.Combine(folder, "prefs.json")),
            Platform = new PlatformServices { Clipboard = new WindowClipboard(), DataFolder = folder, Language = SystemLanguage.Read(), KeepScreenLit = Window.KeepScreenLit },
        };
    }

    /// <summary>Takes over what the user did to the window, and does what the app asked of it.</summary>
    private void FollowWindow()
    {
        var display = App.Graphics;
        // First, or the next picture would be drawn at the old size.
        if (display.IsFullScreen != _isFullScreen) _window.IsFullScreen = display.IsFullScreen;
        // The desktop may change it, too.
        _isFullScreen = display.IsFullScreen = _window.IsFullScreen;
        App.SetPaused(_window.IsMinimized);
        App.HasFocus = _window.HasFocus;
        if (!App.IsPaused) display.Resize(_window.PixelSize.Width, _window.PixelSize.Height);
        _window.FollowSize();
        _window.VerticalSync = display.VerticalSync;
    }

    private void Rest()
    {
        if (_time is ManualTime) return;
        Thread.Sleep(TimeSpan.FromSeconds(App.IsHurried ? Math.Min(_pacer.Remaining, HurriedRest) : _pacer.Remaining));
    }
}

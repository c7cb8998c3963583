using Raylib_cs;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Platform;
using Zendria.Engine.Storage;
using Zendria.Engine.Time;

namespace Zendria.Engine.Hosting;

/// <summary>Runs the app in a window until it quits: 60 steps a second, whatever the screen's pace.</summary>
public sealed partial class WindowHost : IDisposable
{
    private readonly TimeProvider _time;
    private readonly StepPacer _pacer = new();
    private readonly WindowInput _input;
    private readonly IFlatSurface _flat;
    private readonly WindowSound? _sound;

    /// <summary>Opens the window. Where none can be opened, the process ends with a line that says so.</summary>
    public WindowHost(WindowOptions options)
    {
        _time = options.Time;
        PictureMemory.Separate();
        App = CreateApp(options);
        OpenWindow(options);
        App.Graphics.IsDrawnByProcessor = ProcessorDriver.IsInUse;
        App.Graphics.Scene = new SceneRenderer(App);
        _input = new WindowInput(App.Input);
        _flat = (options.FlatInMemory ? null : GlFlatSurface.TryCreate()) ?? (IFlatSurface)new MemoryFlatSurface();
        FollowWindow();
        if (options.OpeningPicture is { } picture) ShowOpening(picture);
        _sound = options.Silent ? null : new WindowSound(App.Audio);
    }

    public GameApp App { get; }

    public void Run()
    {
        var last = _time.GetTimestamp();
        _lastPicture = last;
        while (!App.IsQuitting)
        {
            _input.Poll();
            if (_input.TakeCloseWish()) App.Quit();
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
        if (_shape.Width > 0) _shape.Save(App.Prefs);
        _opening?.Dispose();
        App.Dispose();
        (App.Graphics.Scene as IDisposable)?.Dispose();
        _sound?.Dispose();
        _input.Dispose();
        _flat.Dispose();
        Raylib.CloseWindow();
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
            Platform = new PlatformServices { Clipboard = new WindowClipboard(), DataFolder = folder, Language = SystemLanguage.Read(), KeepScreenLit = LitScreen.Keep },
        };
    }

    // Short, because a press and its release between two polls would be missed.
    private void Rest()
    {
        var rest = Math.Min(_pacer.Remaining, 0.004);
        if (rest > 0.0005) Thread.Sleep(TimeSpan.FromSeconds(rest));
    }
}

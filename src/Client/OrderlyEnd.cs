using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Zendria.Client;

/// <summary>
/// Who ends the game from its terminal, or together with the computer, has left his match as by the window's button: the backend hears
/// of it, and what is being edited is saved. Only a game that dies can come back.
/// </summary>
public sealed class OrderlyEnd : IFrameSystem, IDisposable
{
    /// <summary>Seconds. It takes less, unless a change of scenes has come between or the machine is very slow.</summary>
    private const float LongestEnd = 3;

    // From the moment in which the game is told to end.
    private static readonly TimeSpan s_longestLife = TimeSpan.FromSeconds(15);

    private readonly GameApp _app;
    private readonly List<PosixSignalRegistration> _signals;
    private volatile bool _isWanted;
    private float? _latest;
    private Task? _death;

    /// <param name="isSeen">Without a window, the terminal is the game's only sign of life: it ends with that.</param>
    public OrderlyEnd(GameApp app, bool isSeen)
    {
        _app = app;
        _signals = [PosixSignalRegistration.Create(PosixSignal.SIGINT, Hear), PosixSignalRegistration.Create(PosixSignal.SIGTERM, Hear)];
        // Not by Hear: a terminal that closes may send it twice.
        if (!isSeen) _signals.Add(PosixSignalRegistration.Create(PosixSignal.SIGHUP, _ => Want()));
        // Programs with a window get no signal there.
        if (OperatingSystem.IsWindows()) HearSession();
    }

    public void BeforeFrame() { }

    /// <summary>Nothing that needs the session comes after it.</summary>
    public void AfterFrame()
    {
        // The window's button or its desktop may have told it.
        if (StaticData.killingTime) DieInTime();
        // Between two scenes nobody could say goodbye.
        if (!_isWanted || UIManager.instance is not { } hub) return;
        _latest ??= _app.Clock.RealTime + LongestEnd;
        if (!StaticData.killingTime) hub.QuitUnasked();
        else if (_app.Clock.RealTime > _latest) _app.Quit();
    }

    public void Dispose()
    {
        DieInTime();
        foreach (var signal in _signals) signal.Dispose();
    }

    /// <summary>Windows ends the program as soon as it has answered that it knows of the session's end.</summary>
    [SupportedOSPlatform("windows")]
    private void HearSession()
    {
        var isOver = new ManualResetEventSlim();
        // Before the library's own handler, which waits for the answer.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => isOver.Set();
        SystemEvents.SessionEnded += (_, _) =>
        {
            Want();
            isOver.Wait(TimeSpan.FromSeconds(LongestEnd + 1));
        };
    }

    // The second one ends the game at once, whatever keeps it.
    private void Hear(PosixSignalContext signal)
    {
        signal.Cancel = !_isWanted;
        Want();
    }

    private void Want()
    {
        _isWanted = true;
        DieInTime();
    }

    /// <summary>The window's thread may hang in the system's libraries, deaf to everything, and the next start would find a running game.</summary>
    private void DieInTime() => _death ??= Task.Delay(s_longestLife).ContinueWith(static _ => Process.GetCurrentProcess().Kill(), TaskScheduler.Default);
}

namespace Zendria.Client.Services;

/// <summary>
/// Ends the app, and leaves a note of it, when its main thread has stood still for too long. Nobody watches by itself:
/// a slow load or a laptop that sleeps would count, too. Whoever wants to runs <see cref="WatchThread"/> on a thread
/// of its own.
/// </summary>
public sealed class Watchdog(TimeProvider clock)
{
    private static readonly TimeSpan s_threshold = TimeSpan.FromSeconds(10);

    private readonly Lock _heartbeatLock = new();
    private long _lastHeartbeat = clock.GetTimestamp();
    private volatile bool _running = true;

    public static Watchdog Instance { get; } = new(TimeProvider.System);

    /// <summary>Of the note. The hub puts it beside the log of the run.</summary>
    public static string DumpPath { get; set; } = "WATCHDOG_EMERGENCY_DUMP.log";

    public TimeSpan Pause { get; init; } = TimeSpan.FromSeconds(1);

    public Action<int> EndProcess { get; init; } = Environment.Exit;

    /// <summary>The main thread is alive. To be called every frame.</summary>
    public void Pulse()
    {
        lock (_heartbeatLock) _lastHeartbeat = clock.GetTimestamp();
    }

    public void Stop() => _running = false;

    public void WatchThread()
    {
        while (_running)
        {
            // A main thread that wakes up meanwhile waits for the end.
            lock (_heartbeatLock)
                if (clock.GetElapsedTime(_lastHeartbeat) > s_threshold) End();
            Thread.Sleep(Pause);
        }
    }

    // No thread can read another one's stack here, so the note can't say where it stands.
    private void End()
    {
        File.WriteAllText(DumpPath, "HANG DETECTED!\n\nCouldn't get a stack trace\n\n--- END ---\n");
        _running = false;
        EndProcess(-1);
    }
}

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    // One for the whole run: the hubs of all scenes write into it.
    private static LogCapture? s_log;

    /// <summary>The latest lines of the log, oldest first, for reports.</summary>
    public static List<string> GetLogMessages() => s_log?.GetMessages() ?? [];

    private void CaptureLog()
    {
        // Read before the first line is captured: reading it writes a line itself.
        var build = BuildInfo.Current;
        s_log ??= new LogCapture(App.Platform.DataFolder, App.Clock, () => $"build {build.BuildID} @ {build.Platform}, {build.Branch} branch");
        Log.Sink = new EngineLogSink();
        EngineLog.Hook += OnLogMessage;
    }

    private void ReleaseLog() => EngineLog.Hook -= OnLogMessage;

    private void OnLogMessage(LogEntry entry) => s_log?.Add(entry, MainThread.IsCurrent ? App.Clock.RealTime : null);
}

using System.Text;

namespace Zendria.Client.Ui;

/// <summary>
/// Keeps the last lines of the log in memory and all of them in a file of this run, beside those of the runs before it.
/// Lines come from any thread; they reach the file in the order of the ring.
/// </summary>
public sealed class LogCapture(string folder, TimeProvider clock, Func<string> describeBuild)
{
    public const int LOG_MAX = 100;

    private const string FilePrefix = "ZD_LOG_", DumpPrefix = "WATCHDOG_DUMP_";

    /// <summary>An evening of play writes some megabytes.</summary>
    private const int RunsKept = 20;

    /// <summary>Much of what is logged comes from servers. None of them may fill the disk.</summary>
    private const int LargestFile = 50_000_000;

    private static readonly string[] s_logTypes = ["E", "A", "W", "L", "X"];

    private readonly string[] _logBuffer = new string[LOG_MAX];
    private readonly Lock _lock = new();

    /// <summary>Stack traces in the file. An error that comes again and again would fill the disk with its own.</summary>
    private readonly HashSet<string> _knownStacks = [];

    private int _logPos;
    private int _logCount;
    private float _lastLogTime;
    private string? _logFilename;
    private int _written;
    private bool _dontLogToFile;

    /// <inheritdoc cref="UIManager.GetLogFromFile"/>
    public static string ReadRun(string folder, int indexFromLast, int maxChars)
    {
        try
        {
            var path = FindRuns(folder, FilePrefix).ElementAtOrDefault(indexFromLast);
            // Before it is cut: half a path couldn't be told any more.
            var text = path is null ? "" : LogTail.HideHome(File.ReadAllText(path));
            return text[Math.Max(0, text.Length - maxChars)..];
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(problem);
            return "";
        }
    }

    /// <param name="time">Seconds since the start; none from other threads than the main one, which can't know.</param>
    public void Add(LogEntry entry, float? time)
    {
        lock (_lock)
        {
            _lastLogTime = time ?? _lastLogTime;
            var line = Format(entry);
            _logBuffer[_logPos] = entry.Kind == LogKind.Error ? $"{line}\n{entry.StackTrace}" : line;
            Write(line, entry);
            _logPos = (_logPos + 1) % LOG_MAX;
            _logCount = Math.Min(_logCount + 1, LOG_MAX);
        }
    }

    /// <summary>The lines held, oldest first.</summary>
    public List<string> GetMessages()
    {
        lock (_lock)
        {
            var oldest = _logCount < LOG_MAX ? 0 : _logPos;
            return [.. Enumerable.Range(0, _logCount).Select(i => _logBuffer[(oldest + i) % LOG_MAX])];
        }
    }

    /// <returns>The latest first: the names hold the time of the start.</returns>
    private static IEnumerable<string> FindRuns(string folder, string prefix) =>
        Directory.GetFiles(folder, prefix + "*").OrderDescending(StringComparer.OrdinalIgnoreCase);

    private static void ForgetOldRuns(string folder)
    {
        try
        {
            foreach (var path in FindRuns(folder, FilePrefix).Skip(RunsKept - 1).Concat(FindRuns(folder, DumpPrefix).Skip(RunsKept - 1))) File.Delete(path);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            // The next run tries again; this one's log matters more.
        }
    }

    private string Format(LogEntry entry)
    {
        var time = TimeSpan.FromMilliseconds(Math.Round(_lastLogTime * 1000.0));
        return $"[{(int)time.TotalMinutes:D3}:{time.Seconds:D2}.{time.Milliseconds:D3}|{s_logTypes[(int)entry.Kind]}] {entry.Text}";
    }

    private void Write(string line, LogEntry entry)
    {
        if (_dontLogToFile) return;
        var text = new StringBuilder();
        try
        {
            _logFilename ??= Begin(text);
            text.Append(line).Append('\n');
            if (entry.Kind is LogKind.Error or LogKind.Exception && _knownStacks.Add(entry.StackTrace)) text.Append(entry.StackTrace).Append('\n');
            _written += Encoding.UTF8.GetByteCount(text.ToString());
            _dontLogToFile = _written > LargestFile;
            if (_dontLogToFile) text.Append("=== This log is full ===\n");
            File.AppendAllText(_logFilename, text.ToString());
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or NotSupportedException)
        {
            // A log about the log would come back here.
            _dontLogToFile = true;
        }
    }

    private string Begin(StringBuilder text)
    {
        var now = clock.GetLocalNow();
        Directory.CreateDirectory(folder);
        ForgetOldRuns(folder);
        Watchdog.DumpPath = Path.Combine(folder, $"{DumpPrefix}{now:yy_MM_dd_HH_mm_ss}.log");
        text.Append($"=== Zendria, {describeBuild()}, timestamp : {now:d} {now:T} === \n");
        return Path.Combine(folder, $"{FilePrefix}{now:yy_MM_dd_HH_mm_ss}.log");
    }
}

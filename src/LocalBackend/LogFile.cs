namespace Zendria.LocalBackend;

/// <summary>Writes every line at once: the program may be killed at any moment. What can't be written is left out.</summary>
internal sealed class LogFile : ILogSink, IDisposable
{
    private const long LongestBytes = 1 << 20;

    private readonly Lock _gate = new();
    private readonly StreamWriter _writer;
    private readonly TimeProvider _clock;

    public LogFile(string path, TimeProvider clock)
    {
        _clock = clock;
        Try(() =>
        {
            if (File.Exists(path) && new FileInfo(path).Length > LongestBytes) File.Move(path, path + ".old", overwrite: true);
        });
        // Without a buffer, or a line that finds the disk full would come back later.
        _writer = new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0)) { AutoFlush = true };
    }

    public void Info(string message) => Write("", message);

    public void Warning(string message) => Write("Warning: ", message);

    public void Error(string message) => Write("Error: ", message);

    public void Dispose() => _writer.Dispose();

    private void Write(string kind, string message)
    {
        lock (_gate) Try(() => _writer.WriteLine($"{_clock.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff} {kind}{message}"));
    }

    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A full disk is no reason to refuse what could be done.
        }
    }
}

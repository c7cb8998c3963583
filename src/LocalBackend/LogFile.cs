namespace Zendria.LocalBackend;

/// <summary>Writes every line at once: the program may be killed at any moment.</summary>
internal sealed class LogFile : ILogSink, IDisposable
{
    private const long LongestBytes = 1 << 20;

    private readonly StreamWriter _writer;
    private readonly TimeProvider _clock;

    public LogFile(string path, TimeProvider clock)
    {
        _clock = clock;
        if (File.Exists(path) && new FileInfo(path).Length > LongestBytes) File.Move(path, path + ".old", overwrite: true);
        _writer = new StreamWriter(path, append: true) { AutoFlush = true };
    }

    public void Info(string message) => Write("", message);

    public void Warning(string message) => Write("Warning: ", message);

    public void Error(string message) => Write("Error: ", message);

    public void Dispose() => _writer.Dispose();

    private void Write(string kind, string message)
    {
        lock (_writer) _writer.WriteLine($"{_clock.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff} {kind}{message}");
    }
}

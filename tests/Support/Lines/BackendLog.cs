namespace Zendria.Support.Lines;

/// <summary>What the backend complains about belongs to the evening's log.</summary>
internal sealed class BackendLog : ILogSink, IDisposable
{
    private readonly EveningLog _log;
    private readonly ILogSink _last = Core.Foundation.Machine.Log.Sink;

    public BackendLog(EveningLog log) => (_log, Core.Foundation.Machine.Log.Sink) = (log, this);

    // How long each request has taken, by the real clock.
    public void Info(string message)
    {
    }

    public void Warning(string message) => _log.Add("", "warning", message);

    public void Error(string message) => _log.Add("", "exception", message);

    public void Dispose() => Core.Foundation.Machine.Log.Sink = _last;
}

using Zendria.Engine;

namespace Zendria.Support;

/// <summary>What the engine logs while this lives.</summary>
public sealed class LogLines : IDisposable
{
    public LogLines() => EngineLog.Hook += Add;

    public List<string> Lines { get; } = [];

    public void Dispose() => EngineLog.Hook -= Add;

    private void Add(LogEntry entry) => Lines.Add(entry.Text);
}

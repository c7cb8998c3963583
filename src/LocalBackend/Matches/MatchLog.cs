using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>Remembers the last lines of a match. They are worth reading only when something goes wrong.</summary>
internal sealed class MatchLog : Logger
{
    private const int Most = 30;

    private readonly Queue<string> _lines = [];

    public void log(string message)
    {
        if (_lines.Count == Most) _lines.Dequeue();
        _lines.Enqueue(message);
    }

    public override string ToString() => string.Join('\n', _lines);
}

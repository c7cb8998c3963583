namespace Zendria.Core.Foundation.Machine;

/// <summary>Where the rules and the simulation report; the game puts its own log here.</summary>
public interface ILogSink
{
    void Info(string message);

    void Notice(string message) => Info(message);

    void Warning(string message);

    void Error(string message);
}

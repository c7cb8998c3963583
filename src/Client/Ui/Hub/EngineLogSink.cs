namespace Zendria.Client.Ui;

/// <summary>Sends what the rules and the simulation report to the engine's log.</summary>
internal sealed class EngineLogSink : ILogSink
{
    public void Info(string message) => EngineLog.Info(message);

    public void Warning(string message) => EngineLog.Warning(message);

    public void Error(string message) => EngineLog.Error(message);
}

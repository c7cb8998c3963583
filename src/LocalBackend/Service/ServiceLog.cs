namespace Zendria.LocalBackend.Service;

/// <summary>What the backend notes about every request is too much for a service: it counts as detail.</summary>
internal sealed partial class ServiceLog(ILogger logger) : ILogSink
{
    [LoggerMessage(LogLevel.Debug, "{message}")]
    public partial void Info(string message);

    [LoggerMessage(LogLevel.Warning, "{message}")]
    public partial void Warning(string message);

    [LoggerMessage(LogLevel.Error, "{message}")]
    public partial void Error(string message);
}

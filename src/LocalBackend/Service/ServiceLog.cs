namespace Zendria.LocalBackend.Service;

/// <summary>The host reads what he has to know. What is noted about every request, and warnings about a match or a team, count as detail.</summary>
internal sealed partial class ServiceLog(ILogger logger) : ILogSink
{
    [LoggerMessage(LogLevel.Debug, "{message}")]
    public partial void Info(string message);

    [LoggerMessage(LogLevel.Information, "{message}")]
    public partial void Notice(string message);

    [LoggerMessage(LogLevel.Debug, "{message}")]
    public partial void Warning(string message);

    [LoggerMessage(LogLevel.Error, "{message}")]
    public partial void Error(string message);
}

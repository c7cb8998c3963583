namespace Zendria.LocalBackend.Service;

/// <summary>The host reads what he has to know. What is noted about every request, and warnings about a match or a team, count as detail.</summary>
internal sealed partial class ServiceLog(ILogger logger) : ILogSink
{
    public void Info(string message) => Write(LogLevel.Debug, message);

    public void Notice(string message) => Write(LogLevel.Information, message);

    public void Warning(string message) => Write(LogLevel.Debug, message);

    public void Error(string message) => Write(LogLevel.Error, message);

    // Without a number for the kind of event, each line would have one that is made of this method's name.
    [LoggerMessage(EventId = 0, Message = "{message}")]
    private partial void Write(LogLevel level, string message);
}

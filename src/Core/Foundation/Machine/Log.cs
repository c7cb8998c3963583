namespace Zendria.Core.Foundation.Machine;

public static class Log
{
    public static ILogSink Sink { get; set; } = new ConsoleLogSink();

    public static void Info(string message) => Sink.Info(message);

    /// <summary>For whoever runs the program, and doesn't read every detail.</summary>
    public static void Notice(string message) => Sink.Notice(message);

    public static void Warning(string message) => Sink.Warning(message);

    public static void Error(string message) => Sink.Error(message);
}

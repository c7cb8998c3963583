/*
 * Writes information to standard output, and warnings and errors, each with a prefix, to standard
 * error.
 */
namespace Zendria.Core.Foundation.Machine;

public sealed class ConsoleLogSink : ILogSink
{
    public void Info(string message) => Console.Out.WriteLine(message);

    public void Warning(string message) => Console.Error.WriteLine("Warning: " + message);

    public void Error(string message) => Console.Error.WriteLine("Error: " + message);
}

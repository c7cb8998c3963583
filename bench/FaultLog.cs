using System.Runtime.CompilerServices;

namespace Zendria.Bench;

/// <summary>Keeps from the results which files the game has loaded, but not what is wrong with them.</summary>
internal sealed class FaultLog : ILogSink
{
    // Benchmarks run in processes of their own, which don't begin in Program.cs.
    [ModuleInitializer]
    internal static void Begin() => Log.Sink = new FaultLog();

    public void Info(string message) { }

    public void Warning(string message) => Console.Error.WriteLine(message);

    public void Error(string message) => Console.Error.WriteLine(message);
}

namespace Zendria.Bench;

/// <summary>Keeps what every party of a match tells the log from the console.</summary>
internal sealed class SilentLog : IDisposable
{
    private readonly TextWriter _errors = Console.Error;

    public SilentLog()
    {
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
    }

    /// <summary>For the results.</summary>
    public TextWriter Output { get; } = Console.Out;

    public void Dispose()
    {
        Console.SetOut(Output);
        Console.SetError(_errors);
    }
}

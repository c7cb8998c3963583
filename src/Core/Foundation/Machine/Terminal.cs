using System.Runtime.InteropServices;

namespace Zendria.Core.Foundation.Machine;

/// <summary>The terminal that a program was started from. It may be closed while the program runs.</summary>
public static class Terminal
{
    // Who lets go of it takes the signal no more.
    private static PosixSignalRegistration? s_hangUp;

    /// <summary>From now on the program goes on without its terminal, and without room for its output.</summary>
    public static void Outlive()
    {
        Console.SetOut(new ForgivingWriter(Console.Out));
        Console.SetError(new ForgivingWriter(Console.Error));
        if (!OperatingSystem.IsWindows()) s_hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true);
    }
}

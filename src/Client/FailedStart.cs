using System.Runtime.InteropServices;

namespace Zendria.Client;

/// <summary>Says why there is nothing to see. It needs no other file of the game: any of them may be the missing one.</summary>
internal static class FailedStart
{
    private const uint ErrorSign = 0x10;

    public static void End(Exception failure)
    {
        Console.Error.WriteLine(failure);
        var reason = failure.GetBaseException().Message.Split('\n')[0].Trim();
        Tell($"Zendria can't start. A part of it may be missing or damaged:\n\n{reason}\n\nPlease unpack the whole game again. If that doesn't help, see whether a virus scanner has taken something away.");
        Environment.Exit(1);
    }

    public static void Tell(string problem)
    {
        Console.Error.WriteLine(problem);
        // Who started the game by a double click sees no console.
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, problem, "Zendria", ErrorSign);
    }

    [DllImport("user32", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}

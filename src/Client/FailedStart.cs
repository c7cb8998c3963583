using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zendria.Client;

/// <summary>Says why there is nothing to see. It needs no other file of the game: any of them may be the missing one.</summary>
internal static class FailedStart
{
    private const uint ErrorSign = 0x10;

    // Whichever way this desktop has. The last one breaks no lines, and must be told of Polish letters.
    private const string Dialog = """
        has() { command -v "$1" >/dev/null; }
        has zenity && exec zenity --error --no-markup --title Zendria --text "$1"
        has kdialog && exec kdialog --title Zendria --error "$1"
        has xmessage && echo "$1" | fold -sw 72 | xmessage -xrm '*international: true' -center -title Zendria -file -
        """;

    public static void End(Exception failure)
    {
        Console.Error.WriteLine(failure);
        Tell(Explain(failure.GetBaseException().Message));
        Environment.Exit(1);
    }

    public static void TellNoWindow(string? reason) => Tell($"""
        No window can be opened: there is no screen, or its driver lacks OpenGL 3.3. A newer driver for the graphics card may help. Over a remote desktop the game can't be played.

        Nie można otworzyć okna: nie ma ekranu albo jego sterownik nie obsługuje OpenGL 3.3. Może pomóc nowszy sterownik karty graficznej. Przez pulpit zdalny nie da się grać.

        {reason}
        """);

    /// <param name="problem">In both languages: the texts that follow the player's may be what is missing.</param>
    public static void Tell(string problem)
    {
        Console.Error.WriteLine(problem);
        // Who started the game by a double click sees no console.
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, problem, "Zendria", ErrorSign);
        else if (Console.IsErrorRedirected) Process.Start("/bin/sh", ["-c", Dialog, "sh", problem]).Dispose();
    }

    // The libraries say which C library they need, and that it isn't there. Hints of the runtime for engineers are left out.
    private static string Explain(string failure) => failure.Contains("version `GLIBC", StringComparison.Ordinal)
        ? """
            Zendria can't start: this Linux is too old for it. It runs on Debian 12, Ubuntu 22.04, Fedora 36 and newer ones.

            Zendria nie może się uruchomić: ten Linux jest dla niej za stary. Działa w Debianie 12, Ubuntu 22.04, Fedorze 36 i nowszych.
            """
        : $"""
            Zendria can't start: a part of it may be missing or damaged. Please unpack the whole game again. If that doesn't help, see whether a virus scanner has taken something away.

            Zendria nie może się uruchomić: prawdopodobnie brakuje któregoś pliku gry albo jest on uszkodzony. Rozpakuj całą grę jeszcze raz. Jeśli to nie pomoże, sprawdź, czy antywirus czegoś nie usunął.

            {failure.Split(["\n", " In order to help"], StringSplitOptions.None)[0].Trim()}
            """;

    [DllImport("user32", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}

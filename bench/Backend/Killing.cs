using System.Diagnostics;
using Zendria.Client.Backend;

namespace Zendria.Bench.Backend;

internal static class Killing
{
    /// <summary>As <c>kill -9</c>.</summary>
    /// <returns>False when this game's object hasn't started the backend that runs.</returns>
    public static bool Kill(this LocalBackendProcess backend)
    {
        if (backend.ProcessId is not { } id) return false;
        using var process = Process.GetProcessById(id);
        process.Kill();
        process.WaitForExit();
        return true;
    }

    /// <summary>The backend that works in a folder, whoever has started it.</summary>
    public static Process? FindBackend(string folder) =>
        Array.Find(Process.GetProcessesByName("Zendria.LocalBackend"), process => Arguments(process).Contains(folder));

    /// <summary>It does nothing for a while, and then goes on as if no time had passed.</summary>
    public static async Task Freeze(this Process process, double seconds)
    {
        // Whoever awaits this may let go of the process meanwhile.
        var id = process.Id;
        Signal("STOP");
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        Signal("CONT");

        void Signal(string name) => Process.Start("kill", [$"-{name}", $"{id}"]).Dispose();
    }

    private static string[] Arguments(Process process)
    {
        try
        {
            return File.ReadAllText($"/proc/{process.Id}/cmdline").Split('\0');
        }
        catch (IOException)
        {
            // It has just ended.
            return [];
        }
    }
}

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
}

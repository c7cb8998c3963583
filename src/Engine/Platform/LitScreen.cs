using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Zendria.Engine.Platform;

/// <summary>Asks the desktop not to dim the screen while nobody touches keys or mouse. One that doesn't listen dims it.</summary>
internal static partial class LitScreen
{
    private const uint Lasting = 0x80000000, NeedsDisplay = 2;

    // The wish holds as long as this is open.
    private static Socket? s_bus;

    public static void Keep(bool isLit)
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(isLit ? Lasting | NeedsDisplay : Lasting);
        s_bus?.Dispose();
        s_bus = isLit && OperatingSystem.IsLinux() ? AskDesktop() : null;
    }

    private static Socket? AskDesktop()
    {
        try
        {
            return DesktopBus.Call("org.freedesktop.ScreenSaver", "Inhibit", "Zendria", "A match is played");
        }
        catch (SocketException failure)
        {
            EngineLog.Info($"The screen may dim: {failure.Message}");
            return null;
        }
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint flags);
}

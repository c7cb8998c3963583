using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>The part of the window's screen that is free for windows, in pixels from the upper left corner of all screens.</summary>
internal readonly partial record struct WorkArea(int Left, int Top, int Width, int Height)
{
    private const uint Nearest = 2;

    /// <summary>Whether all of the window is inside.</summary>
    public bool HasWindow
    {
        get
        {
            var corner = Raylib.GetWindowPosition();
            return corner.X >= Left && corner.Y >= Top
                && corner.X + Raylib.GetScreenWidth() <= Left + Width && corner.Y + Raylib.GetScreenHeight() <= Top + Height;
        }
    }

    public static WorkArea Find() => OperatingSystem.IsWindows() && AskWindows() is { } area ? area : WholeScreen();

    public static WorkArea WholeScreen() => WholeScreen(Raylib.GetCurrentMonitor());

    /// <summary>Another number when any screen changes, but not when the window goes from one to the next.</summary>
    public static int HashScreens()
    {
        var hash = new HashCode();
        for (var i = 0; i < Raylib.GetMonitorCount(); i++) hash.Add(WholeScreen(i));
        return hash.ToHashCode();
    }

    private static WorkArea WholeScreen(int screen)
    {
        var corner = Raylib.GetMonitorPosition(screen);
        return new((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
    }

    // Without the taskbar, wherever it is.
    private static unsafe WorkArea? AskWindows()
    {
        var info = new MonitorInfo { Size = sizeof(MonitorInfo) };
        return GetMonitorInfoW(MonitorFromWindow((nint)Raylib.GetWindowHandle(), Nearest), ref info) == 0
            ? null
            : new(info.Left, info.Top, info.Right - info.Left, info.Bottom - info.Top);
    }

    [LibraryImport("user32")]
    private static partial nint MonitorFromWindow(nint window, uint fallback);

    [LibraryImport("user32")]
    private static partial int GetMonitorInfoW(nint monitor, ref MonitorInfo info);

    [StructLayout(LayoutKind.Sequential)]
    private struct MonitorInfo
    {
        public int Size;
        public int ScreenLeft, ScreenTop, ScreenRight, ScreenBottom;
        public int Left, Top, Right, Bottom;
        public uint Flags;
    }
}

using System.Runtime.InteropServices;

namespace Zendria.Bench.Pictures;

/// <summary>What somebody in front of an X screen works with.</summary>
internal static partial class Attention
{
    private const string X11 = "libX11.so.6";

    /// <summary>The keyboard belongs to no window any more, and the mouse lies in the corner.</summary>
    public static void Leave()
    {
        var display = XOpenDisplay(0);
        _ = XWarpPointer(display, 0, XDefaultRootWindow(display), 0, 0, 0, 0, 0, 0);
        _ = XSetInputFocus(display, 0, 0, 0);
        _ = XCloseDisplay(display);
    }

    [LibraryImport(X11)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X11)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(X11)]
    private static partial int XWarpPointer(nint display, nuint from, nuint to, int fromX, int fromY, uint width, uint height, int x, int y);

    [LibraryImport(X11)]
    private static partial int XSetInputFocus(nint display, nuint window, int fallback, nuint time);

    [LibraryImport(X11)]
    private static partial int XCloseDisplay(nint display);
}

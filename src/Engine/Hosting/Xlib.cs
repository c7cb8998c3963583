/*
 * Declares the libX11 calls that XClicks and XFullScreen share. XOpenDisplay gives the connection
 * that the other calls work on, or 0 if there is none, and XCloseDisplay ends it. XClicks keeps
 * its connection until disposed, XFullScreen opens one for each message.
 */
using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>What is asked of an X screen beside the window library, each time on a connection of its own.</summary>
internal static unsafe partial class Xlib
{
    public const string Library = "libX11.so.6";

    [LibraryImport(Library)]
    public static partial nint XOpenDisplay(nint name);

    [LibraryImport(Library)]
    public static partial void XCloseDisplay(nint display);

    [LibraryImport(Library)]
    public static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);

    [LibraryImport(Library)]
    public static partial void XFlush(nint display);

    /// <summary>
    /// Waits until the server has dealt with all requests, where XFlush only sends them. Errors of
    /// calls without an answer thus arrive while the caller's error handler is still set.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void XSync(nint display, int discard);

    [LibraryImport(Library)]
    public static partial int XQueryPointer(
        nint display, nuint window, out nuint root, out nuint child, out int rootX, out int rootY, out int x, out int y, out uint buttons);

    [LibraryImport(Library)]
    public static partial void XSelectInput(nint display, nuint window, nint events);

    [LibraryImport(Library)]
    public static partial int XPending(nint display);

    /// <summary>
    /// Blocks while no event is there, so XPending is asked first.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void XNextEvent(nint display, void* next);

    [LibraryImport(Library)]
    public static partial int XGetPointerMapping(nint display, byte* meanings, int length);

    /// <summary>
    /// Holds for the whole process, not for one connection: callers keep the handler it returns and
    /// put it back.
    /// </summary>
    [LibraryImport(Library)]
    public static partial delegate* unmanaged[Cdecl]<nint, nint, int> XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport(Library)]
    public static partial void XGetInputFocus(nint display, out nuint window, out int onClose);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nuint XInternAtom(nint display, string name, int onlyKnown);

    [LibraryImport(Library)]
    public static partial void XSendEvent(nint display, nuint window, int isPassedOn, nint listeners, void* message);
}

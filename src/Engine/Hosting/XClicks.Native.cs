/*
 * Declares the calls by which XClicks selects raw presses, reads their data and learns how a
 * mouse's buttons are exchanged.
 */
using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

internal sealed unsafe partial class XClicks
{
    private const string Xi = "libXi.so.6";

    /// <summary>
    /// Fills in the cookie's Data. Unless it returns 0, XFreeEventData has to follow once the data
    /// is read.
    /// </summary>
    [LibraryImport(Xlib.Library)]
    private static partial int XGetEventData(nint display, Cookie* cookie);

    [LibraryImport(Xlib.Library)]
    private static partial void XFreeEventData(nint display, Cookie* cookie);

    // Of the device it reads only the number, which comes first.
    [LibraryImport(Xi)]
    private static partial int XGetDeviceButtonMapping(nint display, nuint* device, byte* meanings, int length);

    [LibraryImport(Xi)]
    private static partial void XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Xi)]
    private static partial void XISelectEvents(nint display, nuint window, EventMask* masks, int count);
}

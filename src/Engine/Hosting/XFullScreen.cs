using System.Runtime.InteropServices;
using static Zendria.Engine.Hosting.Xlib;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Tells an X desktop that the window fills the screen, or no longer does. Some see that by its size, but then keep it so for good;
/// others would leave their panels before it.
/// </summary>
internal static unsafe class XFullScreen
{
    private const int ClientMessage = 33, Longs = 32, ToWindowManager = 3 << 19;

    /// <summary>To be called while the window has the focus: that is how it is found.</summary>
    public static void Tell(bool isFull)
    {
        var display = OperatingSystem.IsLinux() ? XOpenDisplay(0) : 0;
        if (display == 0) return;
        XGetInputFocus(display, out var window, out _);
        var wish = new StateWish
        {
            Kind = ClientMessage,
            Window = window,
            Subject = XInternAtom(display, "_NET_WM_STATE", 0),
            Format = Longs,
            IsOn = isFull ? 1 : 0,
            State = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0),
            IsFromProgram = 1,
        };
        XSendEvent(display, XDefaultRootWindow(display), 0, ToWindowManager, &wish);
        // What the window asks for next has to come after this.
        XSync(display, 0);
        XCloseDisplay(display);
    }

    // As large as the largest event there is.
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct StateWish
    {
        public int Kind;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Subject;
        public int Format;
        public nint IsOn;
        public nuint State;
        public nuint SecondState;
        public nint IsFromProgram;
    }
}

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using static Zendria.Engine.Hosting.Xlib;

namespace Zendria.Engine.Hosting;

/// <summary>Hears of the presses on an X screen.</summary>
internal sealed unsafe partial class XClicks : QuickClicks
{
    private const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1;
    private const int MotionNotify = 6, PointerMotion = 1 << 6;

    private nint _display;
    private int _extension;

    // The game's own, once the pointer has been there.
    private nuint _window;

    // Raw presses have no place: it is that of the last movement, or where the pointer was at the last look.
    private Vector2 _pointer;

    public XClicks()
    {
        try
        {
            Listen();
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            EngineLog.Warning($"Very quick clicks may be missed: {failure.Message}");
        }
    }

    public override void Dispose()
    {
        if (_display != 0) XCloseDisplay(_display);
        _display = 0;
        base.Dispose();
    }

    protected override void Count(List<QuickPress> presses)
    {
        if (_display == 0) return;
        if (_window == 0 && Raylib.IsCursorOnScreen()) FollowPointer();
        var hasMoved = false;
        // The largest event there is has 24 longs.
        var next = stackalloc long[24];
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, next);
            if (*(int*)next == GenericEvent) Count((Cookie*)next, presses);
            else if (*(int*)next == MotionNotify) (_pointer, hasMoved) = (((Motion*)next)->Place, true);
        }
        if (hasMoved) return;
        // It has rested, or dragged something: of that only the window hears.
        _pointer = Raylib.GetMousePosition();
        for (var i = 0; i < presses.Count; i++) presses[i] = presses[i] with { Place = _pointer };
    }

    private void Listen()
    {
        _display = XOpenDisplay(0);
        if (_display == 0) return;
        if (XQueryExtension(_display, "XInputExtension", out _extension, out _, out _) == 0)
        {
            Dispose();
            return;
        }
        var (major, minor) = (2, 0);
        XIQueryVersion(_display, ref major, ref minor);
        var bits = stackalloc byte[4];
        bits[RawButtonPress / 8] = 1 << (RawButtonPress % 8);
        var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
        XISelectEvents(_display, XDefaultRootWindow(_display), &mask, 1);
        XFlush(_display);
    }

    private void FollowPointer()
    {
        // What lies under the pointer now may be another program's, and gone in a moment.
        var handler = XSetErrorHandler(&Ignore);
        for (var next = XDefaultRootWindow(_display); next != 0;)
        {
            _window = next;
            XQueryPointer(_display, _window, out _, out next, out _, out _, out _, out _, out _);
        }
        XSelectInput(_display, _window, PointerMotion);
        XSync(_display, 0);
        XSetErrorHandler(handler);
    }

    private void Count(Cookie* cookie, List<QuickPress> presses)
    {
        if (cookie->Extension != _extension || XGetEventData(_display, cookie) == 0) return;
        // X counts left, middle, right; the wheel follows: away from the user, towards him, to the left, to the right.
        var button = cookie->Kind == RawButtonPress ? MeaningOf(cookie->Data) : 0;
        if (button is >= 1 and <= 3) presses.Add(new QuickPress(button switch { 1 => 0, 2 => 2, _ => 1 }, _pointer));
        Turned += button switch { 4 => Vector2.UnitY, 5 => -Vector2.UnitY, 6 => Vector2.UnitX, 7 => -Vector2.UnitX, _ => Vector2.Zero };
        XFreeEventData(_display, cookie);
    }

    // Somebody left-handed has exchanged his buttons, for one mouse or for all of them. Raw events know of neither.
    private int MeaningOf(RawEvent* press)
    {
        var meanings = stackalloc byte[byte.MaxValue];
        nuint mouse = (uint)press->Source;
        // Whoever has pulled out the mouse since then would end the game with it.
        var handler = XSetErrorHandler(&Ignore);
        var button = Rename(press->Button, XGetDeviceButtonMapping(_display, &mouse, meanings, byte.MaxValue));
        XSetErrorHandler(handler);
        return Rename(button, XGetPointerMapping(_display, meanings, byte.MaxValue));

        int Rename(int name, int count) => name >= 1 && name <= count ? meanings[name - 1] : name;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [StructLayout(LayoutKind.Explicit)]
    private struct Motion
    {
        // After the windows and the time.
        [FieldOffset(64)]
        private readonly int _x;
        [FieldOffset(68)]
        private readonly int _y;

        public readonly Vector2 Place => new(_x, _y);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Cookie
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Number;
        public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }
}

using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Counts the presses of the mouse's buttons on an X screen. The window library only tells which buttons are down,
/// so it misses a touchpad's tap that is over before it looks. Elsewhere nothing is counted.
/// </summary>
internal sealed unsafe partial class QuickClicks : IDisposable
{
    private const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1;

    private readonly int[] _presses = new int[3];
    private nint _display;
    private int _extension;

    public QuickClicks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            Listen();
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            EngineLog.Warning($"Very quick clicks may be missed: {failure.Message}");
        }
    }

    /// <summary>Presses since the last call of the left, right and middle button, whatever lies under the pointer.</summary>
    public ReadOnlySpan<int> Take()
    {
        Array.Clear(_presses);
        if (_display == 0) return _presses;
        // The largest event there is has 24 longs.
        var next = stackalloc long[24];
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, next);
            if (*(int*)next == GenericEvent) Count((Cookie*)next);
        }
        return _presses;
    }

    public void Dispose()
    {
        if (_display != 0) XCloseDisplay(_display);
        _display = 0;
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

    private void Count(Cookie* cookie)
    {
        if (cookie->Extension != _extension || XGetEventData(_display, cookie) == 0) return;
        // X counts left, middle, right; the wheel follows.
        var button = cookie->Kind == RawButtonPress ? cookie->Data->Button : 0;
        if (button is >= 1 and <= 3) _presses[button switch { 1 => 0, 2 => 2, _ => 1 }]++;
        XFreeEventData(_display, cookie);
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

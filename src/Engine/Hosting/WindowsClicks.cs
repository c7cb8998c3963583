/*
 * Catches mouse presses and wheel turns through a Windows hook on the thread that builds the
 * object. Windows calls OnMouse, which must be static, so it gathers into static fields; Count
 * hands these to the base class and empties them. Hook and Count share that thread, hence no lock.
 * Dispose takes the hook off.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zendria.Engine.Hosting;

/// <summary>Hears of the presses and turns that Windows hands to the thread that opened the window.</summary>
internal sealed unsafe partial class WindowsClicks : QuickClicks
{
    private const int MouseHook = 7, Taken = 0;
    private const nint LeftDown = 0x201, LeftAgain = 0x203, RightDown = 0x204, RightAgain = 0x206, MiddleDown = 0x207, MiddleAgain = 0x209;
    private const nint WheelTurned = 0x20a, WheelTilted = 0x20e;

    // What Windows counts for a notch.
    private const float Notch = 120;

    // The system calls on the window's thread, while the window library asks for news.
    private static readonly List<QuickPress> s_presses = [];
    private static Vector2 s_turned;

    /// <summary>
    /// Without a module the hook covers just the given thread, so this has to run on the one that
    /// takes the window's messages.
    /// </summary>
    private readonly nint _hook = SetWindowsHookExW(MouseHook, &OnMouse, 0, GetCurrentThreadId());

    public override void Dispose()
    {
        _ = UnhookWindowsHookEx(_hook);
        base.Dispose();
    }

    protected override void Count(List<QuickPress> presses)
    {
        presses.AddRange(s_presses);
        s_presses.Clear();
        Turned = s_turned;
        // Emptied after each reading, so that a turn is handed over once.
        s_turned = Vector2.Zero;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint OnMouse(int code, nint message, Details* details)
    {
        // Windows also calls for messages that were only peeked at, with another code; counting
        // those would double a press.
        if (code == Taken && IndexOf(message) is var button and >= 0) s_presses.Add(new QuickPress(button, PlaceOf(details)));
        if (code == Taken && message == WheelTurned) s_turned.Y += details->Turn / Notch;
        // Windows counts a tilt to the right as positive, here left is: 120 to the right gives -1.
        if (code == Taken && message == WheelTilted) s_turned.X -= details->Turn / Notch;
        return CallNextHookEx(0, code, message, details);
    }

    private static Vector2 PlaceOf(Details* details)
    {
        var place = details->Place;
        _ = ScreenToClient(details->Window, &place);
        return new Vector2(place.X, place.Y);
    }

    /// <summary>
    /// The second press of a double click comes as the Again message instead of Down, and would be
    /// lost without it.
    /// </summary>
    private static int IndexOf(nint message) => message switch
    {
        LeftDown or LeftAgain => 0,
        RightDown or RightAgain => 1,
        MiddleDown or MiddleAgain => 2,
        _ => -1,
    };

    [LibraryImport("user32")]
    private static partial nint SetWindowsHookExW(int kind, delegate* unmanaged[Stdcall]<int, nint, Details*, nint> listener, nint module, uint thread);

    [LibraryImport("user32")]
    private static partial int UnhookWindowsHookEx(nint hook);

    [LibraryImport("user32")]
    private static partial nint CallNextHookEx(nint hook, int code, nint message, Details* details);

    [LibraryImport("user32")]
    private static partial int ScreenToClient(nint window, Point* place);

    [LibraryImport("kernel32")]
    private static partial uint GetCurrentThreadId();

    [StructLayout(LayoutKind.Sequential)]
    private struct Point
    {
        public int X;
        public int Y;
    }

    /// <summary>
    /// With handles of 8 bytes the last number starts at 32, so its upper half is at 34.
    /// </summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct Details
    {
        // On the screen.
        [FieldOffset(0)]
        public Point Place;

        [FieldOffset(8)]
        public nint Window;

        // In the upper half of the last number, after place, window, kind of hit and the sender's own number.
        [FieldOffset(34)]
        public short Turn;
    }
}

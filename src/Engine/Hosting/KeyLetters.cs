using System.Runtime.InteropServices;
using Zendria.Engine.Input;
using static Zendria.Engine.Hosting.Xlib;

namespace Zendria.Engine.Hosting;

/// <summary>Finds the letter that the user's own keyboard has on a key. The window library only tells the key's place.</summary>
internal static unsafe partial class KeyLetters
{
    // A US keyboard in the order in which keyboards number their keys, with gaps for those that have no letter anywhere.
    private const string Places = "QWERTYUIOP[]??ASDFGHJKL;'`?\\ZXCVBNM,./";
    private const int FirstNumber = 16;

    // X adds this to the number.
    private const int XOffset = 8;

    private const int ToVirtualKey = 1, UsualKeyboard = 0x100;

    /// <returns>The place itself where no Latin letter is.</returns>
    public static Key Find(Key place)
    {
        var index = Places.IndexOf((char)place, StringComparison.Ordinal);
        if (index < 0) return place;
        var number = FirstNumber + index;
        var letter = OperatingSystem.IsWindows() ? MapVirtualKeyW((uint)number, ToVirtualKey) : OperatingSystem.IsLinux() ? AskX(number) : 0;
        return letter is >= 'A' and <= 'Z' ? (Key)letter : place;
    }

    // Asked anew each time: the user may change to another keyboard at any moment.
    private static uint AskX(int number)
    {
        var display = XOpenDisplay(0);
        if (display == 0) return 0;
        // The first byte is the layout that is active of those that he has.
        var state = stackalloc byte[32];
        _ = XkbGetState(display, UsualKeyboard, state);
        var sign = XkbKeycodeToKeysym(display, (byte)(number + XOffset), state[0], 0);
        XCloseDisplay(display);
        return sign is >= 'a' and <= 'z' ? (uint)sign - 'a' + 'A' : 0;
    }

    [LibraryImport("user32")]
    private static partial uint MapVirtualKeyW(uint code, uint kind);

    [LibraryImport(Library)]
    private static partial int XkbGetState(nint display, uint keyboard, byte* state);

    [LibraryImport(Library)]
    private static partial nuint XkbKeycodeToKeysym(nint display, byte key, int layout, int level);
}

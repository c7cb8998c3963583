using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>How a window comes forward that is behind others or minimised.</summary>
internal sealed unsafe partial class Window
{
    private const string X11 = "libX11.so.6";

    /// <summary>On Windows only the program that the user has just started may say whose window comes forward.</summary>
    public static void LetOthersComeForward()
    {
        const uint anybody = uint.MaxValue;
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(anybody);
    }

    /// <summary>Shows the window before all others, for somebody who looks for it.</summary>
    public void ComeForward()
    {
        var properties = SDL_GetWindowProperties(_window);
        if (SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0) is not 0 and var display)
        {
            AskWindowManager(display, (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0));
            return;
        }
        // The library leaves it minimised if it fills the screen.
        if (OperatingSystem.IsWindows() && IsMinimized) _ = OpenIcon(SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0));
        SDL_RaiseWindow(_window);
    }

    // The library would tell the time of the last click into the game, and some desktops leave a window behind if another one was clicked since.
    private static void AskWindowManager(nint display, nint window)
    {
        const nint clientMessage = 33, bits = 32, byUser = 2, anyTime = 0;
        const nint toWindowManager = 1 << 19 | 1 << 20;
        var name = XInternAtom(display, "_NET_ACTIVE_WINDOW", 0);
        var message = stackalloc nint[] { clientMessage, 0, 0, 0, window, name, bits, byUser, anyTime, 0, 0, 0 };
        // It leaves with the library's next look for events.
        _ = XSendEvent(display, XDefaultRootWindow(display), 0, toWindowManager, message);
    }

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyKnown);

    [LibraryImport(X11)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X11)]
    private static partial int XSendEvent(nint display, nint window, int isPassedOn, nint listeners, nint* message);

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);

    [LibraryImport("user32")]
    private static partial int OpenIcon(nint window);
}

using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>How a window comes forward that is behind others or minimised.</summary>
internal sealed unsafe partial class Window
{
    /// <summary>On Windows only the program that the user has just started may say whose window comes forward.</summary>
    public static void LetOthersComeForward()
    {
        const uint anybody = uint.MaxValue;
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(anybody);
    }

    /// <summary>Shows the window before all others, for somebody who looks for it.</summary>
    public void ComeForward()
    {
        if (IsMinimized) Restore();
        SDL_RaiseWindow(_window);
        // Some desktops only raise a window that was clicked just now. None leaves one behind that wants to be above all.
        SDL_SetWindowAlwaysOnTop(_window, true);
        SDL_SetWindowAlwaysOnTop(_window, false);
    }

    /// <summary>Opens the minimised window as it was: the library alone forgets some of that.</summary>
    private void Restore()
    {
        if (OperatingSystem.IsWindows())
        {
            // The library leaves it minimised if it fills the screen.
            _ = OpenIcon(SDL_GetPointerProperty(SDL_GetWindowProperties(_window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0));
            return;
        }
        int left, top;
        SDL_GetWindowPosition(_window, &left, &top);
        SDL_RestoreWindow(_window);
        SDL_SyncWindow(_window);
        if (IsFullScreen) return;
        if (_kept.IsMaximized)
        {
            // KDE hasn't forgotten it, and only tells of it again after a change.
            SDL_RestoreWindow(_window);
            SDL_MaximizeWindow(_window);
        }
        else
        {
            // On KDE it comes back lower by its title bar.
            SDL_SetWindowPosition(_window, left, top);
        }
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);

    [LibraryImport("user32")]
    private static partial int OpenIcon(nint window);
}

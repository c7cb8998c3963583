using SDL;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>What the window library has to know before it begins. What the user's environment says comes first.</summary>
internal static class WindowHints
{
    /// <summary>How the library calls the way that draws into memory.</summary>
    public const string Unseen = "offscreen";

    public static void Set(WindowOptions options)
    {
        SDL_SetAppMetadata(options.Title, null, options.Title);
        // Through X where there is one: on Wayland alone some desktops give the window no title bar, and none tells that it is minimised.
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, options.IsUnseen || !WindowHost.HasScreen ? Unseen : "x11,wayland");
        // Or a quick click counts twice where a click raises the window: the library would hear of it from the mouse, and from all mice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // Or some desktops take the shadows off all windows as long as the game is open.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        // The first click into a window counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Letters are taken all the time, not only while a field is edited.
        SDL_SetHint(SDL_HINT_ENABLE_SCREEN_KEYBOARD, "0");
        // The screen may dim, but for matches.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // Whoever is told to end saves first: the runtime listens for that.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    }
}

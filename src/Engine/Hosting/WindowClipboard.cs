/*
 * Passes text to and from the system's clipboard through SDL, never returning null.
 */
using Zendria.Engine.Platform;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

internal sealed class WindowClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}

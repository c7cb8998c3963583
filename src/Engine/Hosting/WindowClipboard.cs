using Raylib_cs;
using Zendria.Engine.Platform;

namespace Zendria.Engine.Hosting;

internal sealed class WindowClipboard : IClipboard
{
    public string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}

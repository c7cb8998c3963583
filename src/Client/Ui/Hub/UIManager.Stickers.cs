using Zendria.Client.Stickers;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <summary>The table of emote stickers, for screens outside of a match.</summary>
    public static RuntimeStickers? runtimeStickers => instance?.Stickers;

    private RuntimeStickers Stickers => field ??= Object.AddComponent<RuntimeStickers>();
}

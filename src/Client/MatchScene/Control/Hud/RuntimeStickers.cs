/*
 * Holds the emote stickers in a list that starts empty, and finds them by their tag.
 */
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The table of emote stickers.</summary>
public sealed partial class RuntimeStickers : Component
{
    public IReadOnlyList<LoadedSticker> AllStickers { get; private set; } = [];

    /// <summary>
    /// Tags must match exactly, including case. Of several equal tags the first wins, and an
    /// unknown one gives null.
    /// </summary>
    public LoadedSticker? Get(string tag) => AllStickers.FirstOrDefault(sticker => sticker.Tag == tag);

    public sealed class LoadedSticker
    {
        public string Tag { get; init; } = "";

        public Sprite? AnimationSheet => null;

        public bool Countable { get; set; }

        /// <summary>-1 for unlimited.</summary>
        public int Count { get; set; } = -1;
    }
}

/*
 * Offers a fixed table of stickers together with their pictures, found by tag or listed in order.
 * The map is built from the table at its first use, whether through AllStickers, Get or CheckInit,
 * and kept from then on. OnFirstFrame asks for it early, so that loading needn't wait for the
 * first sticker.
 */
namespace Zendria.Client.Stickers;

/// <summary>The table of emote stickers.</summary>
public sealed partial class RuntimeStickers : Component
{
    /// <summary>
    /// Each tag must be unique, because it is the map's key and a second one would make the
    /// constructor throw. LoadedSticker also builds both picture paths from it.
    /// </summary>
    private readonly List<Sticker> _stickerData =
    [
        Still("Laugh", "emo-laugh"),
        Still("Cool", "emo-cool"),
        Still("Sad", "emo-sad"),
        Still("Angry", "emo-angry"),
        Still("Gasp!", "emo-gasp"),
        Still("Snore", "emo-snore"),
        Still("Tongue", "emo-tongue"),
        Still("Thumbs up!", "emo-thumbs-up"),
        Still("Thumbs down!", "emo-thumbs-down"),
        new("Torch", "baklja", 0, 16, 70, true, 4, 4),
        new("C'mon!", "cmon", 200, 13, 70, false, 4, 4),
        new("Good luck", "goodluck", 0, 70, 66, false, 4, 4),
        new("HaHaHa!", "hahaha", 0, 7, 70, true, 4, 4),
        new("Nooo!", "nooo", 0, 16, 70, true, 4, 4),
        new("Not bad", "notbad", 150, 14, 70, false, 4, 4),
        new("QOV", "qov", 0, 16, 70, true, 4, 4),
        new("WTF?!", "wtf", 0, 8, 70, true, 4, 4),
    ];

    private OrderedDictionary<string, LoadedSticker>? _stickerMap;

    /// <summary>In the table's order.</summary>
    public IReadOnlyList<LoadedSticker> AllStickers => Map.Values;

    private OrderedDictionary<string, LoadedSticker> Map => _stickerMap ??= LoadStickers();

    /// <returns>None for an unknown tag.</returns>
    public LoadedSticker? Get(string tag) => Map.GetValueOrDefault(tag);

    public void CheckInit() => _ = Map;

    protected override void OnFirstFrame() => CheckInit();

    private static Sticker Still(string name, string tag) => new(name, tag, 0, 1, 100, false, 1, 1);

    /// <summary>
    /// A sticker whose pictures are missing still gets its entry: LoadedSticker logs the error and
    /// leaves the sprite null.
    /// </summary>
    private OrderedDictionary<string, LoadedSticker> LoadStickers() =>
        new(_stickerData.Select(static sticker => KeyValuePair.Create(sticker.Tag, new LoadedSticker(sticker))));
}

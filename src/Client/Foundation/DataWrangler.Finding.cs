/*
 * Answers look-ups by path for all of the client through static methods. Pictures, models and
 * sounds go through the scene's Instance, whose getter may add the registry to the scene; texts go
 * straight to TextAssets.Source and need no scene. Without an instance the getter logs an error,
 * and then a check gives false, a Get gives null and a search gives an empty list.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.Foundation;

public sealed partial class DataWrangler
{
    public static bool HasTexture(string path) => Instance?.texturesList.Has(path) == true;

    public static bool HasSprite(string path) => Instance?.spritesList.Has(path) == true;

    public static bool HasModel(string path) => Instance?.modelsList.Has(path) == true;

    /// <summary>
    /// Looks the text up as GetData does, but without the warning, so a missing text can be probed
    /// quietly.
    /// </summary>
    public static bool HasData(string path) => GetData(path, false) is not null;

    public static Texture? GetTexture(string path, bool emitWarning = true) => Instance?.texturesList.Get(path, emitWarning);

    public static Sprite? GetSprite(string path, bool emitWarning = true) => Instance?.spritesList.Get(path, emitWarning);

    public static Model? GetModel(string path, bool emitWarning = true) => Instance?.modelsList.Get(path, emitWarning);

    public static AudioClip? GetSound(string path, bool emitWarning = true) => Instance?.soundsList.Get(path, emitWarning);

    /// <summary>Texts are listed by the source that the rules read them from, too.</summary>
    public static TextAsset? GetData(string path, bool emitWarning = true)
    {
        // This path doesn't touch Instance, so the warning for a missing text has to be written
        // here.
        var asset = TextAssets.Source.Find(path);
        if (asset is null && emitWarning) EngineLog.Warning($"[RW] TextAsset not found for '{path}'");

        return asset;
    }

    public static IReadOnlyList<string> SearchTextures(string basePath, string searchPattern) =>
        Instance?.texturesList.Search(basePath, searchPattern) ?? [];

    public static IReadOnlyList<string> SearchSprites(string basePath, string searchPattern) =>
        Instance?.spritesList.Search(basePath, searchPattern) ?? [];

    public static IReadOnlyList<string> SearchModels(string basePath, string searchPattern) =>
        Instance?.modelsList.Search(basePath, searchPattern) ?? [];

    /// <summary>The only search whose pattern also sees the extension.</summary>
    public static IReadOnlyList<string> SearchData(string basePath, string searchPattern) =>
        TextAssets.Source.Search(basePath, searchPattern);

    /// <summary>
    /// Each path found is looked up again with warnings on; one that yields no text is logged, and
    /// OfType drops its null, so the list can be shorter than the search.
    /// </summary>
    public static IReadOnlyList<TextAsset> GetAllData(string basePath, string searchPattern) =>
        [.. SearchData(basePath, searchPattern).Select(path => GetData(path)).OfType<TextAsset>()];
}

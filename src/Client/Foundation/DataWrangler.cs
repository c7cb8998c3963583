using Zendria.Core.Foundation;
using Zendria.Engine;
using Zendria.Engine.Audio;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.Foundation;

/// <summary>
/// Finds the shipped resources by path: "/" between folders, the exact letter case, no extension.
/// Every picture is both a texture and a sprite.
/// </summary>
public static class DataWrangler
{
    private static readonly Lazy<ShippedResources> s_shipped = new(() => new ShippedResources(AssetFolder.Find()));

    public static ResourceList<Texture> Textures => s_shipped.Value.Textures;

    public static ResourceList<Sprite> Sprites => s_shipped.Value.Sprites;

    public static ResourceList<Model> Models => s_shipped.Value.Models;

    public static ResourceList<AudioClip> Sounds => s_shipped.Value.Sounds;

    public static bool HasTexture(string path) => Textures.Has(path);

    public static bool HasSprite(string path) => Sprites.Has(path);

    public static bool HasModel(string path) => Models.Has(path);

    public static bool HasData(string path) => GetData(path, false) is not null;

    public static Texture? GetTexture(string path, bool emitWarning = true) => Textures.Get(path, emitWarning);

    public static Sprite? GetSprite(string path, bool emitWarning = true) => Sprites.Get(path, emitWarning);

    public static Model? GetModel(string path, bool emitWarning = true) => Models.Get(path, emitWarning);

    public static AudioClip? GetSound(string path, bool emitWarning = true) => Sounds.Get(path, emitWarning);

    public static TextAsset? GetData(string path, bool emitWarning = true)
    {
        var asset = TextAssets.Source.Find(path);
        if (asset is null && emitWarning)
        {
            EngineLog.Warning($"[RW] TextAsset not found for '{path}'");
        }

        return asset;
    }

    public static IReadOnlyList<string> SearchTextures(string basePath, string searchPattern) =>
        Textures.Search(basePath, searchPattern);

    public static IReadOnlyList<string> SearchSprites(string basePath, string searchPattern) =>
        Sprites.Search(basePath, searchPattern);

    public static IReadOnlyList<string> SearchModels(string basePath, string searchPattern) =>
        Models.Search(basePath, searchPattern);

    /// <summary>The only search whose pattern also sees the extension.</summary>
    public static IReadOnlyList<string> SearchData(string basePath, string searchPattern) =>
        TextAssets.Source.Search(basePath, searchPattern);

    public static IReadOnlyList<TextAsset> GetAllData(string basePath, string searchPattern) =>
        [.. SearchData(basePath, searchPattern).Select(path => GetData(path)).OfType<TextAsset>()];
}

using Zendria.Engine.Audio;

namespace Zendria.Client.Foundation;

/// <summary>
/// A scene's registry of the shipped resources, by path: "/" between folders, the exact letter case, no extension.
/// Every picture is both a texture and a sprite.
/// </summary>
public sealed partial class DataWrangler : Component
{
    // Listed and loaded once for the whole run, whatever scenes come and go.
    private static readonly Lazy<ShippedResources> s_shipped = new(static () => new ShippedResources(AssetFolder.Find()));

    private static DataWrangler? s_instance;

    /// <summary>The registry of the running scene. A scene that was built without one gets it at the first look-up.</summary>
    public static DataWrangler? Instance
    {
        get
        {
            s_instance = s_instance.OrNone() ?? (GameApp.IsRunning ? FindOrAdd(GameApp.Current.Scenes) : null);
            if (s_instance is null) EngineLog.Error("There's no DataWrangler instance!");

            return s_instance;
        }
    }

    public ResourceList<Texture> texturesList { get; } = s_shipped.Value.Textures;

    public ResourceList<Sprite> spritesList { get; } = s_shipped.Value.Sprites;

    public ResourceList<Model> modelsList { get; } = s_shipped.Value.Models;

    public ResourceList<AudioClip> soundsList { get; } = s_shipped.Value.Sounds;

    /// <summary>While the first window opens, the other processors have nothing to do.</summary>
    public static void LoadAhead() => Task.Run(static () => s_shipped.Value.Models.LoadAll());

    private static DataWrangler FindOrAdd(SceneManager scenes) =>
        scenes.Find<DataWrangler>() ?? scenes.Active.Add("Resources").AddComponent<DataWrangler>();
}

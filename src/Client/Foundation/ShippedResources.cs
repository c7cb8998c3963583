/*
 * Walks the asset folder once, in the constructor, and lists its pictures, models and sounds by
 * extension. Nothing is loaded there: the lists keep loaders, which run at the first Get or
 * LoadAll.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.Foundation;

/// <summary>Lists the pictures, models and sounds of the asset folder.</summary>
public sealed class ShippedResources
{
    public ShippedResources(string root)
    {
        // Sorted, so that searches give the same order on every machine.
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            // root/ui/ball.png is listed as "ui/ball". A ball.jpg beside it would get the same
            // path, and the second Add would throw.
            var path = Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/');
            switch (Path.GetExtension(file))
            {
                case ".png" or ".jpg":
                    Textures.Add(path, () => new FileTexture(file) { Name = path });
                    // Goes through Textures, so that the sprite uses the same texture object that
                    // the texture list hands out.
                    Sprites.Add(path, () => new Sprite(Textures.Get(path, true) ?? throw new FileNotFoundException(file)));
                    break;
                case ".glb":
                    Models.Add(path, () => Model.Load(file));
                    break;
                case ".ogg":
                    Sounds.Add(path, () => AudioClip.Load(file));
                    break;
            }
        }
    }

    public ResourceList<Texture> Textures { get; } = new("Texture2D");

    public ResourceList<Sprite> Sprites { get; } = new("Sprite");

    public ResourceList<Model> Models { get; } = new("Model");

    public ResourceList<AudioClip> Sounds { get; } = new("Sound");
}

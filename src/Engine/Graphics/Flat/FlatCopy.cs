namespace Zendria.Engine.Graphics.Flat;

/// <summary>The flat surface's copy of a texture.</summary>
internal sealed class FlatCopy : IDisposable
{
    private readonly int _version;

    private FlatCopy(SKImage image, int version)
    {
        Image = image;
        _version = version;
    }

    public SKImage Image { get; }

    /// <summary>The texture as it is now.</summary>
    public static SKImage Of(Texture texture)
    {
        if (texture.FlatCopy is FlatCopy known && known._version == texture.Version) return known.Image;
        texture.FlatCopy?.Dispose();
        var copy = new FlatCopy(texture is PaintedTexture painted ? painted.Snapshot() : Read(texture), texture.Version);
        texture.FlatCopy = copy;
        return copy.Image;
    }

    public void Dispose() => Image.Dispose();

    private static SKImage Read(Texture texture)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        texture.CopyPixels(pixels);
        using var plain = SKImage.FromPixelCopy(info, pixels);
        using var bitmap = new SKBitmap(FlatFormat.Of(info.Width, info.Height));
        using var target = bitmap.PeekPixels();
        plain.ReadPixels(target);
        return SKImage.FromBitmap(bitmap);
    }
}

/*
 * Keeps one image per texture, held both by the texture and in a shared list. Of renews it when
 * the texture's version has moved on or the copy was disposed, and DropUnused disposes those not
 * asked for in over three seconds.
 */
namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// The flat surface's copy of a texture. Most are only needed until a picture of them is painted, so that unused ones go soon.
/// </summary>
internal sealed class FlatCopy : IDisposable
{
    private const long UnusedMilliseconds = 3_000;

    private static readonly List<FlatCopy> s_all = [];

    private readonly SKImage _image;
    private readonly int _version;
    private long _lastUse;
    private bool _isDisposed;

    private FlatCopy(Texture texture)
    {
        _image = texture is PaintedTexture painted ? painted.Snapshot() : Read(texture);
        _version = texture.Version;
        s_all.Add(this);
    }

    /// <summary>The texture as it is now.</summary>
    public static SKImage Of(Texture texture)
    {
        if (texture.FlatCopy is not FlatCopy { _isDisposed: false } copy || copy._version != texture.Version)
        {
            texture.FlatCopy?.Dispose();
            texture.FlatCopy = copy = new FlatCopy(texture);
        }
        copy._lastUse = Environment.TickCount64;
        // The copy still owns this image: callers must not dispose it, nor keep it past a later
        // change or clean-up.
        return copy._image;
    }

    public static void DropUnused()
    {
        var now = Environment.TickCount64;
        foreach (var copy in s_all)
            if (now - copy._lastUse > UnusedMilliseconds) copy.Dispose();
        // Removed only after the loop, since a list can't change while it is enumerated. This also
        // clears out copies that Of replaced.
        s_all.RemoveAll(static copy => copy._isDisposed);
    }

    public void Dispose()
    {
        _isDisposed = true;
        _image.Dispose();
    }

    private static SKImage Read(Texture texture)
    {
        using var plain = texture.ReadPixels();
        using var bitmap = new SKBitmap(FlatFormat.Of(texture.Width, texture.Height));
        using var source = plain.PeekPixels();
        using var target = bitmap.PeekPixels();
        // Converts the pixels to the flat format, with colours multiplied by alpha.
        source.ReadPixels(target);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}

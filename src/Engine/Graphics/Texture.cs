namespace Zendria.Engine.Graphics;

/// <summary>
/// A picture that both the flat surface and the 3D scene can show. Each side keeps its own copy of the pixels in
/// <see cref="FlatCopy"/> or <see cref="SceneCopy"/> and renews it when <see cref="Version"/> has changed.
/// </summary>
public abstract class Texture : IDisposable
{
    public string Name { get; init; } = "";

    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>Grows whenever the pixels change.</summary>
    public int Version { get; private set; }

    public bool IsDisposed { get; private set; }

    internal IDisposable? FlatCopy { get; set; }

    internal IDisposable? SceneCopy { get; set; }

    /// <summary>Writes red, green, blue and straight alpha, a byte each, from the top row down.</summary>
    public abstract void CopyPixels(Span<byte> rgba);

    /// <summary>Frees the copies. Something that still shows the texture makes new ones if the pixels remain.</summary>
    public void Dispose()
    {
        FlatCopy?.Dispose();
        SceneCopy?.Dispose();
        FlatCopy = SceneCopy = null;
        Dispose(true);
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// To be used and disposed at once. Not in an array: the collector would keep room for the largest of them.
    /// </summary>
    internal SKBitmap ReadPixels()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        CopyPixels(bitmap.GetPixelSpan());
        return bitmap;
    }

    /// <summary>The graphics card has them now.</summary>
    internal virtual void ForgetPixels() { }

    protected void MarkChanged() => Version++;

    protected virtual void Dispose(bool disposing) { }
}

namespace Zendria.Engine.Graphics.Flat;

/// <summary>Something costly, painted once. <see cref="Margin"/> pixels on each side lie outside of the element.</summary>
internal sealed class Picture(PictureKey key, SKImage image, float scale, int margin)
{
    public PictureKey Key => key;
    public SKImage Image => image;
    public float Scale => scale;
    public int Margin => margin;
    public long Bytes => (long)image.Width * image.Height * 4;
    public long LastUse { get; set; }
    public bool IsDropped { get; private set; }

    public void Drop()
    {
        IsDropped = true;
        image.Dispose();
    }
}

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Painted pictures by what they show. Those unused for longest go first when there are too many bytes of them,
/// and nobody misses one after a while. Where there is a graphics card, only that has them.
/// </summary>
internal sealed class PictureCache(long budget, int seconds) : IDisposable
{
    private readonly Dictionary<(PictureKey, float), Picture> _pictures = [];
    private long _bytes;
    private GRContext? _card;

    /// <summary>In bytes.</summary>
    public long Budget { get; set; } = budget;

    public int Frame { get; private set; }

    /// <summary>When the frame began, in milliseconds.</summary>
    public long Time { get; private set; }

    public int Count => _pictures.Count;

    /// <param name="card">Where the pictures will be shown, or null for memory.</param>
    public void BeginFrame(GRContext? card = null)
    {
        _card = card;
        Frame++;
        if (_bytes > Budget) Trim();
        Time = Environment.TickCount64;
        if (Frame % 60 == 0) DropOld();
    }

    public Picture? Find(in PictureKey key, float scale) => _pictures.GetValueOrDefault((key, scale));

    public Picture Add(in PictureKey key, float scale, float spill, Action<SKCanvas, SKRect> paint)
    {
        var margin = (int)MathF.Ceiling(spill * scale) + 1;
        var width = (int)MathF.Ceiling(key.Width * scale) + margin * 2;
        var height = (int)MathF.Ceiling(key.Height * scale) + margin * 2;
        var bitmap = new SKBitmap(FlatFormat.Of(width, height));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(margin, margin);
            canvas.Scale(scale);
            paint(canvas, new SKRect(0, 0, key.Width, key.Height));
        }
        // An immutable bitmap is shared with its image instead of copied.
        bitmap.SetImmutable();
        var picture = new Picture(key, Store(SKImage.FromBitmap(bitmap)), scale, margin);
        bitmap.Dispose();
        _pictures.Add((key, scale), picture);
        _bytes += picture.Bytes;
        return picture;
    }

    /// <summary>A picture of a size that has passed goes after a quarter of the time, unless somebody else shows it.</summary>
    public void Outgrow(Picture picture) => picture.LastUse = Math.Min(picture.LastUse, Time - seconds * 750);

    public void Dispose()
    {
        foreach (var picture in _pictures.Values) picture.Drop();
        _pictures.Clear();
    }

    private SKImage Store(SKImage image)
    {
        if (_card == null || image.ToTextureImage(_card, mipmapped: false, budgeted: false) is not { } stored) return image;
        image.Dispose();
        return stored;
    }

    private void Trim()
    {
        foreach (var (key, picture) in _pictures.OrderBy(entry => entry.Value.LastUse).ToList())
        {
            if (_bytes <= Budget * 3 / 4 || picture.LastUse == Time) return;
            Drop(key, picture);
        }
    }

    private void DropOld()
    {
        foreach (var (key, picture) in _pictures)
            if (picture.LastUse < Time - seconds * 1000) Drop(key, picture);
    }

    private void Drop((PictureKey, float) key, Picture picture)
    {
        _pictures.Remove(key);
        _bytes -= picture.Bytes;
        PictureMemory.NoteFreed(picture.Bytes);
        picture.Drop();
    }
}

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Painted pictures by what they show. Those unused for longest go first when there are too many bytes of them,
/// and nobody misses one after a minute.
/// </summary>
internal sealed class PictureCache(long budget) : IDisposable
{
    private const int Minute = 3600;

    private readonly Dictionary<(PictureKey, float), Picture> _pictures = [];
    private long _bytes;

    public int Frame { get; private set; }

    public int Count => _pictures.Count;

    public void BeginFrame()
    {
        Frame++;
        if (_bytes > budget) Trim();
        if (Frame % (Minute / 6) == 0) DropOld();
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
        var picture = new Picture(key, SKImage.FromBitmap(bitmap), scale, margin);
        bitmap.Dispose();
        _pictures.Add((key, scale), picture);
        _bytes += picture.Bytes;
        return picture;
    }

    public void Dispose()
    {
        foreach (var picture in _pictures.Values) picture.Drop();
        _pictures.Clear();
    }

    private void Trim()
    {
        foreach (var (key, picture) in _pictures.OrderBy(entry => entry.Value.LastUse).ToList())
        {
            if (_bytes <= budget * 3 / 4 || picture.LastUse >= Frame - 1) return;
            Drop(key, picture);
        }
    }

    private void DropOld()
    {
        foreach (var (key, picture) in _pictures)
            if (picture.LastUse < Frame - Minute) Drop(key, picture);
    }

    private void Drop((PictureKey, float) key, Picture picture)
    {
        _pictures.Remove(key);
        _bytes -= picture.Bytes;
        picture.Drop();
    }
}

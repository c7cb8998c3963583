namespace Zendria.Engine.Graphics.Flat;

/// <summary>A texture painted with the flat surface: icons, kits, crests. New ones are transparent, and nothing clears them.</summary>
public class PaintedTexture(int width, int height) : Texture
{
    private SKBitmap? _bitmap;
    private Action<SKCanvas>? _painter;

    /// <summary>
    /// Only the 3D scene shows it: its pixels leave the memory once they are on the graphics card, and whoever paints
    /// again begins with a transparent picture.
    /// </summary>
    public bool IsForScene { get; init; }

    public override int Width => width;

    public override int Height => height;

    private SKBitmap Bitmap => _bitmap ??= NewBitmap();

    /// <summary>
    /// A picture that always looks the same. Its pixels leave the memory once they are copied: <paramref name="paint"/> is
    /// called again when somebody needs them once more.
    /// </summary>
    public static PaintedTexture Create(string name, int width, int height, Action<SKCanvas> paint)
    {
        var texture = new PaintedTexture(width, height) { Name = name };
        texture.Paint(paint);
        texture._painter = paint;
        return texture;
    }

    /// <summary>Paints over what is there; the canvas has its origin at the top left.</summary>
    public void Paint(Action<SKCanvas> paint)
    {
        using (var canvas = new SKCanvas(Bitmap)) paint(canvas);
        _painter = null;
        MarkChanged();
    }

    public override void CopyPixels(Span<byte> rgba)
    {
        using var pixels = Bitmap.PeekPixels();
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            fixed (byte* target = rgba) pixels.ReadPixels(info, (nint)target, info.RowBytes, 0, 0);
        }
    }

    internal SKImage Snapshot()
    {
        if (_painter == null) return SKImage.FromBitmap(Bitmap);
        // An immutable bitmap is shared with its image instead of copied.
        Bitmap.SetImmutable();
        var image = SKImage.FromBitmap(Bitmap);
        ForgetPixels();
        return image;
    }

    internal override void ForgetPixels()
    {
        if (!IsForScene && _painter == null) return;
        _bitmap?.Dispose();
        _bitmap = null;
    }

    private SKBitmap NewBitmap()
    {
        var bitmap = new SKBitmap(FlatFormat.Of(width, height));
        if (_painter == null) return bitmap;
        using var canvas = new SKCanvas(bitmap);
        _painter(canvas);
        return bitmap;
    }

    protected override void Dispose(bool disposing)
    {
        _bitmap?.Dispose();
        base.Dispose(disposing);
    }
}

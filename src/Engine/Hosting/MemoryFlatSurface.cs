using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>Draws into memory and lays the picture over the window, for graphics cards that Skia can't use.</summary>
internal sealed class MemoryFlatSurface : IFlatSurface
{
    private SKBitmap _bitmap = new();
    private SKBitmap _shown = new();
    private SKBitmap _upload = new();
    private SKCanvas? _canvas;
    private Texture2D _texture;

    public SKCanvas Begin(int width, int height)
    {
        if (_canvas == null || _bitmap.Width != width || _bitmap.Height != height) Resize(width, height);
        _canvas!.Clear(SKColors.Transparent);
        return _canvas;
    }

    public void End()
    {
        _canvas?.Flush();
        Upload();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTexture(_texture, 0, 0, Raylib_cs.Color.White);
        Raylib.EndBlendMode();
    }

    public void Dispose()
    {
        _canvas?.Dispose();
        _bitmap.Dispose();
        _shown.Dispose();
        _upload.Dispose();
        if (_texture.Id != 0) Raylib.UnloadTexture(_texture);
    }

    private unsafe void Upload()
    {
        var pixels = _bitmap.GetPixelSpan();
        if (pixels.SequenceEqual(_shown.GetPixelSpan())) return;
        pixels.CopyTo(_shown.GetPixelSpan());
        using var source = _bitmap.PeekPixels();
        source.ReadPixels(_upload.Info, _upload.GetPixels(), _upload.RowBytes);
        Raylib.UpdateTexture(_texture, (void*)_upload.GetPixels());
    }

    private void Resize(int width, int height)
    {
        Dispose();
        // Drawing is fast only in the platform's own format; the window's texture wants another one.
        _bitmap = new SKBitmap(FlatFormat.Of(width, height));
        _shown = new SKBitmap(_bitmap.Info);
        _upload = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _canvas = new SKCanvas(_bitmap);
        var blank = Raylib.GenImageColor(width, height, Raylib_cs.Color.Blank);
        _texture = Raylib.LoadTextureFromImage(blank);
        Raylib.UnloadImage(blank);
    }
}

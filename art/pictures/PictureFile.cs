/*
 * Paints, shrinks and stores bitmaps for the picture tools. Paint and Resize both end in
 * DrawReduced, and both ways of saving end in Write. The bitmaps returned belong to the caller,
 * who has to dispose them.
 */
using SkiaSharp;

namespace Zendria.Pictures;

internal static class PictureFile
{
    private static readonly SKPngEncoderOptions s_smallest = new(SKPngEncoderFilterFlags.AllFilters, 9);

    /// <summary>Draws at twice the size and halves it, which keeps thin lines clean.</summary>
    public static SKBitmap Paint(int width, int height, Action<SKCanvas> paint)
    {
        using var large = new SKBitmap(new SKImageInfo(width * 2, height * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(large))
        {
            // Callers draw in the final picture's units: for a picture of 256 the bitmap has 512
            // pixels a side, and a line of 2 covers 4 of them.
            canvas.Scale(2);
            paint(canvas);
        }
        return Resize(large, width, height);
    }

    public static SKBitmap Resize(SKBitmap picture, int width, int height)
    {
        var small = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(small);
        canvas.DrawReduced(picture, SKRect.Create(width, height));
        return small;
    }

    public static void DrawReduced(this SKCanvas canvas, SKBitmap picture, SKRect target, SKPaint? paint = null)
    {
        using var image = SKImage.FromBitmap(picture);
        // The mipmaps matter when a picture shrinks to less than half: plain linear filtering
        // reads only a few neighbouring pixels and would skip the others.
        canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    public static void Save(SKBitmap picture, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path) ?? ".");
        using var pixels = picture.PeekPixels();
        using var data = pixels?.Encode(s_smallest);
        Write(data, path);
    }

    /// <summary>For photographs: a tenth of the size, and nobody sees the difference.</summary>
    public static void SaveJpeg(SKBitmap picture, string path)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, 90);
        Write(data, path);
    }

    private static void Write(SKData? data, string path)
    {
        // Tested before File.Create, which empties an existing file: when encoding fails, the old
        // picture is kept.
        if (data is null) throw new IOException($"{path} can't be saved.");
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}

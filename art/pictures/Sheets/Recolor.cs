using SkiaSharp;

namespace Zendria.Pictures.Sheets;

internal static class Recolor
{
    /// <summary>Draws a mask in two colours and gold, as the game does.</summary>
    public static void Draw(SKCanvas canvas, SKBitmap mask, SKRect target, uint first, uint second)
    {
        SKColor r = new(first | 0xFF000000), g = new(second | 0xFF000000), b = new(249, 221, 24);
        using var paint = new SKPaint();
        paint.ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            r.Red / 255f, g.Red / 255f, b.Red / 255f, 0, 0,
            r.Green / 255f, g.Green / 255f, b.Green / 255f, 0, 0,
            r.Blue / 255f, g.Blue / 255f, b.Blue / 255f, 0, 0,
            0, 0, 0, 1, 0,
        ]);
        using var image = SKImage.FromBitmap(mask);
        canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}

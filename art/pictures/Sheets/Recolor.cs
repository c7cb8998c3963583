using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Sheets;

internal static class Recolor
{
    private static readonly Color s_gold = Color.Hex(0xF9DD18);

    /// <summary>Draws a mask in two colours and gold, as the game does.</summary>
    public static void Draw(SKCanvas canvas, SKBitmap mask, SKRect target, uint first, uint second)
    {
        using var paint = new SKPaint();
        paint.ColorFilter = Shading.Filter(Color.Hex(first), Color.Hex(second), s_gold);
        canvas.DrawReduced(mask, target, paint);
    }
}

/*
 * Draws single lines of text straight onto a Skia canvas, in one typeface that is loaded once and
 * shared by all calls.
 */
using SkiaSharp;
using Zendria.Engine;

namespace Zendria.Gallery.Shell;

/// <summary>Text for pages that don't rely on the interface toolkit.</summary>
internal static class PlainText
{
    private static readonly SKTypeface s_typeface = Load();

    /// <summary>
    /// As Skia has it, x is the left edge and y the baseline, so letters stand above y.
    /// </summary>
    public static void Draw(SKCanvas canvas, string text, float x, float y, float size = 20, SKColor? color = null)
    {
        using var font = new SKFont(s_typeface, size);
        using var paint = new SKPaint { Color = color ?? SKColors.White, IsAntialias = true };
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
    }

    /// <summary>
    /// Without the embedded font, Skia's default typeface is used, so text still appears but may
    /// have other widths.
    /// </summary>
    private static SKTypeface Load()
    {
        using var file = typeof(GameApp).Assembly.GetManifestResourceStream("Roboto-Medium.ttf");
        return file == null ? SKTypeface.Default : SKTypeface.FromStream(file);
    }
}

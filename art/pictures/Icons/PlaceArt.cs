using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Divisions, and what a match shows besides its players.</summary>
internal static class PlaceArt
{
    /// <summary>The first steps: a wooden badge with a ball.</summary>
    public static void FirstDivision(SKCanvas canvas)
    {
        using var badge = Shapes.Svg("M128 18 L226 74 V184 L128 240 L30 184 V74 Z").Softened(16);
        canvas.Solid(badge, 0xFFE5B07A, 0xFF9A5A2C);
        using var inner = Shapes.Svg("M128 48 L200 89 V169 L128 210 L56 169 V89 Z").Softened(12);
        canvas.Line(inner, 0xFF5E3216, 8);
        canvas.Face(inner, 0xFFC98A52, 0xFFE0A66E);
        Glyphs.Ball(canvas, 128, 128, 50);
    }
}

using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Arenas and divisions, and what a match shows besides its players.</summary>
internal static class PlaceArt
{
    /// <summary>A small pitch with two goals: a match among friends.</summary>
    public static void FriendlyArena(SKCanvas canvas)
    {
        using var ground = Shapes.Svg("M58 92 H198 L240 214 H16 Z").Softened(12);
        canvas.Solid(ground, 0xFF9BE36E, 0xFF2F9A3C);
        using var lines = Shapes.Svg("M66 104 H190 L222 202 H34 Z M50 150 H206 M104 152 C104 134 152 134 152 152 C152 172 104 172 104 152");
        canvas.Line(lines, 0xD0FFFFFF, 6);
        using var net = Shapes.Svg("M66 36 H190 V108 H66 Z");
        canvas.Flat(net, 0x70203050);
        using var mesh = Shapes.Svg("M66 54 H190 M66 72 H190 M66 90 H190 M87 36 V108 M108 36 V108 M128 36 V108 M149 36 V108 M170 36 V108");
        canvas.Line(mesh, 0xC0FFFFFF, 3);
        using var goal = Shapes.Svg("M64 108 V36 H192 V108").Stroked(12);
        canvas.Solid(goal, 0xFFFFFFFF, 0xFFCFDAF0);
        Glyphs.Ball(canvas, 128, 184, 34);
    }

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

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

    /// <summary>The burst behind a goal.</summary>
    public static void GoalSplash(SKCanvas canvas)
    {
        for (var layer = 0; layer < 2; layer++)
        {
            using var burst = Shapes.Build(path => path.AddPoly([.. Enumerable.Range(0, 28).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 28 + layer * 0.11f);
                var radius = (i % 2 == 0 ? 108 + i * 5 % 3 * 4 : 80) - layer * 26;
                return new SKPoint(128 + radius * sin, 124 - radius * cos);
            })], true)).Softened(5);
            if (layer == 0) canvas.Solid(burst, 0xFFFFB03A, 0xFFE2402E);
            else canvas.Face(burst, 0xFFFFF3A0, 0xFFFFC22E);
        }
        Glyphs.Ball(canvas, 128, 124, 54);
    }

    /// <summary>For a sticker that this version doesn't know.</summary>
    public static void UnknownSticker(SKCanvas canvas)
    {
        using var paper = Shapes.Svg("M52 30 H204 Q226 30 226 52 V164 L164 226 H52 Q30 226 30 204 V52 Q30 30 52 30 Z").Softened(8);
        canvas.Solid(paper, 0xFFFFFFFF, 0xFFD4DDF2);
        using var corner = Shapes.Svg("M224 164 H182 Q164 164 164 182 V224 Z").Softened(6);
        canvas.Solid(corner, 0xFFB9CBEF, 0xFF8FA6D8);
        using var mark = Shapes.Svg("M98 96 C98 52 160 54 158 94 C158 120 128 118 128 142").Stroked(20);
        canvas.Flat(mark, 0xFF6C7FB4);
        using var dot = Shapes.Circle(128, 176, 12);
        canvas.Flat(dot, 0xFF6C7FB4);
    }
}

/*
 * Paints five division badges by stacking the same pieces: wings behind, then the badge, then
 * stars or icons on top. Badge, Stars and Wings take a metal, a count or a size, so the ranks
 * differ mainly in these arguments. The order of calls decides what is covered, and the wings must
 * come first so that the badge hides their inner ends.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>The badges of the divisions. The higher one stands, the more there is on them.</summary>
internal static class DivisionArt
{
    private const uint Light = 0xFFFFFFFF;

    private static readonly Metal s_copper = new(0xFFF79A6A, 0xFFA33D22, 0xFF5C1D12);
    private static readonly Metal s_silver = new(0xFFE9F1FB, 0xFF8394B4, 0xFF4A5878);
    private static readonly Metal s_gold = new(0xFFFFE66E, 0xFFEB8E10, 0xFF94500A);
    private static readonly Metal s_platinum = new(0xFFA6F5E4, 0xFF219C9E, 0xFF0D5A66);
    private static readonly Metal s_violet = new(0xFFC79BFF, 0xFF5A2CCB, 0xFF2E1480);

    public static void Bronze(SKCanvas canvas)
    {
        Badge(canvas, s_copper, 1);
        Stars(canvas, 1);
    }

    public static void Silver(SKCanvas canvas)
    {
        Badge(canvas, s_silver, 0.94f);
        Stars(canvas, 2);
    }

    public static void Gold(SKCanvas canvas)
    {
        Wings(canvas, s_gold, 2);
        // Winged badges shrink to 0.8, which leaves the feathers room at the sides.
        Badge(canvas, s_gold, 0.8f);
        Stars(canvas, 3);
    }

    public static void Platinum(SKCanvas canvas)
    {
        Wings(canvas, s_platinum, 3);
        Badge(canvas, s_platinum, 0.8f);
        canvas.At(128, 132, 0.46f, () => IconSet.Crown.Paint(canvas, SKRect.Create(IconBrush.Box, IconBrush.Box)));
    }

    public static void Diamond(SKCanvas canvas)
    {
        Wings(canvas, s_gold, 3);
        Badge(canvas, s_violet, 0.8f);
        canvas.At(128, 142, 0.5f, () => IconSet.Bond.Paint(canvas, SKRect.Create(IconBrush.Box, IconBrush.Box)));
        // Comes last, since it overlaps the top of the badge, which lies near y 42.
        canvas.At(128, 40, 0.4f, () => IconSet.Crown.Paint(canvas, SKRect.Create(IconBrush.Box, IconBrush.Box)));
    }

    private static void Badge(SKCanvas canvas, Metal metal, float size) => canvas.At(128, 130, size, () =>
    {
        using var badge = Shapes.Svg("M128 18 L226 74 V184 L128 240 L30 184 V74 Z").Softened(16);
        canvas.Solid(badge, metal.Upper, metal.Lower);
        canvas.Shine(badge, 150, 30);
        using var inner = Shapes.Svg("M128 48 L200 89 V169 L128 210 L56 169 V89 Z").Softened(12);
        // The face painted next covers the inner half of this line, so 4 of its 8 remain. Its
        // colours run the other way round from the outer badge's.
        canvas.Line(inner, metal.Deep, 8);
        canvas.Face(inner, metal.Lower, metal.Upper);
    });

    private static void Stars(SKCanvas canvas, int count)
    {
        var radius = count == 1 ? 54 : count == 2 ? 34 : 25;
        for (var i = 0; i < count; i++)
        {
            // Counts from the middle of the row: -0.5 and 0.5 for two stars, -1, 0 and 1 for
            // three. Two stars of radius 34 thus stand at x 98.25 and 157.75.
            var aside = i - (count - 1) / 2f;
            // Of three stars the middle one rises to y 116 and the others sink to 146; one or two
            // stay at 132.
            using var star = Shapes.Star(128 + aside * radius * 1.75f, 132 + (count == 3 && i != 1 ? 14 : count == 3 ? -16 : 0), radius, radius * 0.52f, radius * 0.17f);
            canvas.Line(star, Glyphs.Ink, 12);
            canvas.Face(star, Light, 0xFFFFE9A8);
        }
    }

    /// <summary>Feathers to both sides, from the top down.</summary>
    private static void Wings(SKCanvas canvas, Metal metal, int feathers)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            // The lowest feather goes first, so that each higher one overlaps the one below.
            for (var i = feathers - 1; i >= 0; i--)
            {
                canvas.Save();
                canvas.Translate(128, 0);
                // Feathers are given by their distance from the middle, so side -1 mirrors them to
                // the left. The first one's tip at 122 lands on x 250 or x 6.
                canvas.Scale(side, 1);
                using var feather = Shapes.Svg($"M40 {96 + i * 30} L{122 - i * 9} {54 + i * 36} C{126 - i * 9} {84 + i * 36} {108 - i * 9} {116 + i * 34} 50 {140 + i * 28} Z").Softened(8);
                canvas.Solid(feather, Light, metal.Upper);
                canvas.Restore();
            }
        }
    }

    private sealed record Metal(uint Upper, uint Lower, uint Deep);
}

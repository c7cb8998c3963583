/*
 * Draws the icons for coin, gem, cups, crown and gift in the 256 x 256 box, from back to front.
 * The three trophies pass different colours to Cup, which holds their common shape. Star also
 * serves PackArt, while Facet lays tinted pieces over the gem. Overlays get their depth from
 * translucent colours, whose first byte is the alpha, so the shading beneath still shows.
 */
namespace Zendria.Engine.Ui.Icons;

internal static class PrizeArt
{
    public static void Coin(SKCanvas canvas)
    {
        using var disc = Shapes.Circle(128, 128, 100);
        canvas.Solid(disc, 0xFFFFE36B, 0xFFF39A1C);
        using var inner = Shapes.Circle(128, 128, 72);
        canvas.Line(inner, 0xFFC96F0C, 8);
        // The darker colour is on top here, the reverse of the disc, which makes the middle look
        // sunken.
        canvas.Face(inner, 0xFFF7AE2B, 0xFFFFD95A);
        Star(canvas, 128, 131, 52, 0xFFFFF6C4);
        // Comes after the star so that the light crosses it too. The band slants 90 to the left
        // over the full height: starting at 130, it covers 85 to 119 at mid height.
        canvas.Shine(disc, 130, 34);
        canvas.Shine(disc, 178, 12);
    }

    public static void Bond(SKCanvas canvas)
    {
        using var gem = Shapes.Svg("M72 46 L184 46 L232 108 L128 226 L24 108 Z").Softened(6);
        canvas.Solid(gem, 0xFF9DF6FF, 0xFF1E8FE8);
        // The facets use the gem's sharp corners, but the gem itself is rounded, so Facet cuts off
        // what would stick out. The lower left gets no facet and shows the plain gradient.
        Facet(canvas, gem, "M72 46 L92 108 H24 Z M184 46 L164 108 H232 Z", 0x66FFFFFF);
        Facet(canvas, gem, "M92 108 H164 L128 226 Z", 0x55FFFFFF);
        Facet(canvas, gem, "M164 108 H232 L128 226 Z", 0x30103080);
        Facet(canvas, gem, "M72 46 H128 L92 108 Z", 0x90FFFFFF);
    }

    public static void Trophy(SKCanvas canvas) => Cup(canvas, 0xFFFFEC90, 0xFFFFC93C, 0xFFE89214);

    public static void SilverTrophy(SKCanvas canvas) => Cup(canvas, 0xFFF8FBFF, 0xFFCBD5E8, 0xFF8793B4);

    public static void BronzeTrophy(SKCanvas canvas) => Cup(canvas, 0xFFFFC79A, 0xFFE0935A, 0xFFA4552A);

    /// <summary>
    /// Changes here reach all three ranks. Only the blue foot and the white star keep their colours
    /// in each.
    /// </summary>
    private static void Cup(SKCanvas canvas, uint light, uint bright, uint deep)
    {
        using var handles = Shapes.Build(path =>
        {
            path.AddOval(new SKRect(30, 52, 112, 140), SKPathDirection.Clockwise);
            path.AddOval(new SKRect(144, 52, 226, 140), SKPathDirection.Clockwise);
        }).Stroked(20);
        canvas.Solid(handles, bright, deep);
        using var stem = Shapes.Svg("M112 150 H144 L150 196 H106 Z");
        // The colours are swapped so that the stem is dark just under the cup, which overlaps it
        // from 150 to 164.
        canvas.Solid(stem, deep, bright);
        using var foot = Shapes.Round(74, 190, 108, 38, 12);
        canvas.Solid(foot, 0xFF6C7CF0, 0xFF2C378F);
        using var plate = Shapes.Round(102, 200, 52, 16, 5);
        canvas.Flat(plate, bright);
        using var cup = Shapes.Svg("M58 34 H198 C200 104 178 164 128 164 C78 164 56 104 58 34 Z");
        canvas.Solid(cup, light, deep);
        canvas.Shine(cup, 114, 30);
        canvas.Shine(cup, 158, 10);
        using var lip = Shapes.Round(50, 24, 156, 24, 12);
        canvas.Solid(lip, light, bright);
        Star(canvas, 128, 102, 34, 0xFFFFFFFF);
    }

    public static void Crown(SKCanvas canvas)
    {
        using var crown = Shapes.Svg("M50 204 L26 78 L84 124 L128 40 L172 124 L230 78 L206 204 Z").Softened(12);
        canvas.Solid(crown, 0xFFFFEE8A, 0xFFF2941C);
        using var band = Shapes.Svg("M46 176 H210 L205 203 H51 Z");
        canvas.Flat(band, 0x40A84A08);
        // Stones sit at 82, 128 and 174; the middle one is red and larger, the outer two blue.
        for (var i = -1; i <= 1; i++)
        {
            using var stone = Shapes.Circle(128 + i * 46, 156, i == 0 ? 17 : 13);
            canvas.Line(stone, 0xFF8E3A0C, 6);
            canvas.Face(stone, i == 0 ? 0xFFFF8A8A : 0xFF9DF0FF, i == 0 ? 0xFFD92A3E : 0xFF1E8FE8);
        }
    }

    public static void Gift(SKCanvas canvas)
    {
        using var loops = Shapes.Svg("M128 84 C96 20 40 24 48 58 C54 84 100 84 128 84 C156 84 202 84 208 58 C216 24 160 20 128 84 Z").Stroked(18);
        canvas.Solid(loops, 0xFFFFE071, 0xFFF39A1C);
        using var box = Shapes.Round(46, 112, 164, 114, 16);
        canvas.Solid(box, 0xFFFF8A7A, 0xFFD42B45);
        // Starts at the box's top, 112, which the lid drawn next covers down to 128, so no upper
        // end shows.
        using var ribbon = Shapes.Svg("M108 112 H148 V226 H108 Z");
        canvas.Face(ribbon, 0xFFFFE071, 0xFFF39A1C);
        using var lid = Shapes.Round(30, 82, 196, 46, 14);
        canvas.Solid(lid, 0xFFFFA595, 0xFFE23E50);
        using var knot = Shapes.Round(106, 84, 44, 42, 6);
        canvas.Face(knot, 0xFFFFF0A6, 0xFFFFB52E);
    }

    internal static void Star(SKCanvas canvas, float x, float y, float radius, uint color)
    {
        // Both further measures follow the radius, so the star keeps its proportions: 44 gives 22
        // and 7.48. The shade's drop of 5 is fixed and weighs more on small stars.
        using var star = Shapes.Star(x, y, radius, radius * 0.5f, radius * 0.17f);
        using var shade = star.Moved(0, 5);
        canvas.Flat(shade, 0xFFC96F0C);
        canvas.Flat(star, color);
    }

    private static void Facet(SKCanvas canvas, SKPath gem, string data, uint color)
    {
        using var facet = Shapes.Svg(data);
        using var inside = facet.Op(gem, SKPathOp.Intersect);
        canvas.Flat(inside, color);
    }
}

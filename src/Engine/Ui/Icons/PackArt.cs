/*
 * Draws the icons for cards, bag, kit box and chest, from back to front in the 256 x 256 box. It
 * borrows the star from PrizeArt and the shirt from ClubArt, calling their painters directly, so
 * no sprite is made for the borrowed part. Wherever the canvas is turned or scaled, Save and
 * Restore enclose the change, so that the next shape starts from the plain box.
 */
namespace Zendria.Engine.Ui.Icons;

/// <summary>Rewards of three ranks, which one tells apart by their shapes alone.</summary>
internal static class PackArt
{
    /// <summary>Two cards to collect, a star on the upper one.</summary>
    public static void Cards(SKCanvas canvas)
    {
        canvas.Save();
        canvas.RotateDegrees(14, 128, 128);
        using var lower = Shapes.Round(84, 34, 128, 178, 18);
        canvas.Solid(lower, 0xFFB78BFF, 0xFF6A3AD6);
        canvas.Restore();
        // Without the Restore before it, the angles would add up and this card would lean by 14 -
        // 9 = 5 degrees. The star is drawn inside the same turn and so leans with its card.
        canvas.Save();
        canvas.RotateDegrees(-9, 128, 128);
        using var upper = Shapes.Round(42, 42, 128, 178, 18);
        canvas.Solid(upper, 0xFFFFFFFF, 0xFFDCE4F6);
        PrizeArt.Star(canvas, 106, 130, 44, 0xFFFFC22E);
        canvas.Restore();
    }

    /// <summary>A sports bag with a string.</summary>
    public static void Bag(SKCanvas canvas)
    {
        // The strings come first, because bag and frill have to hide their lower ends.
        using var strings = Shapes.Svg("M92 70 C66 24 34 52 58 84 M164 70 C190 24 222 52 198 84").Stroked(12);
        canvas.Solid(strings, 0xFFFFF7E4, 0xFFE7C48A);
        using var bag = Shapes.Svg("M84 84 C40 116 24 164 34 204 C38 226 58 230 128 230 C198 230 218 226 222 204 C232 164 216 116 172 84 Z").Softened(8);
        canvas.Solid(bag, 0xFF7CCBFF, 0xFF2563DC);
        // Wider than the bag on both sides; the intersection trims it to the curved flanks.
        using var band = Shapes.Svg("M20 146 H236 V180 H20 Z");
        using var inside = band.Op(bag, SKPathOp.Intersect);
        canvas.Flat(inside, 0xE0FFFFFF);
        using var frill = Shapes.Svg("M76 42 L102 54 L128 40 L154 54 L180 42 L170 84 H86 Z").Softened(9);
        canvas.Solid(frill, 0xFF9AD9FF, 0xFF3C82EA);
        using var knot = Shapes.Round(78, 78, 100, 20, 10);
        canvas.Solid(knot, 0xFFFFF7E4, 0xFFE7C48A);
    }

    /// <summary>A cardboard box with a shirt that looks out.</summary>
    public static void KitBox(SKCanvas canvas)
    {
        canvas.Save();
        // Puts the shirt's hem at 222 * 0.64 + 6 = 148, well below the box's top at 116, so the
        // box drawn later hides it. The outline shrinks along with the shirt.
        canvas.Translate(46, 6);
        canvas.Scale(0.64f);
        ClubArt.Team(canvas);
        canvas.Restore();
        using var flaps = Shapes.Svg("M44 128 L10 100 L40 80 L76 116 Z M212 128 L246 100 L216 80 L180 116 Z").Softened(5);
        canvas.Solid(flaps, 0xFFFFD79A, 0xFFD9964E);
        using var box = Shapes.Round(40, 116, 176, 112, 12);
        canvas.Solid(box, 0xFFF7BC74, 0xFFC27A35);
        using var tape = Shapes.Svg("M112 116 H144 V228 H112 Z");
        canvas.Flat(tape, 0xFFFF6B5E);
        using var seal = Shapes.Circle(128, 172, 32);
        // Solid would add a shadow and a thicker outline; Line and then Face leave a rim of 4.5.
        canvas.Line(seal, 0xFF1B2145, 9);
        canvas.Face(seal, 0xFFFFFFFF, 0xFFDCE4F6);
        PrizeArt.Star(canvas, 128, 172, 22, 0xFFFFC22E);
    }

    /// <summary>A golden chest with a domed lid.</summary>
    public static void Chest(SKCanvas canvas)
    {
        using var body = Shapes.Round(26, 120, 204, 106, 14);
        canvas.Solid(body, 0xFFFFCB45, 0xFFE07F12);
        using var lid = Shapes.Svg("M22 128 V96 C22 50 58 30 96 30 H160 C198 30 234 50 234 96 V128 Z").Softened(8);
        canvas.Solid(lid, 0xFFFFF08E, 0xFFFFB52E);
        canvas.Shine(lid, 150, 26);
        using var bands = Shapes.Svg("M54 20 H84 V236 H54 Z M172 20 H202 V236 H172 Z");
        // Lid and body are joined first, so that the bands can be cut to the whole outline in one
        // step and run on across the gap.
        using var chest = lid.Op(body, SKPathOp.Union);
        using var iron = bands.Op(chest, SKPathOp.Intersect);
        canvas.Face(iron, 0xFFB78BFF, 0xFF5A2EC4);
        using var seam = Shapes.Svg("M24 128 H232");
        // Drawn after the bands, which would otherwise cover the line between lid and body.
        canvas.Line(seam, 0xFF1B2145, 10);
        using var clasp = Shapes.Round(100, 104, 56, 62, 14);
        canvas.Solid(clasp, 0xFFFFFFFF, 0xFFC3CDEA);
        using var hole = Shapes.Svg("M128 126 V146");
        canvas.Line(hole, 0xFF1B2145, 13);
    }
}

/*
 * Paints power-up icons as vector shapes, one public method to an icon. Each of them first calls
 * Disc for the coloured ground and then lays its sign on top, so the order of calls is the
 * stacking order: what comes later covers what came before. Nothing is kept between calls, and
 * each path is disposed when its method or loop step ends.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Power-ups: a coloured disc with a sign that tells what the player will do.</summary>
internal static class PowerupArt
{
    private const uint Sun = 0xFFFFF0A0, Orange = 0xFFF7A21C;

    public static void OneTouch(SKCanvas canvas)
    {
        Disc(canvas, 0xFFC78BFF, 0xFF6A2FCB);
        Glyphs.Arrow(canvas, "M54 84 L128 160 L186 98", 24, Sun, Orange);
        // Comes after the arrow to cover its bend: the ball's middle is only 8 below the lowest
        // point at 128, 160.
        Glyphs.Ball(canvas, 128, 168, 36);
    }

    public static void FlashRun(SKCanvas canvas)
    {
        Disc(canvas, 0xFF6FB8FF, 0xFF1F55D6);
        using var bolt = Shapes.Svg("M140 42 L70 142 H118 L98 218 L188 106 H138 L166 42 Z").Softened(7);
        canvas.Solid(bolt, Sun, Orange);
    }

    public static void IronTackle(SKCanvas canvas)
    {
        Disc(canvas, 0xFF7BE08A, 0xFF128A4C);
        using var shield = Shapes.Svg("M128 46 C148 60 174 64 194 60 C198 124 182 178 128 210 C74 178 58 124 62 60 C82 64 108 60 128 46 Z").Softened(6);
        canvas.Solid(shield, 0xFFF7FAFF, 0xFF9CAFDB);
        // The shield's right half again, as a thin shade. Cross and rivets follow it, so they keep
        // one tone on both sides.
        using var half = Shapes.Svg("M128 46 C148 60 174 64 194 60 C198 124 182 178 128 210 Z");
        canvas.Flat(half, 0x30203070);
        using var cross = Shapes.Svg("M128 74 V184 M80 112 H176");
        canvas.Line(cross, 0xFF5B6C9E, 13);
        // The cast gives the bare list a type, without which foreach could not take it. One rivet
        // sits in each quarter of the cross, the lower pair closer together because the shield
        // narrows.
        foreach (var (x, y) in ((float, float)[])[(92, 86), (164, 86), (100, 144), (156, 144)])
        {
            using var rivet = Shapes.Circle(x, y, 7);
            canvas.Flat(rivet, 0xFF5B6C9E);
        }
    }

    public static void LongThrow(SKCanvas canvas)
    {
        Disc(canvas, 0xFF7BE7F2, 0xFF1183B4);
        canvas.At(98, 156, 0.62f, () => Glyphs.Glove(canvas, Sun, Orange), -24);
        using var arc = Shapes.Svg("M112 92 C124 66 144 56 164 58");
        canvas.Line(arc, Glyphs.Ink, 19);
        // Narrower than the ink below it, which leaves a dark edge of 5 on either side.
        canvas.Line(arc, 0xFFFFFFFF, 9);
        Glyphs.Ball(canvas, 178, 84, 31);
    }

    public static void PerfectTiming(SKCanvas canvas)
    {
        Disc(canvas, 0xFF71E4C8, 0xFF0C8C86);
        using var knob = Shapes.Svg("M112 40 H144 V66 H112 Z M182 62 L200 80 L188 92 L170 74 Z").Softened(4);
        canvas.Solid(knob, Sun, Orange);
        using var watch = Shapes.Circle(128, 138, 72);
        canvas.Solid(watch, Sun, Orange);
        using var dial = Shapes.Circle(128, 138, 52);
        // Drawn before the white face, which hides the inner half of this line: only the ring from
        // 52 to 56 stays dark.
        canvas.Line(dial, Glyphs.Ink, 8);
        canvas.Flat(dial, 0xFFFFFFFF);
        // A quarter turn of radius 48, so 4 of white remain up to the dial's edge. The hands run
        // along its two straight sides.
        using var slice = Shapes.Svg("M128 138 V90 A48 48 0 0 1 176 138 Z");
        canvas.Flat(slice, 0xFF5ED18C);
        using var hand = Shapes.Svg("M128 102 V138 H160");
        canvas.Line(hand, Glyphs.Ink, 12);
    }

    public static void PenaltyHunter(SKCanvas canvas)
    {
        Disc(canvas, 0xFFFF9A86, 0xFFCE2440);
        using var whistle = Shapes.Svg("M82 92 H206 V130 H172 C172 132 173 138 173 142 A54 54 0 1 1 82 104 Z").Softened(7);
        canvas.Solid(whistle, Sun, Orange);
        using var hole = Shapes.Circle(118, 146, 24);
        canvas.Line(hole, Glyphs.Ink, 8);
        canvas.Flat(hole, 0xFF7A3410);
        using var pea = Shapes.Circle(124, 152, 11);
        canvas.Flat(pea, 0xFFFFFFFF);
        using var blast = Shapes.Svg("M146 72 V44 M178 74 L192 50 M114 76 L100 52");
        canvas.Line(blast, Glyphs.Ink, 22);
        canvas.Line(blast, 0xFFFFFFFF, 11);
    }

    public static void QuickDrop(SKCanvas canvas)
    {
        Disc(canvas, 0xFFFFCB66, 0xFFE06A12);
        using var body = Shapes.Svg("M84 196 C84 154 100 142 128 142 C156 142 172 154 172 196 Z").Softened(8);
        canvas.Solid(body, 0xFF9CB4F2, 0xFF3C56B8);
        using var head = Shapes.Circle(128, 122, 25);
        canvas.Solid(head, 0xFFFFE3C4, 0xFFEBA978);
        // Must clear the head: the curve peaks near y 64, while the head begins at 97.
        Glyphs.Arrow(canvas, "M50 158 C50 40 198 34 200 128", 20);
        Glyphs.Ball(canvas, 58, 164, 27);
    }

    public static void LongRun(SKCanvas canvas)
    {
        Disc(canvas, 0xFF8FA4FF, 0xFF3A3FC6);
        canvas.At(112, 130, 0.7f, () => Glyphs.Boot(canvas, 0xFFFF9C7A, 0xFFD9313F), -10);
        Chevrons(canvas, 176, 84, 3);
    }

    public static void LongPass(SKCanvas canvas)
    {
        Disc(canvas, 0xFFFF9FD2, 0xFFC22C86);
        Glyphs.Arrow(canvas, "M62 190 L170 82", 30, Sun, Orange);
        Glyphs.Ball(canvas, 92, 162, 40);
    }

    public static void RushOut(SKCanvas canvas)
    {
        Disc(canvas, 0xFFC2E66A, 0xFF4E9A1A);
        canvas.At(106, 132, 0.68f, () => Glyphs.Glove(canvas, 0xFFFFB48A, 0xFFE0483A), 12);
        Chevrons(canvas, 172, 128, 2);
    }

    public static void Unknown(SKCanvas canvas)
    {
        Disc(canvas, 0xFFB8C4DE, 0xFF65759F);
        // An open curve has no area to shade, so it is first turned into an outline 25 wide.
        using var mark = Shapes.Svg("M94 100 C94 50 164 52 162 98 C162 128 128 124 128 152").Stroked(25);
        canvas.Solid(mark, 0xFFFFFFFF, 0xFFDCE6FA);
        using var dot = Shapes.Circle(128, 192, 15);
        canvas.Solid(dot, 0xFFFFFFFF, 0xFFDCE6FA);
    }

    private static void Chevrons(SKCanvas canvas, float x, float y, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Centres the row on x, each step as wide as a chevron. With x 176 and count 3 they
            // start at 140, 164 and 188, and the last tip reaches 212.
            var left = x + (i - count / 2f) * 24;
            using var chevron = Shapes.Svg($"M{left} {y - 26} L{left + 24} {y} L{left} {y + 26}").Stroked(14);
            canvas.Solid(chevron, Sun, Orange);
        }
    }

    private static void Disc(SKCanvas canvas, uint upper, uint lower)
    {
        using var disc = Shapes.Circle(128, 126, 110);
        canvas.Solid(disc, upper, lower);
        // Darkens the middle only, leaving a rim 18 wide in the full colours.
        using var inner = Shapes.Circle(128, 126, 92);
        canvas.Flat(inner, 0x28101838);
        using var shine = Shapes.Svg("M44 96 A90 90 0 0 1 212 96 C170 72 86 72 44 96 Z");
        canvas.Flat(shine, 0x38FFFFFF);
    }
}

/*
 * Paints bolts, flames, sun, moon, landscape and plants, each in a method that stacks shapes from
 * back to front. Most shapes are fixed path data, but the sun's rays are computed and the moon is
 * cut from two circles. Rose and Clover write one petal pointing upwards and let Petal turn it
 * into place, so one path serves a whole ring.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Polar;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

internal static class Nature
{
    public static void Bolt(MaskPen pen)
    {
        pen.Solid("M128 8 L34 148 H104 L74 250 L222 98 H146 L196 8 Z", First, 6);
        pen.Face("M190 12 L134 106 H214 L84 236 L196 116 H118 L170 12 Z", Second, 2);
    }

    public static void Flame(MaskPen pen)
    {
        // Three tongues lie inside each other, so the largest must be painted first and the gold
        // core last.
        pen.Solid("M120 8 C134 52 196 78 204 148 C210 206 174 246 126 246 C78 246 42 212 46 158 C48 126 64 108 72 78 C88 88 96 100 98 116 C116 86 124 50 120 8 Z", First, 4);
        pen.Face("M132 106 C146 134 178 148 174 188 C172 216 152 232 128 232 C100 232 82 214 84 188 C86 170 98 160 102 142 C112 146 118 152 120 160 C130 144 134 128 132 106 Z", Second, 3);
        pen.Face("M132 176 C138 190 150 194 148 210 C146 222 138 228 128 228 C114 228 108 218 110 208 C114 196 128 192 132 176 Z", Gold, 3);
    }

    public static void Sun(MaskPen pen)
    {
        // The 24 points are 15 degrees apart: odd ones are valleys at 74, and the even ones
        // alternate between 120 and 100. Points 0 to 4 give 120, 74, 100, 74, 120, which makes six
        // long and six short rays. The valleys stay outside the disc of 62 that follows.
        using var rays = Shapes.Build(path => path.AddPoly([.. Enumerable.Range(0, 24).Select(i => Around(i * 15, i % 2 == 1 ? 74 : i % 4 == 0 ? 120 : 100))], true)).Softened(4);
        pen.Solid(rays, First);
        using var disc = Shapes.Circle(128, 128, 62);
        pen.Solid(disc, Second);
        using var heart = Shapes.Circle(128, 128, 42);
        pen.Face(heart, Gold);
    }

    public static void Moon(MaskPen pen)
    {
        using var disc = Shapes.Circle(122, 128, 108);
        using var bite = Shapes.Circle(168, 100, 86);
        using var crescent = disc.Op(bite, SKPathOp.Difference).Softened(8);
        pen.Solid(crescent, First);
        pen.Flat("M32 160 C48 208 104 232 156 210 C114 212 66 200 32 160 Z", First.Lit(0.62f), 4);
        // The star sits in the hollow of the crescent. Its centre is about 9 from that of the bite
        // and its tips are 54 further out, so it stays within the bite's radius of 86.
        using var star = Shapes.Star(176, 96, 54, 26, 6);
        pen.Solid(star, Second);
    }

    public static void Mountain(MaskPen pen)
    {
        // The rear peak comes first and the front one hides its left foot. The snow caps come
        // last, over the shaded flank.
        pen.Solid("M150 222 L190 84 L248 222 Z", First.Lit(0.72f), 6);
        pen.Solid("M8 222 L98 34 L190 222 Z", First, 6);
        pen.Flat("M98 40 L186 220 H116 L128 170 L104 120 Z", First.Lit(0.6f), 2);
        pen.Face("M98 36 L58 120 L78 106 L92 128 L108 104 L124 126 L140 122 Z", Second, 3);
        pen.Face("M191 90 L176 144 L190 132 L202 146 L216 148 Z", Second, 3);
    }

    public static void Wave(MaskPen pen)
    {
        pen.Solid("M12 220 C28 110 88 34 164 36 C214 38 244 76 238 116 C228 92 200 86 184 102 C166 122 180 152 212 152 C226 152 234 150 240 146 C244 176 240 206 222 220 Z", First, 4);
        pen.Face("M40 214 C56 126 106 66 166 62 C196 62 214 74 224 86 C196 78 166 84 156 110 C150 148 182 172 228 168 C214 178 180 182 156 168 C126 150 124 112 142 88 C92 104 70 156 70 214 Z", Second, 3);
        pen.Face("M96 216 C98 186 104 164 116 146 C122 176 146 196 182 198 C206 200 218 198 230 192 C228 204 224 212 218 216 Z", Second.Lit(0.7f), 3);
        // Each drop is a dark disc under a coloured one whose radius is 6 smaller, which gives
        // both the same rim despite their different sizes.
        pen.Disc(30, 84, 14, Ink);
        pen.Disc(30, 84, 8, Second);
        pen.Disc(66, 44, 17, Ink);
        pen.Disc(66, 44, 11, Second);
    }

    public static void Tree(MaskPen pen)
    {
        // The trunk reaches up to y = 120, inside the crown, which is painted later and hides its
        // top end.
        pen.Solid("M110 120 C116 176 106 206 64 216 C54 220 48 230 46 242 C64 230 84 228 104 226 L96 246 L128 232 L160 246 L152 226 C172 228 192 230 210 242 C208 230 202 220 192 216 C150 206 140 176 146 120 Z", Second, 4);
        pen.Line("M126 150 C126 180 122 198 112 214", 6, Second.Lit(0.55f));
        pen.Solid("M128 12 C148 8 168 18 176 36 C204 32 226 54 218 80 C236 96 230 124 208 130 C200 150 168 156 152 140 C138 150 118 150 104 140 C88 156 56 150 48 130 C26 124 20 96 38 80 C30 54 52 32 80 36 C88 18 108 8 128 12 Z", First, 3);
        pen.Flat("M42 100 C60 122 92 118 102 104 C116 122 142 122 154 104 C168 118 196 118 214 100 C222 112 216 122 204 126 C194 144 166 148 152 134 C138 144 118 144 104 134 C90 148 62 144 52 126 C40 122 34 112 42 100 Z", First.Lit(0.62f), 4);
        foreach (var (x, y) in ((float, float)[])[(82, 72), (130, 48), (176, 76), (126, 94)])
        {
            // Each fruit hangs from its point (x, y): for (82, 72) the body spans x = 73 to 91 and
            // ends at y = 93. The thick line after it covers the flat top as a cap.
            pen.Solid($"M{x - 9} {y} C{x - 9} {y + 14} {x - 4} {y + 18} {x} {y + 21} C{x + 4} {y + 18} {x + 9} {y + 14} {x + 9} {y} Z", Gold, 1);
            pen.Line($"M{x - 9} {y} H{x + 9}", 9);
        }
    }

    public static void Rose(MaskPen pen)
    {
        // Three rings of five, each finished before the next starts, so that no outer petal covers
        // an inner one. The offset of 36, half of 72, puts the first and third rings into the gaps
        // of the middle one.
        for (var i = 0; i < 5; i++) Petal(pen, i * 72 + 36, "M128 128 L112 46 L128 10 L144 46 Z", Second, 128);
        for (var i = 0; i < 5; i++) Petal(pen, i * 72, "M128 140 C84 118 62 62 90 32 C104 20 118 26 128 36 C138 26 152 20 166 32 C194 62 172 118 128 140 Z", First, 128);
        for (var i = 0; i < 5; i++) Petal(pen, i * 72 + 36, "M128 134 C100 120 92 92 106 76 C114 68 122 72 128 78 C134 72 142 68 150 76 C164 92 156 120 128 134 Z", First.Lit(0.82f), 128);
        using var heart = Shapes.Circle(128, 128, 22);
        pen.Solid(heart, Gold);
    }

    public static void Clover(MaskPen pen)
    {
        // The same curve is stroked twice, 28 wide and then 13, which leaves a rim of 7.5 on
        // either side. The leaves then cover its upper end.
        pen.Line("M128 128 C138 176 156 212 186 236", 28);
        pen.Line("M128 128 C138 176 156 212 186 236", 13, First.Lit(0.75f));
        for (var i = 0; i < 4; i++)
        {
            // The four leaves point to 45, 135, 225 and 315 degrees. They turn about y = 122, not
            // 128, so the whole flower sits a little higher.
            Petal(pen, i * 90 + 45, "M128 126 C104 104 66 66 84 34 C98 10 122 18 128 36 C134 18 158 10 172 34 C190 66 152 104 128 126 Z", First, 122);
            Petal(pen, i * 90 + 45, "M128 104 C118 90 104 74 112 58 C118 50 126 56 128 64 C130 56 138 50 144 58 C152 74 138 90 128 104 Z", Second, 122, true);
        }
    }

    /// <summary>
    /// Turns the canvas round a pivot at height middle and draws there, so path data must be
    /// written as if the petal stood upright above that point. Inner marks go through Flat because
    /// they lie on a petal that already has its edge.
    /// </summary>
    private static void Petal(MaskPen pen, float degrees, string data, SKColor tone, float middle, bool inner = false) => pen.Canvas.Turned(degrees, () =>
    {
        if (inner) pen.Flat(data, tone);
        else pen.Solid(data, tone, 3);
    }, y: middle);
}

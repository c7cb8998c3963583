/*
 * Holds the shirt patterns as delegates that run only when a kit is painted, each on a pen whose
 * box is already filled with First. They therefore add areas of Second and leave the rest alone.
 * Patterns shared by front and sleeve read the pen's width and height, while the others use fixed
 * numbers for one box. Shapes may overrun the box, because the caller clips to it.
 */
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>Every shirt by tag. The front's box is 256 x 240, a sleeve's 256 x 88 with its outer side in the middle.</summary>
internal static class Shirts
{
    private const float Band = 30;

    public static IReadOnlyDictionary<string, Shirt> All { get; } = new Dictionary<string, Shirt>
    {
        ["plain"] = new(pen => pen.Fill(First)),
        ["hoops"] = new(Hoops, Hoops),
        ["stripes"] = new(pen =>
        {
            // The odd steps -3, -1, 1 and 3 put stripes at 51, 95, 139 and 183, each 22 wide with
            // gaps of 22, and leave 51 free on either side.
            for (var i = -3; i <= 3; i += 2) pen.Box(128 + i * 22 - 11, 0, 22, 240, Second);
        }),
        ["pinstripes"] = new(pen =>
        {
            // Thirteen lines centred on 14, 33 and so on to 242. The seventh is at 128, so the
            // pattern is symmetrical and keeps 12 free at both sides.
            for (var x = 14f; x < 256; x += 19) pen.Box(x - 2, 0, 4, 240, Second);
        }, pen =>
        {
            for (var x = 14f; x < 256; x += 19) pen.Box(x - 2, 0, 4, 88, Second);
        }),
        ["halves"] = new(pen => pen.Box(0, 0, 128, 240, Second), pen => pen.Box(128, 0, 128, 88, Second)),
        ["quarters"] = new(pen =>
        {
            pen.Box(0, 0, 128, 112, Second);
            pen.Box(128, 112, 128, 128, Second);
        }),
        ["sash"] = new(pen => pen.Draw("M34 0 H92 L256 196 V240 H214 Z", Second)),
        ["chest-band"] = new(pen => pen.Box(0, 76, 256, 50, Second), pen => pen.Box(0, 58, 256, 30, Second)),
        ["centre-stripe"] = new(pen => pen.Box(96, 0, 64, 240, Second)),
        ["chevron"] = new(pen => pen.Draw("M0 38 L128 132 L256 38 V82 L128 178 L0 82 Z", Second)),
        ["cross"] = new(pen =>
        {
            pen.Box(108, 0, 40, 240, Second);
            pen.Box(0, 84, 256, 40, Second);
        }),
        ["raglan"] = new(pen => pen.Draw("M0 0 H256 V86 C214 78 186 44 172 0 H84 C70 44 42 78 0 86 Z", Second), pen => pen.Fill(Second)),
        ["checks"] = new(Checks, Checks),
        ["diamonds"] = new(Diamonds, Diamonds),
        ["zigzag"] = new(pen => pen.Draw("M0 96 L58 62 L80 104 L128 66 L150 104 L200 62 L256 96 V140 L204 108 L156 150 L130 112 L76 150 L52 108 L0 140 Z", Second)),
        ["waves"] = new(Waves, pen => Wave(pen, 54, 12), SecondHem: true),
        ["fade"] = new(Steps, SecondHem: true),
        ["brush"] = new(Strokes),
    };

    private static void Hoops(KitPen pen)
    {
        // Starts one band down, so the top stays First. A front of 240 gets bands at 30, 90, 150
        // and 210, the last ending at the hem; a sleeve of 88 gets only the one at 30.
        for (var y = Band; y < pen.Height; y += Band * 2) pen.Box(0, y, pen.Width, Band, Second);
    }

    private static void Checks(KitPen pen)
    {
        const int side = 32;
        // Odd rows start one column later, which makes the squares alternate. On the front the
        // eighth row runs from 224 to 256 and is cut at 240.
        for (var y = 0; y * side < pen.Height; y++)
            for (var x = y % 2; x * side < pen.Width; x += 2)
                pen.Box(x * side, y * side, side, side, Second);
    }

    private static void Diamonds(KitPen pen)
    {
        const int width = 32, height = 60;
        // Both loops include the far edge because x and y are centres: shapes on the border show
        // only their inner half. Neighbours touch at their tips, 16 to each side and 30 up and
        // down.
        for (var y = 0; y <= pen.Height; y += height)
            for (var x = 0; x <= pen.Width; x += width)
                pen.Draw($"M{x} {y - height / 2} L{x + width / 2} {y} L{x} {y + height / 2} L{x - width / 2} {y} Z", Second);
    }

    private static void Waves(KitPen pen)
    {
        // Lines sit 30 apart, from 70 to 220, while their thickness grows from 6 to 26, so the
        // gaps close towards the hem.
        for (var i = 0; i < 6; i++) Wave(pen, 70 + i * 30, 6 + i * 4);
    }

    private static void Wave(KitPen pen, float y, float thickness)
    {
        // Each piece is 64 wide, a rise and then the dip that t mirrors from it; four of them span
        // the 256 of the box.
        var crests = string.Concat(Enumerable.Range(0, 4).Select(_ => " q16 -16 32 0 t32 0"));
        pen.Line($"M0 {y}{crests}", thickness, Second);
    }

    /// <summary>Growing bands: two colours of a team that run into each other turn grey halfway.</summary>
    private static void Steps(KitPen pen)
    {
        // Bands start at 78, 105, 132, 159 and 186 and are 6 to 26 high, leaving gaps of 21, 16,
        // 11 and 6. The last ends at 212 and overlaps the block from 208, so the colour is solid
        // down to the hem.
        for (var i = 0; i < 5; i++) pen.Box(0, 78 + i * 27, 256, 6 + i * 5, Second);
        pen.Box(0, 208, 256, 32, Second);
    }

    private static void Strokes(KitPen pen)
    {
        for (var i = 0; i < 3; i++)
        {
            // Gives -60, 14 and 88: the first stroke begins outside the left edge and the last
            // ends at 286, beyond the right one.
            var x = i * 74 - 60;
            pen.Draw($"M{x} 238 L{x + 22} 214 L{x + 16} 204 L{x + 152} 22 L{x + 148} 10 L{x + 176} -8 L{x + 194} 2 L{x + 186} 16 L{x + 198} 22 L{x + 188} 38 L{x + 64} 206 L{x + 70} 216 L{x + 50} 246 Z", Second);
            pen.Line($"M{x + 74} 222 L{x + 206} 42 M{x - 2} 214 L{x + 126} 40", 4, Second);
        }
    }
}

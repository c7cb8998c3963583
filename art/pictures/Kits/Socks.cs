/*
 * Pairs each sock's leg pattern with a flag for the colour of its top. The leg is already filled
 * with First when a pattern runs, so an empty delegate means a plain leg.
 */
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>Every pair of socks by tag: the leg in a box of 128 x 104, and the colour of its folded top.</summary>
internal static class Socks
{
    public static IReadOnlyDictionary<string, (Action<KitPen> Leg, bool SecondTop)> All { get; } =
        new Dictionary<string, (Action<KitPen>, bool)>
        {
            ["plain"] = (_ => { }, false),
            ["turnover"] = (_ => { }, true),
            ["hoops"] = (pen =>
            {
                // Hoops at 14, 46 and 78, each 16 high.
                for (var y = 14f; y < 104; y += 32) pen.Box(0, y, 128, 16, Second);
            }, false),
            ["twin-band"] = (pen =>
            {
                pen.Box(0, 20, 128, 10, Second);
                pen.Box(0, 40, 128, 10, Second);
            }, false),
            ["shin-stripe"] = (pen => pen.Box(50, 0, 28, 104, Second), false),
            ["two-tone"] = (pen => pen.Box(0, 52, 128, 52, Second), false),
            ["chevron"] = (pen => pen.Line("M0 4 L64 44 L128 4 M0 36 L64 76 L128 36", 13, Second), false),
            ["diamonds"] = (pen =>
            {
                // Columns are centred on 0, 64 and 128, so the outer two show only half their
                // diamonds. The two in a column meet at 52.
                for (var x = 0; x <= 128; x += 64) pen.Draw($"M{x} 4 l14 24 l-14 24 l-14 -24 Z M{x} 52 l14 24 l-14 24 l-14 -24 Z", Second);
            }, false),
        };
}

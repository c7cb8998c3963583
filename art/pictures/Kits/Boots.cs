using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>Every pair of boots by tag: the outer side in a box of 256 x 80, toes to the right.</summary>
internal static class Boots
{
    public static IReadOnlyDictionary<string, Action<KitPen>> All { get; } = new Dictionary<string, Action<KitPen>>
    {
        ["plain"] = _ => { },
        ["stripes"] = pen => pen.Draw("M86 64 L110 16 H124 L100 64 Z M112 64 L136 16 H150 L126 64 Z M138 64 L162 16 H176 L152 64 Z", Second),
        ["bolt"] = pen => pen.Draw("M60 46 L124 12 L116 34 H182 L106 62 L116 42 Z", Second),
        ["heel"] = pen => pen.Draw("M0 0 H78 C96 20 92 44 72 64 H0 Z", Second),
        ["toe-cap"] = pen => pen.Draw("M256 0 H196 C176 20 176 44 190 64 H256 Z", Second),
        ["flame"] = pen => pen.Draw("M256 64 V10 C226 6 204 10 178 22 C192 24 196 28 190 32 C164 26 132 28 104 40 C126 40 138 44 136 48 C116 46 96 50 76 62 L80 64 Z", Second),
        ["speckle"] = Speckle,
    };

    private static void Speckle(KitPen pen)
    {
        var random = new Random(7);
        for (var i = 0; i < 90; i++)
        {
            var (x, y, r) = (random.Next(256), random.Next(64), random.Next(2, 6));
            pen.Draw($"M{x - r} {y} a{r} {r} 0 1 0 {r * 2} 0 a{r} {r} 0 1 0 {-r * 2} 0 Z", Second);
        }
    }
}

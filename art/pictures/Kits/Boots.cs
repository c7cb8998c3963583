using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>Every pair of boots by tag: the outer side in a box of 256 x 80, toes to the right. Above 24 a pattern would run across the instep.</summary>
internal static class Boots
{
    public static IReadOnlyDictionary<string, Action<KitPen>> All { get; } = new Dictionary<string, Action<KitPen>>
    {
        ["plain"] = _ => { },
        ["stripes"] = pen => pen.Draw("M60 60 L76 26 H104 L88 60 Z M110 60 L126 26 H154 L138 60 Z", Second),
        ["bolt"] = pen => pen.Draw("M66 44 L134 24 L126 36 H190 L112 60 L122 46 Z", Second),
        ["heel"] = pen => pen.Draw("M0 0 H70 L88 64 H0 Z", Second),
        ["toe-cap"] = pen => pen.Draw("M256 0 H176 L188 64 H256 Z", Second),
        ["flame"] = pen => pen.Draw("M256 64 V0 H206 C196 18 178 26 150 27 C162 31 166 35 160 39 C138 37 116 40 92 48 C112 48 122 54 120 64 Z", Second),
        ["speckle"] = Flecks,
    };

    /// <summary>A tidy row of large ones: small or scattered ones would look like dirt.</summary>
    private static void Flecks(KitPen pen)
    {
        for (var i = 0; i < 6; i++)
        {
            var height = 25 - i * 2;
            pen.Draw($"M{58 + i * 25} 57 l8 {-height} h15 l-8 {height} Z", Second, 4);
        }
    }
}

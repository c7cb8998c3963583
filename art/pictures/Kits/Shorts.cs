using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>Every pair of shorts by tag: what its front shows in a box of 192 x 104. The back mirrors it.</summary>
internal static class Shorts
{
    public static IReadOnlyDictionary<string, Action<KitPen>> All { get; } = new Dictionary<string, Action<KitPen>>
    {
        ["plain"] = _ => { },
        ["side-stripe"] = pen =>
        {
            pen.Box(0, 0, 22, 104, Second);
            pen.Box(170, 0, 22, 104, Second);
        },
        ["piping"] = pen => pen.Line("M9 0 V94 H92 L96 60 L100 94 H183 V0 M96 0 V60", 5, Second),
        ["hem"] = pen => pen.Box(0, 76, 192, 28, Second),
        ["waistband"] = pen => pen.Box(0, 0, 192, 30, Second),
        ["panels"] = pen => pen.Draw("M0 0 H12 L52 104 H0 Z M192 0 H180 L140 104 H192 Z", Second),
        ["halves"] = pen => pen.Box(0, 0, 96, 104, Second),
    };
}

using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Kits;

/// <summary>
/// Every pair of shorts by tag: what its front shows in a box of 192 x 104. The back mirrors it.
/// The cloth's outer edge runs from 26 at the waist to 6 at the hem: side patterns follow it.
/// </summary>
internal static class Shorts
{
    public static IReadOnlyDictionary<string, Action<KitPen>> All { get; } = new Dictionary<string, Action<KitPen>>
    {
        ["plain"] = _ => { },
        ["side-stripe"] = pen => pen.Draw("M0 0 H46 L34 88 H158 L146 0 H192 V104 H0 Z", Second),
        ["piping"] = pen =>
        {
            pen.Line("M38 0 L22 90 M154 0 L170 90 M96 0 V90", 13, Second);
            pen.Box(0, 86, 192, 18, Second);
        },
        ["hem"] = pen => pen.Box(0, 76, 192, 28, Second),
        ["waistband"] = pen => pen.Box(0, 0, 192, 30, Second),
        ["panels"] = pen => pen.Draw("M0 0 H32 L62 104 H0 Z M192 0 H160 L130 104 H192 Z", Second),
        ["halves"] = pen => pen.Box(0, 0, 96, 104, Second),
    };
}

using Zendria.Pictures.Masks;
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
        ["side-stripe"] = pen => pen.Draw("M0 0 H46 L43 18 L33 46 L25 104 H0 Z M192 0 H146 L149 18 L159 46 L167 104 H192 Z", Second),
        ["piping"] = pen => pen.Line("M28 0 L24 20 L13 48 L8 94 H92 L96 60 L100 94 H184 L179 48 L168 20 L164 0 M96 0 V60", 6, Second),
        ["hem"] = pen => pen.Box(0, 76, 192, 28, Second),
        ["waistband"] = pen => pen.Box(0, 0, 192, 30, Second),
        ["panels"] = pen => pen.Draw("M0 0 H32 L34 30 L60 104 H0 Z M192 0 H160 L158 30 L132 104 H192 Z", Second),
        ["halves"] = pen => pen.Box(0, 0, 96, 104, Second),
    };
}

using Zendria.Core.Customization;

namespace Zendria.Client.Foundation;

/// <summary>The colour operations of <see cref="Util"/>.</summary>
public static class ColorUtil
{
    private static readonly Color s_magenta = new(1, 0, 1);
    private static readonly Color s_yellow = new(1, 235 / 255f, 4 / 255f);
    private static readonly Color s_green = new(0, 1, 0);

    extension(Util)
    {
        public static float getLuma(Color c) => (0.3f * c.R) + (0.59f * c.G) + (0.11f * c.B);

        public static bool isBright(Color c) => Util.getLuma(c) > 0.75f;

        /// <summary>Magenta stands for a missing colour.</summary>
        public static Color fromPreset(PresetColor? pc) =>
            pc is null ? s_magenta : new Color(pc.R / 255f, pc.G / 255f, pc.B / 255f);

        /// <summary>The two colours of a team's shirt, and one that can be read on the first.</summary>
        public static void computeTeamColors(
            CustomizationInstance? teamCust, string cSet, out Color primary, out Color secondary, out Color contrast)
        {
            if (teamCust?.getSlotData("jersey-shirt", cSet) is not { } shirt)
            {
                (primary, secondary, contrast) = (s_magenta, new Color(0.5f, 1, 0.5f), Color.Black);
                return;
            }

            primary = Util.fromPreset(shirt.getColor("primary"));
            secondary = Util.fromPreset(shirt.getColor("secondary"));
            contrast = Util.isBright(primary) ? Color.Black : Color.White;
        }

        /// <summary>To CIE L*a*b*, as (L, a, b).</summary>
        public static Vector3 rgb2lab(Color c) => LabColor.FromRgb(new(c.R, c.G, c.B));

        public static Color lab2rgb(Vector3 lab) => LabColor.ToRgb(lab) is var rgb ? new(rgb.X, rgb.Y, rgb.Z) : default;

        /// <summary>The CIE94 difference of two (L, a, b). The first is the reference.</summary>
        public static float deltaE(Vector3 lab1, Vector3 lab2) => LabColor.Difference94(lab1, lab2);

        /// <summary>The CIEDE2000 difference of two (L, a, b).</summary>
        public static float deltaE2k(Vector3 lab1, Vector3 lab2) => LabColor.Difference2000(lab1, lab2);

        public static Vector3 RGBtoYUV(Color c) => new(
            (0.299f * c.R) + (0.587f * c.G) + (0.114f * c.B),
            (-0.14713f * c.R) - (0.28886f * c.G) + (0.436f * c.B),
            (0.615f * c.R) - (0.51499f * c.G) - (0.10001f * c.B));

        /// <summary>Sweeps between magenta and yellow, one way every fifth of a second.</summary>
        public static Color powerColor(float t)
        {
            var sweep = 5 * t;
            var part = sweep - MathF.Floor(sweep);
            return (int)sweep % 2 != 0 ? Color.Lerp(s_yellow, s_magenta, part) : Color.Lerp(s_magenta, s_yellow, part);
        }

        /// <summary>Pulses between yellow and green.</summary>
        public static Color xpColor(float t) => Color.Lerp(s_yellow, s_green, 0.5f + (0.5f * MathF.Sin(15 * t)));
    }
}

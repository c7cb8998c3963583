/*
 * Converts colours between RGB and Lab and measures the distance between two Lab colours. FromRgb
 * makes the channels linear, mixes them into XYZ, divides by the white point and compresses; ToRgb
 * undoes these steps in reverse order. Both differences expect Lab input and give 0 for equal
 * colours. Difference2000 keeps its angles in degrees, which Sin and Cos convert.
 */
using System.Numerics;

namespace Zendria.Core.Foundation;

/// <summary>CIE L*a*b* with the D65 white point, as (L, a, b), and how far two such colours look apart.</summary>
public static class LabColor
{
    private const float Threshold = 0.008856f;
    private const float Offset = 16f / 116;

    private static readonly Vector3 s_white = new(0.95047f, 1, 1.08883f);

    /// <param name="color">Red, green and blue, each from 0 to 1.</param>
    public static Vector3 FromRgb(Vector3 color)
    {
        var (r, g, b) = (ToLinear(color.X), ToLinear(color.Y), ToLinear(color.Z));
        var x = Compress(((0.4124f * r) + (0.3576f * g) + (0.1805f * b)) / s_white.X);
        // Needs no division, since the white point's Y is 1. White (1, 1, 1) gives about 1 for x,
        // y and z, hence L near 100 and a and b near 0.
        var y = Compress((0.2126f * r) + (0.7152f * g) + (0.0722f * b));
        var z = Compress(((0.0193f * r) + (0.1192f * g) + (0.9505f * b)) / s_white.Z);
        return new Vector3((116 * y) - 16, 500 * (x - y), 200 * (y - z));
    }

    public static Vector3 ToRgb(Vector3 lab)
    {
        var fy = (lab.X + 16) / 116;
        var x = s_white.X * Expand(fy + (lab.Y / 500));
        var y = Expand(fy);
        var z = s_white.Z * Expand(fy - (lab.Z / 200));
        return new Vector3(
            FromLinear((3.2406f * x) - (1.5372f * y) - (0.4986f * z)),
            FromLinear((-0.9689f * x) + (1.8758f * y) + (0.0415f * z)),
            FromLinear((0.0557f * x) - (0.2040f * y) + (1.0570f * z)));
    }

    /// <summary>CIE94 with the factors of the graphic arts. The first colour is the reference.</summary>
    public static float Difference94(Vector3 lab1, Vector3 lab2)
    {
        var c1 = Chroma(lab1.Y, lab1.Z);
        var deltaC = c1 - Chroma(lab2.Y, lab2.Z);
        var delta = lab1 - lab2;
        // What the chroma difference leaves of the a-b distance is the hue part. For (3, 4)
        // against grey that is 9 + 16 - 25 = 0; rounding could make it negative, so it is held at
        // 0.
        var squaredH = Math.Max((delta.Y * delta.Y) + (delta.Z * delta.Z) - (deltaC * deltaC), 0);
        // The scales use only the first colour's chroma, so swapping the arguments can change the
        // result.
        var scaledC = deltaC / (1 + (0.045f * c1));
        var scaleH = 1 + (0.015f * c1);
        return MathF.Sqrt((delta.X * delta.X) + (scaledC * scaledC) + (squaredH / (scaleH * scaleH)));
    }

    /// <summary>CIEDE2000.</summary>
    public static float Difference2000(Vector3 lab1, Vector3 lab2)
    {
        var meanPlainC = (Chroma(lab1.Y, lab1.Z) + Chroma(lab2.Y, lab2.Z)) / 2;
        // Runs from 1.5 for greyish colours down towards 1 for strong ones, and widens only the a
        // axis.
        var stretch = 1.5f - (0.5f * Saturation(meanPlainC));
        var (c1, h1) = ToPolar(lab1.Y * stretch, lab1.Z);
        var (c2, h2) = ToPolar(lab2.Y * stretch, lab2.Z);
        // A colour without chroma has no hue. With deltaH at 0 the hue terms vanish, so the mean
        // hue no longer matters.
        var isGrey = c1 * c2 == 0;

        var meanL = (lab1.X + lab2.X) / 2;
        var meanC = (c1 + c2) / 2;
        var meanH = isGrey ? 0 : MeanHue(h1, h2);
        var deltaH = isGrey ? 0 : 2 * MathF.Sqrt(c1 * c2) * Sin(HueStep(h1, h2) / 2);

        var t = 1 - (0.17f * Cos(meanH - 30)) + (0.24f * Cos(2 * meanH))
            + (0.32f * Cos((3 * meanH) + 6)) - (0.20f * Cos((4 * meanH) - 63));
        var fromMiddle = (meanL - 50) * (meanL - 50);
        var l = (lab2.X - lab1.X) / (1 + (0.015f * fromMiddle / MathF.Sqrt(20 + fromMiddle)));
        var c = (c2 - c1) / (1 + (0.045f * meanC));
        var h = deltaH / (1 + (0.015f * meanC * t));

        // Greatest, at 30 degrees, for a mean hue of 275, and fades quickly on both sides.
        var turn = 30 * MathF.Exp(-MathF.Pow((meanH - 275) / 25, 2));
        var blue = -Sin(2 * turn) * 2 * Saturation(meanC);
        return MathF.Sqrt(Math.Max((l * l) + (c * c) + (h * h) + (blue * c * h), 0));
    }

    private static float Chroma(float a, float b) => MathF.Sqrt((a * a) + (b * b));

    private static (float Chroma, float Hue) ToPolar(float a, float b)
    {
        var hue = float.RadiansToDegrees(MathF.Atan2(b, a));
        // Atan2 gives negative angles for negative b; -90 becomes 270.
        return (Chroma(a, b), hue < 0 ? hue + 360 : hue);
    }

    private static float Saturation(float chroma)
    {
        var power = MathF.Pow(chroma, 7);
        // The constant is 25 to the seventh power, so a chroma of 25 gives about 0.71.
        return MathF.Sqrt(power / (power + 6103515625f));
    }

    /// <summary>
    /// Takes the shorter way round the circle: from 350 to 10 is 20, not -340.
    /// </summary>
    private static float HueStep(float h1, float h2) => (h2 - h1) switch
    {
        < -180 and var step => step + 360,
        > 180 and var step => step - 360,
        var step => step,
    };

    private static float MeanHue(float h1, float h2)
    {
        var sum = h1 + h2;
        // Moves the mean onto the shorter arc: 300 and 20 give 340 instead of 160, and 350 and 30
        // give 10.
        if (Math.Abs(h1 - h2) > 180) sum += sum < 360 ? 360 : -360;

        return sum / 2;
    }

    private static float Sin(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));

    private static float Cos(float degrees) => MathF.Cos(float.DegreesToRadians(degrees));

    private static float ToLinear(float v) => v > 0.04045f ? MathF.Pow((v + 0.055f) / 1.055f, 2.4f) : v / 12.92f;

    /// <summary>
    /// Lab colours outside the RGB range are clamped, so they don't survive a round trip.
    /// </summary>
    private static float FromLinear(float v) =>
        Math.Clamp(v > 0.0031308f ? (1.055f * MathF.Pow(v, 1 / 2.4f)) - 0.055f : 12.92f * v, 0, 1);

    /// <summary>
    /// The straight line replaces the steep cube root near zero; both give about 0.207 at the
    /// threshold.
    /// </summary>
    private static float Compress(float t) => t > Threshold ? MathF.Cbrt(t) : (7.787f * t) + Offset;

    private static float Expand(float t)
    {
        // The threshold applies to the expanded value, so the cube is tested, not t.
        var cube = t * t * t;
        return cube > Threshold ? cube : (t - Offset) / 7.787f;
    }
}

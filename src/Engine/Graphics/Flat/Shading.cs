namespace Zendria.Engine.Graphics.Flat;

/// <summary>How drawn colours lose light: first towards a deeper tone of their own, warm like yellow's orange, then towards ink.</summary>
public static class Shading
{
    /// <summary>The dark blue of all outlines.</summary>
    public static readonly Color Ink = Color.Hex(0x1B2145);

    private const float Depth = 0.9f;
    private static readonly Vector3 s_gray = new(0.74f, 0.79f, 0.92f), s_vivid = new(0.98f, 0.88f, 0.84f);

    // Four tones: the mask's colours, and white where it has some of each. Light is their sum.
    private const string Source = """
        uniform half3 bright[4];
        uniform half3 deep[4];
        uniform half3 ink;
        half4 main(half4 mask) {
            if (mask.a <= 0) return half4(0);
            half3 tone = mask.rgb / mask.a;
            half white = min(tone.r, min(tone.g, tone.b));
            tone -= white;
            half sum = max(tone.r + tone.g + tone.b + white, 0.001);
            half light = min(sum, 1);
            half3 lit = (bright[0] * tone.r + bright[1] * tone.g + bright[2] * tone.b + bright[3] * white) / sum;
            half3 dark = (deep[0] * tone.r + deep[1] * tone.g + deep[2] * tone.b + deep[3] * white) / sum;
            half3 color = light > 0.5 ? mix(dark, lit, light * 2 - 1) : mix(ink, dark, light * 2);
            return half4(saturate(color) * mask.a, mask.a);
        }
        """;

    private static readonly Lazy<SKRuntimeEffect> s_effect = new(() =>
        SKRuntimeEffect.CreateColorFilter(Source, out var errors) ?? throw new InvalidOperationException(errors));

    /// <summary>The colour at half light.</summary>
    public static Vector3 Deepen(Vector3 color)
    {
        var most = MathF.Max(color.X, MathF.Max(color.Y, color.Z));
        if (most <= 0) return color;
        var pure = color / most;
        var vividness = 1 - MathF.Min(pure.X, MathF.Min(pure.Y, pure.Z));
        var deep = new Vector3(MathF.Pow(pure.X, 1 + Depth), MathF.Pow(pure.Y, 1 + Depth), MathF.Pow(pure.Z, 1 + Depth));
        return deep * most * Vector3.Lerp(s_gray, s_vivid, vividness);
    }

    /// <summary>Colours a mask whose red, green and blue pick these colours, whose white stays white and whose black is ink.</summary>
    public static SKColorFilter Filter(Color red, Color green, Color blue)
    {
        Vector3[] bright = [Lift(red), Lift(green), Lift(blue), Vector3.One];
        var effect = s_effect.Value;
        using var uniforms = new SKRuntimeEffectUniforms(effect);
        uniforms["bright"] = Flatten(bright);
        uniforms["deep"] = Flatten([.. bright.Select(Deepen)]);
        uniforms["ink"] = Flatten([Parts(Ink)]);
        return effect.ToColorFilter(uniforms);
    }

    /// <summary>Keeps very dark colours apart from the outlines.</summary>
    private static Vector3 Lift(Color color)
    {
        var parts = Parts(color);
        var light = Vector3.Dot(parts, new Vector3(0.3f, 0.59f, 0.11f));
        return parts + new Vector3(0.10f, 0.11f, 0.15f) * MathF.Max(0, 1 - light / 0.3f);
    }

    internal static Vector3 Parts(Color color) => Vector3.Clamp(new(color.R, color.G, color.B), Vector3.Zero, Vector3.One);

    private static float[] Flatten(Vector3[] colors) => [.. colors.SelectMany(color => (float[])[color.X, color.Y, color.Z])];
}

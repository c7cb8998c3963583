using SkiaSharp;

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Lays pictures onto a shape: "_MainTex" says for each of its points where to look in "_PrimTex" (red and green are
/// x and y, blue refines them by four bits each). "_MaskTex" holds the light in red (beyond four fifths it turns white),
/// the share of "_AuxTex" in place of "_PrimTex" in green, dark lines in blue, and the outline in alpha. The pictures are coloured like masks.
/// </summary>
internal static class MappedPicture
{
    private const string Source = """
        uniform shader look;
        uniform shader mask;
        uniform shader front;
        uniform shader side;
        uniform float2 mainSize;
        uniform float2 sideSize;
        uniform float3 red;
        uniform float3 green;
        uniform float3 blue;
        uniform float3 ink;

        half4 main(float2 p) {
            half4 cover = mask.eval(p);
            if (cover.a <= 0) return half4(0);
            cover.rgb /= cover.a;
            float3 at = floor(float3(look.eval(p).rgb) * 255 + 0.5);
            float2 fine = float2(floor(at.b / 16), mod(at.b, 16)) / 16;
            float2 uv = (at.rg + fine) / 256;
            float3 tone = mix(float3(front.eval(uv * mainSize).rgb), float3(side.eval(uv * sideSize).rgb), float(cover.g));
            float3 color = clamp(tone.r * red + tone.g * green + tone.b * blue, 0, 1);
            color = min(color * min(float(cover.r) * 1.25, 1) * 1.12, 1);
            color = mix(color, float3(1), clamp(float(cover.r) * 5 - 4, 0, 1));
            return half4(half3(mix(color, ink, float(cover.b))) * cover.a, cover.a);
        }
        """;

    private static readonly Color s_ink = Color.Hex(0x1B2145);

    public static void Apply(SKPaint paint, Material material, SKRect target)
    {
        if (material.GetTexture("_MainTex") is not { } look || material.GetTexture("_MaskTex") is not { } mask
            || material.GetTexture("_PrimTex") is not { } main) return;
        var side = material.GetTexture("_AuxTex") ?? main;
        using var builder = SKRuntimeEffect.BuildShader(Source);
        // Places must not blend into each other, all else may.
        using var lookShader = Stretch(look, target, SKFilterMode.Nearest);
        using var maskShader = Stretch(mask, target, SKFilterMode.Linear);
        using var mainShader = Stretch(main, null, SKFilterMode.Linear);
        using var sideShader = Stretch(side, null, SKFilterMode.Linear);
        (builder.Children["look"], builder.Children["mask"]) = (lookShader, maskShader);
        (builder.Children["front"], builder.Children["side"]) = (mainShader, sideShader);
        builder.Uniforms["mainSize"] = new SKSize(main.Width, main.Height);
        builder.Uniforms["sideSize"] = new SKSize(side.Width, side.Height);
        builder.Uniforms["red"] = Parts(material.GetColor(FlatShaders.Red));
        builder.Uniforms["green"] = Parts(material.GetColor(FlatShaders.Green));
        builder.Uniforms["blue"] = Parts(material.GetColor(FlatShaders.Blue));
        builder.Uniforms["ink"] = Parts(s_ink);
        paint.Shader = builder.Build();
    }

    private static SKShader Stretch(Texture texture, SKRect? target, SKFilterMode filter)
    {
        var image = FlatCopy.Of(texture);
        var scale = target is { } box ? SKMatrix.CreateScale(box.Width / image.Width, box.Height / image.Height) : SKMatrix.Identity;
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(filter), scale);
    }

    private static float[] Parts(Color color) => [color.R, color.G, color.B];
}

namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Lays pictures onto a shape: "_MainTex" says for each of its points where to look in "_PrimTex" (red and green are
/// x and y, blue refines them by four bits each). "_MaskTex" holds the light in red (beyond four fifths it turns white),
/// the share of "_AuxTex" in place of "_PrimTex" in green, dark lines in blue, and the outline in alpha. The pictures are coloured like masks.
/// </summary>
internal sealed class MappedPicture
{
    private static readonly Vector4 s_ink = Parts(Shading.Ink);

    private readonly Pixels _places, _mask, _front, _side;
    private readonly Vector4 _red, _green, _blue, _deepRed, _deepGreen, _deepBlue;

    private MappedPicture(Material material, Texture places, Texture mask, Texture front)
    {
        (_places, _mask, _front) = (new Pixels(places), new Pixels(mask), new Pixels(front));
        _side = material.GetTexture("_AuxTex") is { } side ? new Pixels(side) : _front;
        _red = Parts(material.GetColor(FlatShaders.Red));
        _green = Parts(material.GetColor(FlatShaders.Green));
        _blue = Parts(material.GetColor(FlatShaders.Blue));
        (_deepRed, _deepGreen, _deepBlue) = (Deepen(_red), Deepen(_green), Deepen(_blue));
    }

    public static void Apply(SKPaint paint, Material material, SKRect target, float scale)
    {
        if (material.GetTexture("_MainTex") is not { } places || material.GetTexture("_MaskTex") is not { } mask
            || material.GetTexture("_PrimTex") is not { } front) return;
        var (width, height) = (Math.Max(1, (int)MathF.Round(target.Width * scale)), Math.Max(1, (int)MathF.Round(target.Height * scale)));
        using var image = new MappedPicture(material, places, mask, front).Paint(width, height);
        paint.Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScaleTranslation(target.Width / width, target.Height / height, target.Left, target.Top));
    }

    /// <summary>Places can't be blended, and reduced masks lose their lines: each pixel is the mean of several finished colours instead.</summary>
    private unsafe SKImage Paint(int width, int height)
    {
        var fineness = Math.Clamp(2 * _mask.Width / Math.Max(width, height), 1, 3);
        var step = new Vector2(1f / (width * fineness), 1f / (height * fineness));
        using var bitmap = new SKBitmap(FlatFormat.Of(width, height));
        var colors = (uint*)bitmap.GetPixels();
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) colors[y * width + x] = Pixels.Pack(Mean(x, y, fineness, step));
        });
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private Vector4 Mean(int x, int y, int fineness, Vector2 step)
    {
        var sum = Vector4.Zero;
        for (var j = 0; j < fineness; j++)
        for (var i = 0; i < fineness; i++)
            sum += At(new Vector2(x * fineness + i + 0.5f, y * fineness + j + 0.5f) * step);
        return sum / (fineness * fineness);
    }

    /// <summary>The finished colour, multiplied by its alpha, at a point of the unit square.</summary>
    private Vector4 At(Vector2 point)
    {
        var cover = _mask.Blend(point);
        if (cover.W <= 0) return Vector4.Zero;
        var (light, sleeve, line) = (cover.X / cover.W, cover.Y / cover.W, cover.Z / cover.W);
        var color = line < 1 ? Lit(Cloth(_places.PlaceAt(point), sleeve), light) : s_ink;
        return (Vector4.Lerp(color, s_ink, line) with { W = 1 }) * cover.W;
    }

    private (Vector4 Bright, Vector4 Deep) Cloth(Vector2 place, float sleeve)
    {
        var tone = sleeve < 1 ? _front.Blend(place) : Vector4.Zero;
        if (sleeve > 0) tone = Vector4.Lerp(tone, _side.Blend(place), sleeve);
        return (
            Vector4.Clamp((tone.X * _red + tone.Y * _green + tone.Z * _blue) * 1.12f, Vector4.Zero, Vector4.One),
            Vector4.Clamp(tone.X * _deepRed + tone.Y * _deepGreen + tone.Z * _deepBlue, Vector4.Zero, Vector4.One));
    }

    private static Vector4 Lit((Vector4 Bright, Vector4 Deep) cloth, float light)
    {
        var share = MathF.Min(light * 2.5f, 2);
        // The darkest folds keep their colour: lines are drawn apart.
        var shown = share > 1 ? Vector4.Lerp(cloth.Deep, cloth.Bright, share - 1) : Vector4.Lerp(cloth.Deep, s_ink, (1 - share) * 0.3f);
        return light > 0.8f ? Vector4.Lerp(shown, Vector4.One, MathF.Min(light * 5 - 4, 1)) : shown;
    }

    private static Vector4 Deepen(Vector4 color) => new(Shading.Deepen(new(color.X, color.Y, color.Z)), 1);

    private static Vector4 Parts(Color color) => new(color.R, color.G, color.B, 1);
}

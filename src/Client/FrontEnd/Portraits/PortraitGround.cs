/*
 * Paints two textures in memory, grey beams and a glow, and puts them on images behind a player.
 * Each is painted when first needed and then shared by all its images, so a colour belongs on the
 * image and not in the texture.
 */
using SkiaSharp;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>Beams of light behind a player. Its colour comes on top.</summary>
public static class PortraitGround
{
    private const int Width = 256, Height = 320;

    private static readonly Lazy<PaintedTexture> s_picture = new(static () => PaintedTexture.Create("Portrait ground", Width, Height, Paint));

    private static readonly Lazy<PaintedTexture> s_light = new(static () => PaintedTexture.Create("Light behind a portrait", Width, Height, PaintLight));

    public static RawImage Add(SceneObject parent) => parent.AddGroup("Ground").AddComponent<RawImage>(static image =>
        (image.Texture, image.Color, image.CatchesPointer) = (s_picture.Value, Theme.Colors.Sky, false));

    /// <summary>Shines on the wall behind the player. Unlike the wall it takes no colour: the plain ones need it.</summary>
    public static void AddLight(RawImage ground)
    {
        var light = ground.Object.AddGroup("Light");
        light.AddComponent<RawImage>(static image => (image.Texture, image.CatchesPointer) = (s_light.Value, false));
        // First among the children of the ground, so it lies behind whatever was added there
        // before.
        light.SiblingIndex = 0;
    }

    private static void PaintLight(SKCanvas canvas)
    {
        // The same corners as in Paint, or the light would stand out over those of the wall.
        using var edge = new SKRoundRect(SKRect.Create(Width, Height), 26);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        using var light = Brush.Fill(SKColors.White);
        // The radius is 0.62 * 320 = 198, but the lower corners are about 226 from the centre.
        // Clamp fills what lies beyond with the outer colour, which still has an alpha of 0x38.
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Width / 2f, Height * 0.42f), Height * 0.62f, [new SKColor(0x9CFFFFE0), new SKColor(0x38A8E8FF)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Width, Height, light);
    }

    private static void Paint(SKCanvas canvas)
    {
        using var edge = new SKRoundRect(SKRect.Create(Width, Height), 26);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        // Greys have no hue of their own, so the tint of the image decides it.
        Sunburst.Paint(canvas, SKRect.Create(Width, Height), Color.Hex(0xEEEEEE), Color.Hex(0xA8A8A8));
    }
}

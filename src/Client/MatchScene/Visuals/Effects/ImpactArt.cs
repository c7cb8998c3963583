/*
 * Paints the textures for ImpactEffects with Skia. Each property paints on its first read and
 * keeps the result, so later impacts share the same texture.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>The pictures of an impact, painted when the first match needs them.</summary>
internal static class ImpactArt
{
    private const int Size = 256, Spikes = 11;
    private const float Middle = Size / 2f;

    /// <summary>
    /// Nearly solid up to 0.55 of the radius and clear at the edge, so the square of the picture
    /// does not show. It is white, and the dust's gradients bring the colour.
    /// </summary>
    public static Texture Puff => field ??= PaintedTexture.Create("Puff", 128, 128, static canvas =>
    {
        using var cloud = new SKPaint { IsDither = true };
        cloud.Shader = SKShader.CreateRadialGradient(
            new SKPoint(64, 64), 64, [SKColors.White, SKColors.White.WithAlpha(230), SKColors.White.WithAlpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(cloud);
    });

    /// <summary>A comic's star, white inside and golden at its points.</summary>
    public static Texture Star => field ??= PaintedTexture.Create("Star", Size, Size, static canvas =>
    {
        using var star = Shapes.Build(static path =>
        {
            for (var i = 0; i < 2 * Spikes; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / Spikes);
                // Odd points are the notches at 52. Even ones are the spikes, long at 122 and
                // short at 96 in turn; as 11 is odd, two long ones meet at the start. All stay
                // within the half size of 128.
                var reach = i % 2 == 1 ? 52 : i % 4 == 0 ? 122 : 96;
                var point = new SKPoint(Middle + cos * reach, Middle + sin * reach);
                if (i == 0) path.MoveTo(point);
                else path.LineTo(point);
            }
            path.Close();
        });
        using var light = new SKPaint { IsAntialias = true };
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Middle, Middle), Middle, [SKColors.White, SKColors.White, new SKColor(0xFFFFD23E)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(star, light);
    });

    public static Texture Wave => field ??= PaintedTexture.Create("Wave", Size, Size, static canvas =>
    {
        using var ring = Brush.Stroke(SKColors.White, 14, 3);
        // A radius of 108 leaves 20 pixels to the edge as room for the stroke's outer half.
        canvas.DrawCircle(Middle, Middle, 108, ring);
    });
}

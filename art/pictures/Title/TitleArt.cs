/*
 * Composes two JPEG pictures from three photographs of one view: one with the actors, one with the
 * empty arena. Paint works from back to front: PaintGround blurs the stand and adds the light,
 * PaintFarPaper strews small paper, then come the actors and a few larger papers, and PaintFrame
 * shades the whole last. The order matters, as each step paints over what lies below. The
 * photographs have to measure Width by Size, since they are drawn unscaled from the top left.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Title;

/// <summary>Turns photographs into the title picture: the crowd lies out of focus, light falls in from behind the stand and paper rains.</summary>
internal static class TitleArt
{
    /// <summary>Of the square with the heroes, which is as high as the whole picture.</summary>
    public const int Size = 1400;

    /// <summary>Right of that square, wide windows show more of the stadium.</summary>
    public const int Width = Size * 7 / 5;

    /// <summary>Where the stand ends and the grass begins.</summary>
    private const float GrassFrom = 0.6f;

    private static readonly uint[] s_papers = [0xFFFFD447, 0xFFE8373E, 0xFF2A78F0, 0xFFFFFFFF, 0xFF8BE85A, 0xFFB78BFF];

    public static void Paint(SKBitmap all, SKBitmap arena, SKBitmap actors, string folder)
    {
        Save("title", canvas =>
        {
            PaintGround(canvas, all, arena);
            PaintFarPaper(canvas);
            // The blurred stand and the far paper have covered the upper parts of the actors, so
            // they are drawn again, sharp, from the photograph whose background is clear.
            canvas.DrawBitmap(actors, 0, 0, SKSamplingOptions.Default);
            PaintPaper(canvas, 26, 21, 5, 9);
        });
        Save("title-empty", canvas =>
        {
            PaintGround(canvas, arena, arena);
            PaintFarPaper(canvas);
        });

        void Save(string name, Action<SKCanvas> paint)
        {
            using var picture = new SKBitmap(new SKImageInfo(Width, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
            using (var canvas = new SKCanvas(picture))
            {
                paint(canvas);
                PaintFrame(canvas);
            }
            PictureFile.SaveJpeg(picture, Path.Combine(folder, name + ".jpg"));
        }
    }

    private static void PaintGround(SKCanvas canvas, SKBitmap sharp, SKBitmap arena)
    {
        canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default);
        using (var layer = new SKPaint())
        {
            // The fade below works on alpha, so the blurred arena needs a layer of its own;
            // without it, DstIn would also wipe out the sharp photograph.
            canvas.SaveLayer(layer);
            using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(5, 5) };
            canvas.DrawBitmap(arena, 0, 0, SKSamplingOptions.Default, blur);
            using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn };
            // Black keeps the blurred arena and transparent drops it: with a Size of 1400 it is
            // whole down to 756 and gone from 882, where the sharp grass shows.
            fade.Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, Size * (GrassFrom - 0.06f)), new SKPoint(0, Size * (GrassFrom + 0.03f)), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp);
            canvas.DrawPaint(fade);
            canvas.Restore();
        }
        PaintLight(canvas);
    }

    // The evening sun stands behind the goal.
    private static void PaintLight(SKCanvas canvas)
    {
        var sun = new SKPoint(Size * 0.5f, Size * 0.3f);
        using var glow = new SKPaint { BlendMode = SKBlendMode.Screen };
        glow.Shader = SKShader.CreateRadialGradient(
            sun, Size * 0.62f, [new SKColor(0xC8FFD98A), new SKColor(0x60FFA85A), new SKColor(0x00FF8A4A)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
        using var beams = new SKPaint { BlendMode = SKBlendMode.Screen, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12) };
        beams.Shader = SKShader.CreateRadialGradient(sun, Size * 0.8f, [new SKColor(0x58FFF3C8), new SKColor(0x00FFF3C8)], SKShaderTileMode.Clamp);
        const int count = 13;
        for (var i = 0; i < count; i++)
        {
            // Each beam fills 0.42 of its share of the circle: the first runs from 0.1 to about
            // 0.30 radians, the second starts at about 0.58. Their far edges lie beyond 0.8 of
            // Size, where the gradient has faded out.
            var (from, to) = (MathF.Tau * i / count + 0.1f, MathF.Tau * (i + 0.42f) / count + 0.1f);
            using var beam = Shapes.Build(path =>
            {
                path.MoveTo(sun);
                path.LineTo(sun + new SKPoint(MathF.Cos(from) * Size, MathF.Sin(from) * Size));
                path.LineTo(sun + new SKPoint(MathF.Cos(to) * Size, MathF.Sin(to) * Size));
                path.Close();
            });
            canvas.DrawPath(beam, beams);
        }
    }

    private static void PaintFarPaper(SKCanvas canvas)
    {
        PaintPaper(canvas, 150, 7, 3, 11);
        canvas.Save();
        // PaintPaper covers one square only, so a second one starts at its right edge; with
        // another seed it doesn't repeat the first, and what passes Width is cut off.
        canvas.Translate(Size, 0);
        PaintPaper(canvas, 150, 8, 3, 11);
        canvas.Restore();
    }

    private static void PaintPaper(SKCanvas canvas, int count, int seed, float smallest, float largest)
    {
        // The fixed seed gives the same paper on every run. An added, removed or reordered call to
        // random changes all that follow.
        var random = new Random(seed);
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < count; i++)
        {
            var size = smallest + (largest - smallest) * random.NextSingle();
            paint.Color = new SKColor(s_papers[random.Next(s_papers.Length)]).WithAlpha((byte)(170 + random.Next(80)));
            canvas.Save();
            canvas.Translate(random.NextSingle() * Size, random.NextSingle() * Size * 0.72f);
            canvas.RotateDegrees(random.Next(360));
            canvas.DrawRoundRect(-size, -size * 0.55f, size * 2, size * 1.1f * (0.35f + random.NextSingle() * 0.65f), 2, 2, paint);
            canvas.Restore();
        }
    }

    // Darker above and below, where the game writes.
    private static void PaintFrame(SKCanvas canvas)
    {
        using var shade = new SKPaint { IsDither = true };
        shade.Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Size), [new SKColor(0x702B3FA8), new SKColor(0x002B3FA8), new SKColor(0x00142050), new SKColor(0xB0142050)], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(shade);
    }
}

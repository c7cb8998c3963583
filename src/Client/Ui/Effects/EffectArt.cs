using SkiaSharp;

namespace Zendria.Client.Ui.Effects;

/// <summary>The small white pictures that particles are made of. They are painted at their first use.</summary>
internal static class EffectArt
{
    /// <summary>Frames of one turn of a piece of paper.</summary>
    public const int PaperFrames = 12;

    /// <summary>Kinds of paper, a row of frames for each.</summary>
    public const int PaperKinds = 3;

    private const int PaperSize = 48;

    private static readonly Lazy<Texture> s_paper = new(static () => PaintedTexture.Create("Paper", PaperSize * PaperFrames, PaperSize * PaperKinds, DrawPaper));
    private static readonly Lazy<Texture> s_spark = new(static () => PaintedTexture.Create("Spark", 64, 64, DrawSpark));
    private static readonly Lazy<Texture> s_ray = new(static () => PaintedTexture.Create("Ray", 64, 256, DrawRay));

    public static Texture Paper => s_paper.Value;

    public static Texture Spark => s_spark.Value;

    /// <summary>A beam that widens and fades from the bottom up.</summary>
    public static Texture Ray => s_ray.Value;

    private static void DrawPaper(SKCanvas canvas)
    {
        using var strip = Shapes.Round(-8, -19, 16, 38, 2);
        using var disc = Shapes.Circle(0, 0, 15);
        using var star = Shapes.Star(0, 0, 20, 10, 3);
        SKPath[] kinds = [strip, disc, star];
        for (var row = 0; row < PaperKinds; row++)
        for (var frame = 0; frame < PaperFrames; frame++)
            DrawTurned(canvas, kinds[row], (frame + 0.5f) * PaperSize, (row + 0.5f) * PaperSize, frame * MathF.Tau / PaperFrames);
    }

    // The back is darker than the front, and edge-on the paper catches the light.
    private static void DrawTurned(SKCanvas canvas, SKPath shape, float x, float y, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle + 0.2f);
        var light = (cos > 0 ? 0.88f : 0.72f) + 0.12f * Math.Abs(sin);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, cos);
        using var paint = Brush.Fill(new Color(light, light, light).ToSkia());
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    private static void DrawSpark(SKCanvas canvas)
    {
        using var glow = new SKPaint { IsAntialias = true };
        glow.Shader = SKShader.CreateRadialGradient(
            new SKPoint(32, 32), 31, [SKColors.White, new SKColor(0xB0FFFFFF), new SKColor(0x30FFFFFF), SKColors.White.WithAlpha(0)],
            [0.1f, 0.24f, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
    }

    private static void DrawRay(SKCanvas canvas)
    {
        using var beam = Shapes.Svg("M27 250 L8 8 H56 L37 250 Z");
        using var light = Brush.Fill(SKColors.White, 4);
        light.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, 256), [SKColors.White.WithAlpha(0), SKColors.White], SKShaderTileMode.Clamp);
        canvas.DrawPath(beam, light);
    }
}

/*
 * Paints a shaded ground over the whole box, then lays white wedges over it that run from the
 * middle out past the corners.
 */
using SkiaSharp;

namespace Zendria.Client.Ui.Effects;

/// <summary>Beams of light from behind whoever stands before them.</summary>
public static class Sunburst
{
    private const int Beams = 11;

    public static void Paint(SKCanvas canvas, SKRect box, Color upper, Color lower)
    {
        using var ground = Brush.Shade(box.Top, box.Bottom, upper.ToSkia(), lower.ToSkia());
        canvas.DrawRect(box, ground);
        // The farthest corner is only half a diagonal away: in a box of 300 by 400 that is 250,
        // against a reach of 700.
        var (reach, middle) = (box.Width + box.Height, new SKPoint(box.MidX, box.MidY));
        using var beams = Shapes.Build(path =>
        {
            for (var i = 0; i < Beams; i++)
            {
                path.MoveTo(middle);
                path.LineTo(At(middle, reach, i));
                // Half a step on, so a beam is as wide as the gap after it, about 16.4 degrees.
                path.LineTo(At(middle, reach, i + 0.5f));
                path.Close();
            }
        });
        using var light = Brush.Fill(SKColors.White);
        light.Shader = SKShader.CreateRadialGradient(
            middle, reach * 0.5f, [new SKColor(0x70FFFFFF), new SKColor(0x18FFFFFF)], SKShaderTileMode.Clamp);
        canvas.DrawPath(beams, light);
    }

    private static SKPoint At(SKPoint middle, float reach, float beam)
    {
        var (sin, cos) = MathF.SinCos(beam * MathF.Tau / Beams + 0.15f);
        return new SKPoint(middle.X + cos * reach, middle.Y + sin * reach);
    }
}

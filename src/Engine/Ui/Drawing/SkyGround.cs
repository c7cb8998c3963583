/*
 * Paints an opaque glow, then lays tilted bands of faint white over it, clipped just past the box.
 * Beyond its type, only the size goes into the key, because the graphic's colour plays no part in
 * the painting.
 */
namespace Zendria.Engine.Ui;

/// <summary>The sky-blue ground behind all flat screens: a glow from above and slanted bands of light.</summary>
public sealed class SkyGround : PaintedGraphic
{
    private static readonly SKColor s_glow = new(0xFF6C9DFB);
    private static readonly SKColor s_deep = new(0xFF2740AE);

    public static void PaintOn(SKCanvas canvas, SKRect box)
    {
        DrawSky(canvas, box);
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(box, 2, 2));
        canvas.RotateDegrees(-18, box.MidX, box.MidY);
        using var band = Brush.Fill(new SKColor(0x0CFFFFFF));
        // Bands begin and end one box height beyond the sides, so the tilt bares neither side. A
        // box of 400 by 200 gets six, at -200, -50, 100, 250, 400 and 550.
        for (var x = -box.Height; x < box.Width + box.Height; x += 150) canvas.DrawRect(x, -box.Height, 70, box.Height * 3, band);
        canvas.Restore();
    }

    protected override PictureKey Describe(DrawContext context) =>
        new(typeof(SkyGround), Width: context.Box.Width, Height: context.Box.Height);

    protected override void Paint(SKCanvas canvas, SKRect box) => PaintOn(canvas, box);

    // Painted small and enlarged: a glow has no details to lose.
    private static void DrawSky(SKCanvas canvas, SKRect box)
    {
        const float size = 0.25f;
        // The added pixel keeps a tiny box from giving an empty bitmap; 400 by 200 becomes 101 by
        // 51.
        using var bitmap = new SKBitmap(FlatFormat.Of((int)(box.Width * size) + 1, (int)(box.Height * size) + 1));
        using (var small = new SKCanvas(bitmap))
        using (var sky = new SKPaint { IsDither = true })
        {
            var center = new SKPoint(box.MidX * size, box.Height * 0.22f * size);
            sky.Shader = SKShader.CreateRadialGradient(center, box.Height * 0.85f * size, [s_glow, s_deep], SKShaderTileMode.Clamp);
            small.DrawPaint(sky);
        }
        canvas.DrawBitmap(bitmap, SKRect.Inflate(box, 2, 2), new SKSamplingOptions(SKFilterMode.Linear));
    }
}

using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Engine.Ui;

/// <summary>What images share: a texture, a material and a colour that multiplies.</summary>
public abstract class PictureGraphic : PaintedGraphic
{
    private static readonly object s_plain = new();

    public Material? Material { get; set; }

    protected abstract Texture? Shown { get; }

    protected abstract int Look { get; }

    protected sealed override PictureKey Describe(DrawContext context)
    {
        var variant = HashCode.Combine(Look, Shown?.Version, Material, Material?.Version);
        return new PictureKey((object?)Shown ?? s_plain, "", (uint)Face, variant, context.Box.Width, context.Box.Height);
    }

    protected sealed override void Paint(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Shown == null ? Face : SKColors.White };
        FlatShaders.Apply(paint, Material, box);
        if (Shown != null && Face != SKColors.White) Brush.Tint(paint, Face);
        Paint(canvas, box, paint);
    }

    protected abstract void Paint(SKCanvas canvas, SKRect box, SKPaint paint);

    /// <summary>Smooth when enlarged, and without glitter when reduced.</summary>
    protected static void DrawPart(SKCanvas canvas, SKImage image, SKRect source, SKRect target, SKPaint paint)
    {
        if (paint.Shader != null) canvas.DrawRect(target, paint);
        else canvas.DrawImage(image, source, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    private SKColor Face => (ShownColor with { A = 1 }).ToSkia();
}

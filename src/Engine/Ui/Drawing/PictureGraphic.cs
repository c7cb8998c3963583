namespace Zendria.Engine.Ui;

/// <summary>What images share: a texture, a material and a colour that multiplies.</summary>
public abstract class PictureGraphic : PaintedGraphic
{
    private static readonly object s_plain = new();
    private static readonly SKSamplingOptions s_enlarging = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions s_reducing = new(SKFilterMode.Linear, SKMipmapMode.Linear);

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
        box = Fit(box);
        using var paint = new SKPaint { IsAntialias = true, Color = Shown == null ? Face : SKColors.White };
        FlatShaders.Apply(paint, Material, box, canvas.TotalMatrix.MapRadius(1));
        if ((Shown != null || paint.Shader != null) && Face != SKColors.White) Brush.Tint(paint, Face);
        Paint(canvas, box, paint);
    }

    /// <summary>The part of the element's rectangle that the picture takes.</summary>
    protected virtual SKRect Fit(SKRect box) => box;

    protected abstract void Paint(SKCanvas canvas, SKRect box, SKPaint paint);

    /// <summary>Smooth when enlarged, and without glitter when reduced.</summary>
    protected static void DrawPart(SKCanvas canvas, SKImage image, SKRect source, SKRect target, SKPaint paint)
    {
        if (paint.Shader != null) canvas.DrawRect(target, paint);
        else canvas.DrawImage(image, source, target, IsReduced(canvas.TotalMatrix, source, target) ? s_reducing : s_enlarging, paint);
    }

    // Looking up reduced copies takes ten times as long, even where none is needed.
    private static bool IsReduced(in SKMatrix matrix, SKRect source, SKRect target) =>
        matrix.MapRadius(target.Width) < source.Width - 0.5f || matrix.MapRadius(target.Height) < source.Height - 0.5f;

    private SKColor Face => (ShownColor with { A = 1 }).ToSkia();
}

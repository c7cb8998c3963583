namespace Zendria.Engine.Graphics.Flat;

/// <summary>Short names for the few kinds of paint that all flat pictures are made of.</summary>
public static class Brush
{
    public static SKPaint Fill(SKColor color, float blur = 0) => new()
    {
        Color = color,
        IsAntialias = true,
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
    };

    public static SKPaint Stroke(SKColor color, float width, float blur = 0)
    {
        var paint = Fill(color, blur);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    public static SKPaint Shade(float top, float bottom, SKColor upper, SKColor lower)
    {
        var paint = Fill(SKColors.White);
        paint.IsDither = true;
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, bottom), [upper, lower], SKShaderTileMode.Clamp);
        return paint;
    }

    /// <summary>
    /// Fills a rectangle from one colour at the top to another at the bottom. In memory, stretching a strip of one
    /// pixel takes a tenth of the time that a gradient does.
    /// </summary>
    public static void DrawShade(SKCanvas canvas, SKRect rect, SKColor upper, SKColor lower)
    {
        var height = Math.Max(1, (int)MathF.Ceiling(rect.Height));
        using var bitmap = new SKBitmap(FlatFormat.Of(1, height));
        using (var strip = new SKCanvas(bitmap))
        using (var shade = Shade(0, height, upper, lower))
            strip.DrawRect(0, 0, 1, height, shade);
        bitmap.SetImmutable();
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, rect, default(SKSamplingOptions));
    }

    /// <summary>For a layer or picture that is multiplied by a colour.</summary>
    public static SKPaint Tint(SKColor color)
    {
        var paint = new SKPaint();
        Tint(paint, color);
        return paint;
    }

    public static void Tint(SKPaint paint, SKColor color)
    {
        var tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        paint.ColorFilter = paint.ColorFilter is { } first ? SKColorFilter.CreateCompose(tint, first) : tint;
    }
}

using SkiaSharp;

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

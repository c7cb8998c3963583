namespace Zendria.Engine.Ui;

/// <summary>Hides what its object's children draw outside of the rectangle. Disabled, it lets them spill.</summary>
public sealed class Mask : Component
{
    private static readonly SKPaint s_fade = new()
    {
        BlendMode = SKBlendMode.DstIn,
        Shader = SKShader.CreateLinearGradient(default, new SKPoint(0, 1), [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp),
    };

    public float Radius { get; set; }

    /// <summary>Height of the strip along the upper edge in which the children fade out, in canvas units.</summary>
    public float FadeAbove { get; set; }

    /// <summary>The same along the lower edge.</summary>
    public float FadeBelow { get; set; }

    /// <summary>Returns false if nothing remains to be seen.</summary>
    internal bool Clip(DrawContext context)
    {
        var bounds = context.Matrix.MapRect(context.Box);
        var canvas = context.Canvas;
        if (Radius > 0 || context.Matrix.SkewX != 0)
        {
            canvas.SetMatrix(context.Matrix);
            using var shape = new SKRoundRect(context.Box, Radius);
            canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
            canvas.ResetMatrix();
        }
        else
        {
            // Whole pixels: a soft edge would make every drawing inside slower.
            bounds = SKRectI.Round(bounds);
            canvas.ClipRect(bounds);
        }
        context.Clip = SKRect.Intersect(context.Clip, bounds);
        return !context.Clip.IsEmpty;
    }

    /// <summary>Splits the rectangle's pixels into the fading strips and what lies between them.</summary>
    internal (SKRect Above, SKRect Middle, SKRect Below) Split(DrawContext context)
    {
        var bounds = (SKRect)SKRectI.Round(context.Matrix.MapRect(context.Box));
        var scale = Math.Abs(context.Matrix.ScaleY);
        var top = bounds.Top + MathF.Round(Math.Min(FadeAbove * scale, bounds.Height / 2));
        var bottom = bounds.Bottom - MathF.Round(Math.Min(FadeBelow * scale, bounds.Height / 2));
        return (bounds with { Bottom = top }, bounds with { Top = top, Bottom = bottom }, bounds with { Top = bottom });
    }

    /// <summary>Lets what was drawn into a layer fade towards one edge of the strip.</summary>
    internal static void Fade(SKCanvas canvas, SKRect strip, bool upwards)
    {
        canvas.Translate(0, upwards ? strip.Top : strip.Bottom);
        canvas.Scale(1, upwards ? strip.Height : -strip.Height);
        canvas.DrawRect(strip.Left, 0, strip.Width, 1, s_fade);
        canvas.ResetMatrix();
    }
}

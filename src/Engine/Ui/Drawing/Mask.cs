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

    /// <summary>The same along the left edge, for what scrolls sideways.</summary>
    public float FadeLeft { get; set; }

    public float FadeRight { get; set; }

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
    internal (SKRect Middle, SKRect Above, SKRect Below, SKRect Left, SKRect Right) Split(DrawContext context)
    {
        var bounds = (SKRect)SKRectI.Round(context.Matrix.MapRect(context.Box));
        var scale = Math.Abs(context.Matrix.ScaleY);
        // What goes on beyond the sides of the window needs no end.
        var (left, right) = (bounds.Left > 0 ? FadeLeft : 0, bounds.Right < context.Width ? FadeRight : 0);
        var middle = new SKRect(
            bounds.Left + Pixels(left, bounds.Width), bounds.Top + Pixels(FadeAbove, bounds.Height),
            bounds.Right - Pixels(right, bounds.Width), bounds.Bottom - Pixels(FadeBelow, bounds.Height));
        return (middle, bounds with { Bottom = middle.Top }, bounds with { Top = middle.Bottom },
            middle with { Left = bounds.Left, Right = middle.Left }, middle with { Left = middle.Right, Right = bounds.Right });

        float Pixels(float fade, float room) => MathF.Round(Math.Min(fade * scale, room / 2));
    }

    /// <summary>Lets what was drawn into a layer fade towards one edge of the strip.</summary>
    internal static void Fade(SKCanvas canvas, SKRect strip, Vector2 outwards)
    {
        // The gradient runs down a square of one unit, which is laid over the strip.
        canvas.SetMatrix(outwards switch
        {
            { Y: > 0 } => new SKMatrix(strip.Width, 0, strip.Left, 0, strip.Height, strip.Top, 0, 0, 1),
            { Y: < 0 } => new SKMatrix(strip.Width, 0, strip.Left, 0, -strip.Height, strip.Bottom, 0, 0, 1),
            { X: < 0 } => new SKMatrix(0, strip.Width, strip.Left, strip.Height, 0, strip.Top, 0, 0, 1),
            _ => new SKMatrix(0, -strip.Width, strip.Right, strip.Height, 0, strip.Top, 0, 0, 1),
        });
        canvas.DrawRect(0, 0, 1, 1, s_fade);
        canvas.ResetMatrix();
    }
}

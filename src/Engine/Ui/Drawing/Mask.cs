using SkiaSharp;
using Zendria.Engine.Scenes;

namespace Zendria.Engine.Ui;

/// <summary>Hides what its object's children draw outside of the rectangle. Disabled, it lets them spill.</summary>
public sealed class Mask : Component
{
    public float Radius { get; set; }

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
}

namespace Zendria.Engine.Ui;

/// <summary>
/// A graphic that is costly to paint. It is painted once for each look and size and shown as a picture from then on;
/// while its look changes every frame it is painted afresh instead.
/// </summary>
public abstract class PaintedGraphic : Graphic
{
    private const int RestlessFrames = 3, FramesToRest = 10;

    private Picture? _picture;
    private PictureKey _key;
    private float _scale;
    private int _changedAt = -RestlessFrames;
    private int _drawnAt;
    private bool _isRestless;
    private bool _isResizing;
    private Action<SKCanvas, SKRect>? _paint;

    /// <summary>What decides the look, for an element of this size.</summary>
    protected abstract PictureKey Describe(DrawContext context);

    /// <summary>How far the picture reaches beyond the rectangle, in canvas units.</summary>
    protected virtual float Spill => 0;

    protected abstract void Paint(SKCanvas canvas, SKRect box);

    protected internal override void Draw(DrawContext context)
    {
        var matrix = context.Matrix;
        var scale = MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY);
        var alpha = AlphaIn(context);
        if (alpha <= 0 || scale <= 0 || context.Box.Width <= 0 || context.Box.Height <= 0 || IsOutside(context, matrix)) return;
        var key = Describe(context);
        if (FindPicture(context.Pictures, key, scale) is { } picture) Show(context, picture, matrix, alpha);
        else PaintNow(context, matrix, alpha);
    }

    private bool IsOutside(DrawContext context, in SKMatrix matrix)
    {
        var box = context.Box;
        box.Inflate(Spill, Spill);
        return !matrix.MapRect(box).IntersectsWith(context.Clip);
    }

    private Picture? FindPicture(PictureCache cache, in PictureKey key, float scale)
    {
        if (cache.Frame != _drawnAt || _key != key) NoticeChange(cache.Frame, key, scale);
        if (_picture is { IsDropped: false } shown && (shown.Scale == scale || _isResizing && IsNear(shown.Scale, scale)))
            return Use(shown, cache);
        // Screens come in larger than they stay.
        if (_picture != null) cache.Outgrow(_picture);
        _picture = cache.Find(key, scale);
        if (_picture == null && !_isRestless)
            _picture = cache.Add(key, scale, Spill, _paint ??= Paint);
        return _picture == null ? null : Use(_picture, cache);
    }

    // Once a frame: what crosses the fading edge of a mask is drawn more often, and would seem to be at rest.
    private void NoticeChange(int frame, in PictureKey key, float scale)
    {
        (_isResizing, _scale, _drawnAt) = (scale != _scale, scale, frame);
        // A film that changes every few frames doesn't rest in between.
        _isRestless = (_isRestless || _key != key) && frame - _changedAt < (_isRestless ? FramesToRest : RestlessFrames);
        if (_key != key) (_key, _changedAt, _picture) = (key, frame, null);
    }

    // While an element grows or shrinks, its last picture will do unless it would look coarse.
    private static bool IsNear(float painted, float wanted) => wanted < painted * 1.3f && wanted > painted * 0.3f;

    private static Picture Use(Picture picture, PictureCache cache)
    {
        picture.LastUse = cache.Time;
        return picture;
    }

    private static void Show(DrawContext context, Picture picture, in SKMatrix matrix, float alpha)
    {
        var paint = context.Fade(alpha);
        var upright = matrix.SkewX == 0 && matrix.SkewY == 0 && matrix.ScaleX == picture.Scale && matrix.ScaleY == picture.Scale;
        if (upright)
        {
            // Whole pixels keep texts sharp, and copying without a filter is many times as fast.
            context.Canvas.DrawImage(
                picture.Image, MathF.Round(matrix.TransX) - picture.Margin, MathF.Round(matrix.TransY) - picture.Margin, default(SKSamplingOptions), paint);
            return;
        }
        var size = 1 / picture.Scale;
        context.Canvas.SetMatrix(matrix.PreConcat(SKMatrix.CreateScale(size, size)));
        context.Canvas.DrawImage(picture.Image, -picture.Margin, -picture.Margin, new SKSamplingOptions(SKFilterMode.Linear), paint);
        context.Canvas.ResetMatrix();
    }

    private void PaintNow(DrawContext context, in SKMatrix matrix, float alpha)
    {
        var canvas = context.Canvas;
        var state = alpha < 1 ? canvas.SaveLayer(context.Fade(alpha)) : canvas.Save();
        canvas.SetMatrix(matrix);
        Paint(canvas, context.Box);
        canvas.RestoreToCount(state);
    }
}

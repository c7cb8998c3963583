namespace Zendria.Engine.Ui;

/// <summary>Shows a texture or a part of it; nothing without one.</summary>
public class RawImage : PictureGraphic
{
    public Texture? Texture { get; set; }

    /// <summary>The part to show, as fractions from the lower left corner.</summary>
    public Rect UvRect { get; set; } = new(0, 0, 1, 1);

    protected override Texture? Shown => Texture;

    protected override int Look => UvRect.GetHashCode();

    protected virtual Rect FindPart(SKSize space) => UvRect;

    protected sealed override void Paint(SKCanvas canvas, SKRect box, SKPaint paint)
    {
        if (Texture is not { } texture) return;
        var image = FlatCopy.Of(texture);
        var part = FindPart(box.Size);
        var (min, max) = (part.Min, part.Max);
        var source = new SKRect(min.X * image.Width, (1 - max.Y) * image.Height, max.X * image.Width, (1 - min.Y) * image.Height);
        DrawPart(canvas, image, source, box, paint);
    }
}

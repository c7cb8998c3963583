namespace Zendria.Engine.Ui;

/// <summary>Shows a sprite. Without one it is a plain rectangle of its colour.</summary>
public sealed class Image : PictureGraphic
{
    public Sprite? Sprite { get; set; }

    /// <summary>Keeps the sprite's proportions instead of filling the rectangle.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>Pixels along the sprite's edges that don't stretch.</summary>
    public int Slice { get; set; }

    protected override Texture? Shown => Sprite?.Texture;

    protected override int Look => HashCode.Combine(Sprite?.Rect, KeepsAspect, Slice);

    // What a material draws by itself is square.
    protected override SKRect Fit(SKRect box) => KeepsAspect && Sprite is null && Material is not null ? box.AspectFit(new SKSize(1, 1)) : box;

    protected override void Paint(SKCanvas canvas, SKRect box, SKPaint paint)
    {
        if (Sprite is not { } sprite)
        {
            canvas.DrawRect(box, paint);
            return;
        }
        var image = FlatCopy.Of(sprite.Texture);
        var (min, max) = (sprite.Rect.Min, sprite.Rect.Max);
        var source = new SKRect(min.X, image.Height - max.Y, max.X, image.Height - min.Y);
        if (Slice > 0) DrawSliced(canvas, image, source, box, paint);
        else DrawPart(canvas, image, source, KeepsAspect ? box.AspectFit(source.Size) : box, paint);
    }

    private void DrawSliced(SKCanvas canvas, SKImage image, SKRect source, SKRect box, SKPaint paint)
    {
        using var part = image.Subset(SKRectI.Round(source));
        var center = new SKRectI(Slice, Slice, part.Width - Slice, part.Height - Slice);
        canvas.DrawImageNinePatch(part, center, box, SKFilterMode.Linear, paint);
    }
}

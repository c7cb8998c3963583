namespace Zendria.Engine.Ui;

/// <summary>Where and how the current element is drawn. One instance serves the whole tree.</summary>
public sealed class DrawContext : IDisposable
{
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private byte _opacity = 255;
    private float _height;

    internal DrawContext(PictureCache pictures) => Pictures = pictures;

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Product of the groups' alphas above the element.</summary>
    public float Alpha { get; internal set; }

    /// <summary>False below a group that takes no input.</summary>
    public bool Interactable { get; internal set; }

    /// <summary>From the element to the picture: its own origin is its upper left corner, y down.</summary>
    public SKMatrix Matrix { get; private set; }

    /// <summary>The element's size in canvas units.</summary>
    public SKRect Box { get; private set; }

    internal PictureCache Pictures { get; }

    /// <summary>Pixels that can be seen at all.</summary>
    internal SKRect Clip { get; set; }

    /// <summary>The picture's width in pixels.</summary>
    internal int Width { get; private set; }

    internal void Begin(SKCanvas canvas, int width, int height)
    {
        Canvas = canvas;
        (Width, _height) = (width, height);
        Clip = new SKRect(0, 0, width, height);
        (Alpha, Interactable) = (1, true);
    }

    internal void Enter(RectTransform transform)
    {
        var (rect, world) = (transform.Rect, transform.Matrix);
        var corner = Vector3.Transform(new Vector3(rect.Min.X, rect.Max.Y, 0), world);
        Matrix = new SKMatrix(world.M11, -world.M21, corner.X, -world.M12, world.M22, _height - corner.Y, 0, 0, 1);
        Box = new SKRect(0, 0, rect.Width, rect.Height);
    }

    /// <summary>A paint for pictures, with this opacity.</summary>
    internal SKPaint Fade(float alpha)
    {
        var opacity = SkiaColors.ToByte(alpha);
        if (opacity != _opacity) _paint.Color = SKColors.White.WithAlpha(opacity);
        _opacity = opacity;
        return _paint;
    }

    public void Dispose()
    {
        _paint.Dispose();
        Pictures.Dispose();
    }
}

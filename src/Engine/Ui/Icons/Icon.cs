namespace Zendria.Engine.Ui.Icons;

/// <summary>A picture of the interface, drawn by code.</summary>
public sealed class Icon
{
    private const int Pixels = 256;

    private readonly Action<SKCanvas> _paint;
    private Sprite? _sprite;

    internal Icon(string name, Action<SKCanvas> paint)
    {
        Name = name;
        _paint = paint;
    }

    public string Name { get; }

    /// <summary>The icon for image elements, large enough for any place in the interface.</summary>
    public Sprite Sprite => _sprite ??= MakeSprite();

    public void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / IconBrush.Box, box.Height / IconBrush.Box);
        _paint(canvas);
        canvas.Restore();
    }

    private Sprite MakeSprite()
    {
        var texture = new PaintedTexture(Pixels, Pixels) { Name = Name };
        texture.Paint(canvas => Paint(canvas, new SKRect(0, 0, Pixels, Pixels)));
        return new Sprite(texture);
    }
}

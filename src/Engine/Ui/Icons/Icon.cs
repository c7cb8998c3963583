using SkiaSharp;

namespace Zendria.Engine.Ui.Icons;

/// <summary>A picture of the interface, drawn by code.</summary>
public sealed class Icon
{
    private readonly Action<SKCanvas> _paint;

    internal Icon(string name, Action<SKCanvas> paint)
    {
        Name = name;
        _paint = paint;
    }

    public string Name { get; }

    public void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / IconBrush.Box, box.Height / IconBrush.Box);
        _paint(canvas);
        canvas.Restore();
    }
}

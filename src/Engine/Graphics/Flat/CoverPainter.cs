namespace Zendria.Engine.Graphics.Flat;

/// <summary>Fills a space of any shape with one picture, and cuts off what stands out.</summary>
public static class CoverPainter
{
    public static void Paint(SKCanvas canvas, SKImage picture, SKRect box)
    {
        var scale = Math.Max(box.Width / picture.Width, box.Height / picture.Height);
        var part = new SKSize(box.Width / scale, box.Height / scale);
        var source = SKRect.Create((picture.Width - part.Width) / 2, (picture.Height - part.Height) / 2, part.Width, part.Height);
        canvas.DrawImage(picture, source, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}

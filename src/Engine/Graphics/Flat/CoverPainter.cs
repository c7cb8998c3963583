namespace Zendria.Engine.Graphics.Flat;

/// <summary>Fills a space of any shape with one picture, and cuts off what stands out.</summary>
public static class CoverPainter
{
    /// <summary>The lower edge's share of what a wide space cuts off in height: there is more to see on the ground than in the sky.</summary>
    public const float CutBelow = 0.41f;

    public static void Paint(SKCanvas canvas, SKImage picture, SKRect box)
    {
        var scale = Math.Max(box.Width / picture.Width, box.Height / picture.Height);
        var part = new SKSize(box.Width / scale, box.Height / scale);
        var source = SKRect.Create((picture.Width - part.Width) / 2, (picture.Height - part.Height) * (1 - CutBelow), part.Width, part.Height);
        canvas.DrawImage(picture, source, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}

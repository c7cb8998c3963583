namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// Fills a space of any shape with one picture, and cuts off what stands out. Its subject stands in the square at its left.
/// Where the picture goes on to the right, that square goes aside in a wide space.
/// </summary>
public static class CoverPainter
{
    /// <summary>How far, as a share of the space's width.</summary>
    private const float Aside = 0.17f;

    /// <summary>The lower edge's share of what a wide space cuts off in height: there is more to see on the ground than in the sky.</summary>
    private const float CutBelow = 0.41f;

    /// <summary>In a space that is wider still, the subject would lose its head.</summary>
    private const float WidestShape = 16 / 9f;

    public static void Paint(SKCanvas canvas, SKImage picture, SKRect box) =>
        canvas.DrawImage(picture, FindPart(picture.Info.Size, box.Size), box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    /// <summary>What is seen of a picture, from its upper left corner.</summary>
    public static SKRect FindPart(SKSize picture, SKSize space)
    {
        var (side, shape) = (picture.Height, space.Width / space.Height);
        var width = shape > 1 ? Math.Min(picture.Width, side * Math.Max(1, shape / WidestShape)) : side * shape;
        var left = (side - width) / 2 + (shape > 1 ? width * Aside : 0);
        var height = width / shape;
        return SKRect.Create(Math.Clamp(left, 0, picture.Width - width), (side - height) * (1 - CutBelow), width, height);
    }
}

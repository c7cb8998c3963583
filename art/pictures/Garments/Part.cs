using SkiaSharp;

namespace Zendria.Pictures.Garments;

/// <summary>
/// A piece of a flat garment. Its outline lies in the icon box; <paramref name="Corner"/>, <paramref name="Right"/> and
/// <paramref name="Down"/> span a parallelogram there that shows the rectangle <paramref name="Place"/> of the kit layout.
/// </summary>
internal sealed record Part(string Outline, SKRect Place, SKPoint Corner, SKPoint Right, SKPoint Down, bool IsSleeve = false, float Light = 1)
{
    /// <summary>The point of the kit layout that a point of the garment shows.</summary>
    public SKPoint Find(SKPoint point)
    {
        var (across, along, offset) = (Right - Corner, Down - Corner, point - Corner);
        var area = across.X * along.Y - across.Y * along.X;
        var x = (offset.X * along.Y - offset.Y * along.X) / area;
        var y = (across.X * offset.Y - across.Y * offset.X) / area;
        return new SKPoint(
            Place.Left + Math.Clamp(x, 0, 1) * Place.Width, Place.Top + Math.Clamp(y, 0, 1) * Place.Height);
    }
}

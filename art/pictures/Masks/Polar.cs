using SkiaSharp;

namespace Zendria.Pictures.Masks;

internal static class Polar
{
    /// <summary>A point around the box's middle; 0 degrees is up.</summary>
    public static SKPoint Around(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(MaskPen.Box / 2 + radius * sin, MaskPen.Box / 2 - radius * cos);
    }
}

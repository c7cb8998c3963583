/*
 * Converts engine colours to Skia's; ToByte clamps to 0..1 and rounds to the nearest, so 0.5 gives
 * 128.
 */
namespace Zendria.Engine.Graphics.Flat;

public static class SkiaColors
{
    public static SKColor ToSkia(this Color color)
    {
        var (r, g, b, a) = color.ToBytes();
        return new SKColor(r, g, b, a);
    }

    internal static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}

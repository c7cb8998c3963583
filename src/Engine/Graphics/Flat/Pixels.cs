namespace Zendria.Engine.Graphics.Flat;

/// <summary>
/// A texture's pixels for reading at points of the unit square: red, green, blue and alpha from 0 to 1.
/// Only for the moment: they are those of its <see cref="FlatCopy"/>.
/// </summary>
internal sealed unsafe class Pixels
{
    private static readonly int s_red = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? 16 : 0;

    private readonly uint* _pixels;
    private readonly int _height;

    public Pixels(Texture texture)
    {
        using var pixels = FlatCopy.Of(texture).PeekPixels();
        (Width, _height) = (pixels.Width, pixels.Height);
        _pixels = (uint*)pixels.GetPixels();
    }

    public int Width { get; }

    public static uint Pack(Vector4 color)
    {
        var bytes = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X << s_red | (uint)bytes.Y << 8 | (uint)bytes.Z << (16 - s_red) | (uint)bytes.W << 24;
    }

    /// <summary>The four nearest pixels, mixed.</summary>
    public Vector4 Blend(Vector2 point)
    {
        var (x, y) = (Math.Clamp(point.X * Width - 0.5f, 0, Width - 1), Math.Clamp(point.Y * _height - 0.5f, 0, _height - 1));
        var (left, top) = ((int)x, (int)y);
        var start = top * Width + left;
        var right = left < Width - 1 ? 1 : 0;
        var below = top < _height - 1 ? Width : 0;
        var (a, b, c, d) = (_pixels[start], _pixels[start + right], _pixels[start + below], _pixels[start + below + right]);
        // Most of a drawing is plain.
        if (a == b && a == c && a == d) return Unpack(a);
        return Vector4.Lerp(Vector4.Lerp(Unpack(a), Unpack(b), x - left), Vector4.Lerp(Unpack(c), Unpack(d), x - left), y - top);
    }

    /// <summary>The place that the nearest pixel names: eight bits in red and green, four more for each in blue.</summary>
    public Vector2 PlaceAt(Vector2 point)
    {
        var pixel = _pixels[Math.Min((int)(point.Y * _height), _height - 1) * Width + Math.Min((int)(point.X * Width), Width - 1)];
        var (red, green, blue) = (pixel >> s_red & 255, pixel >> 8 & 255, pixel >> (16 - s_red) & 255);
        return new Vector2(red << 4 | blue >> 4, green << 4 | blue & 15) / 4096;
    }

    private static Vector4 Unpack(uint pixel) =>
        new Vector4(pixel >> s_red & 255, pixel >> 8 & 255, pixel >> (16 - s_red) & 255, pixel >> 24) / 255;
}

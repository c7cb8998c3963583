namespace Zendria.Engine.Graphics;

/// <summary>A texture painted pixel by pixel. New ones are transparent.</summary>
public sealed class PixelTexture(int width, int height) : Texture
{
    private readonly byte[] _pixels = new byte[width * height * 4];

    public override int Width => width;

    public override int Height => height;

    public static PixelTexture Filled(int width, int height, Color color)
    {
        var texture = new PixelTexture(width, height);
        texture.Paint((_, _) => color);
        return texture;
    }

    /// <summary>Asks for the colour of every pixel; y counts from the bottom.</summary>
    public void Paint(Func<int, int, Color> colorAt)
    {
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
        {
            var at = ((height - 1 - y) * width + x) * 4;
            (_pixels[at], _pixels[at + 1], _pixels[at + 2], _pixels[at + 3]) = colorAt(x, y).ToBytes();
        }
        MarkChanged();
    }

    public override void CopyPixels(Span<byte> rgba) => _pixels.CopyTo(rgba);
}

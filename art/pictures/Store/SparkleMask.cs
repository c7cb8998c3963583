using SkiaSharp;

namespace Zendria.Pictures.Store;

/// <summary>Finds where a picture is bright enough to glitter: the grid's width and height, then x, y from the top and size of each point.</summary>
internal static class SparkleMask
{
    private const int Grid = 32;
    private const float Bright = 0.8f;

    public static byte[] Find(SKBitmap picture)
    {
        using var small = PictureFile.Resize(picture, Grid, Grid);
        var mask = new List<byte> { Grid, Grid };
        for (var y = 0; y < Grid; y++)
        {
            for (var x = 0; x < Grid; x++)
            {
                var color = small.GetPixel(x, y);
                var light = color.Alpha < 250 ? 0 : (0.5f * color.Red + 0.4f * color.Green + 0.1f * color.Blue) / 255;
                if (light > Bright) mask.AddRange([(byte)x, (byte)y, (byte)(255 * Math.Min(1, 0.4f + 3 * (light - Bright)))]);
            }
        }
        return [.. mask];
    }
}

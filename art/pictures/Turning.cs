using SkiaSharp;

namespace Zendria.Pictures;

internal static class Turning
{
    /// <summary>Draws turned round a point: the middle of a box of 256 x 256, unless told otherwise.</summary>
    public static void Turned(this SKCanvas canvas, float degrees, Action draw, float x = 128, float y = 128)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees, x, y);
        draw();
        canvas.Restore();
    }
}

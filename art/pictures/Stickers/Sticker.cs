using SkiaSharp;

namespace Zendria.Pictures.Stickers;

/// <summary>
/// A sticker's frames, each drawn in the icon box: the time runs from 0 to 1 over all of them. The thumbnail shows
/// the frame that tells most.
/// </summary>
internal sealed record Sticker(Action<SKCanvas, float> Draw, int Frames = 1, int ThumbFrame = 0)
{
    public Sticker(Action<SKCanvas> draw) : this((canvas, _) => draw(canvas))
    {
    }

    /// <summary>Cells along each side of the sheet.</summary>
    public int Grid => Frames == 1 ? 1 : 4;
}

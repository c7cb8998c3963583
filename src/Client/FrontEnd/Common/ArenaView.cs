using SkiaSharp;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>An arena's picture across the whole width of its place, whose height decides how much is seen above and below the boards.</summary>
public sealed class ArenaView : RawImage
{
    // Of the picture: what is left of its frame at each side, and the height of the boards' upper edge.
    private const float Side = 0.02f, Boards = 0.53f;

    protected override Rect FindPart(SKSize space)
    {
        if (Texture is not { } picture) return UvRect;
        var width = 1 - 2 * Side;
        var height = Math.Min(width, width * picture.Width / picture.Height * space.Height / space.Width);
        return new Rect(Side, Math.Clamp(Boards - height / 2, Side, 1 - Side - height), width, height);
    }
}

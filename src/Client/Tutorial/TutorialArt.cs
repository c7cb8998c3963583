/*
 * Paints the sprites that the tutorial points with, from vector shapes in fixed pixel sizes. Tail,
 * ring and frame are held once for everybody, while arrows are painted on demand and kept by their
 * proportions.
 */
using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Tutorial;

/// <summary>What the tutorial points with.</summary>
internal static class TutorialArt
{
    private const int Width = 256, Height = 512;

    public const int FrameSlice = 46;

    private static readonly Dictionary<int, Sprite> s_arrows = [];

    /// <summary>The bubble's own tail, as long as an arrow: it only tells of what the message speaks.</summary>
    public static Sprite Tail { get; } = new(PaintedTexture.Create("Tutorial tail", Width, Height, PaintTail));

    public static Sprite Ring { get; } = new(PaintedTexture.Create("Tutorial ring", Width, Width, PaintRing));

    /// <summary>Like the ring, for buttons.</summary>
    public static Sprite Frame { get; } = new(PaintedTexture.Create("Tutorial frame", 2 * FrameSlice + 8, 2 * FrameSlice + 8, PaintFrame));

    /// <summary>Its point touches the upper edge. Long ones have no longer head.</summary>
    public static Sprite GetArrow(Vector2 size)
    {
        // Height over width, rounded to a whole number and at least 2. A size of 100 by 320 gives
        // 3, hence a texture of 256 by 768 whose shaft ends at 756; 100 by 300 shares it.
        var shape = Math.Max(2, (int)MathF.Round(size.Y / size.X));
        if (!s_arrows.TryGetValue(shape, out var arrow))
            s_arrows[shape] = arrow = new(PaintedTexture.Create($"Tutorial arrow {shape}", Width, shape * Width, canvas => PaintArrow(canvas, shape * Width - 12)));
        return arrow;
    }

    private static void PaintArrow(SKCanvas canvas, int end)
    {
        // Only the shaft's end varies. The head stays between 12 and 146.
        using var arrow = Shapes.Svg($"M128 12 L226 146 L164 146 L154 {end} L102 {end} L92 146 L30 146 Z").Softened(14);
        canvas.Solid(arrow, 0xFFFFF27A, 0xFFF2901C);
    }

    private static void PaintTail(SKCanvas canvas)
    {
        using var tail = Shapes.Svg("M128 12 L246 500 L10 500 Z").Softened(14);
        canvas.Solid(tail, (uint)Theme.Colors.Cream.ToSkia(), (uint)Theme.Colors.Cream.ToSkia());
    }

    private static void PaintFrame(SKCanvas canvas)
    {
        const int side = 2 * FrameSlice + 8;
        // The corners end at 12 + 28 = 40, within the 46 of FrameSlice, so the 8 pixels in the
        // middle hold only straight edges.
        using var frame = Shapes.Round(12, 11, side - 24, side - 24, 28).Stroked(12);
        using var outline = Brush.Stroke(IconBrush.Ink, 7);
        canvas.DrawPath(frame, outline);
        // Comes after the outline, to cover the half of it that lies inside the frame.
        canvas.Flat(frame, 0xFFFFC83A);
    }

    private static void PaintRing(SKCanvas canvas)
    {
        using var ring = Shapes.Circle(128, 124, 98).Stroked(22);
        canvas.Solid(ring, 0xFFFFF27A, 0xFFF2901C);
    }
}

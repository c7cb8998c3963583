/*
 * Paints a card with round corners: beams in two colours, the caller's drawing, then a rim on top.
 * Of picks the colours and the rim for a player and hands them to Paint, which takes any other
 * drawing as well.
 */
using SkiaSharp;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Model;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Store;

/// <summary>A square card for the store's large tiles: somebody or something before beams of light.</summary>
internal static class Card
{
    private const int Size = 320;

    /// <summary>Better players have a golden edge.</summary>
    public static SKBitmap Of(PlayerType type, SKBitmap whole)
    {
        // The first three letters of the tag choose the colours, so a shorter tag throws; an
        // unknown start gets yellow.
        var (upper, lower) = type.Tag[..3] switch
        {
            "atk" => (0xFFFFA58A, 0xFFE0474C),
            "def" => (0xFF9AD0FF, 0xFF3A6BE0),
            "glk" => (0xFFD3B0FF, 0xFF7A48D8),
            _ => (0xFFFFE08A, 0xFFF0992C),
        };
        // From his head to below his shirt.
        return Paint(new SKColor(upper), new SKColor(lower), type.ProgressionLevel > 0, canvas => canvas.DrawReduced(whole, SKRect.Create(-12, 2, 344, 482)));
    }

    public static SKBitmap Paint(SKColor upper, SKColor lower, bool isGolden, Action<SKCanvas> draw) => PictureFile.Paint(Size, Size, canvas =>
    {
        using var edge = new SKRoundRect(SKRect.Create(Size, Size), 30);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        Sunburst.Paint(canvas, SKRect.Create(Size, Size), ToColor(upper), ToColor(lower));
        draw(canvas);
        // Inset by half the stroke of 10, so the rim fills the outer 10 units along the sides and
        // the clip doesn't halve it.
        using var rim = Shapes.Round(5, 5, Size - 10, Size - 10, 26);
        using var line = Brush.Stroke(new SKColor(isGolden ? 0xFFFFD03C : 0x90FFFFFF), 10);
        canvas.DrawPath(rim, line);
    });

    private static Color ToColor(SKColor color) => Color.Hex((uint)color & 0xFFFFFF);
}

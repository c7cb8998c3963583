/*
 * Adds a way to write one outlined word on a canvas, with a new style and text block on every
 * call.
 */
using SkiaSharp;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Pictures.Stickers;

internal static class Lettering
{
    private static readonly Color s_ink = Color.Hex(0x1B2145);

    /// <summary>A word in the game's display letters, around a point of the icon box.</summary>
    public static void Word(this SKCanvas canvas, string text, float x, float y, float size, uint color, float turn = 0)
    {
        // The mask drops the opacity: 0xFFFFD95A becomes 0xFFD95A.
        var style = new TextStyle(FontFace.Display, size, Color.Hex(color & 0xFFFFFF)) { Outline = 0.2f, OutlineColor = s_ink, Drop = 0.06f };
        var block = new TextBlock();
        block.Lay(text, style, size, 1000, false);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        // The box is centred on the origin, so the turn goes round the middle of the word.
        TextPainter.Paint(canvas, block, style, new SKRect(-200, -100, 200, 100), TextAlign.Center);
        canvas.Restore();
    }
}

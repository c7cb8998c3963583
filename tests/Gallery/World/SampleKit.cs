/*
 * Paints a kit texture from two colours and a number. Paint covers the sheet with the main colour
 * and lays stripes, trim and boots over it at fixed places that must fit the bodies' texture
 * layout. PaintNumber comes last, so that the number lies on top of the stripes.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Gallery.World;

/// <summary>A plain kit with a number, so that figures can be shown without a team.</summary>
internal static class SampleKit
{
    private const int Size = 512;

    public static Texture Paint(Color main, Color second, int number, bool striped)
    {
        var kit = new PaintedTexture(Size, Size);
        kit.Paint(canvas =>
        {
            canvas.Clear(main.ToSkia());
            using var trim = Brush.Fill(second.ToSkia());
            if (striped)
            {
                // Eight stripes, the first at 20 and the last at 468, which ends at 494 and so
                // stays on the sheet.
                for (var x = 20; x < Size; x += 64) canvas.DrawRect(x, 0, 26, 240, trim);
            }

            canvas.DrawRect(256, 240, 256, 64, trim);
            canvas.DrawRect(0, 328, 384, 104, trim);
            using var boots = Brush.Fill(new SKColor(0xFFFF6A3C));
            // Begins at 432, where the trim above ends.
            canvas.DrawRect(0, 432, 384, 80, boots);
            PaintNumber(canvas, number, main);
        });
        return kit;
    }

    private static void PaintNumber(SKCanvas canvas, int number, Color border)
    {
        // The digits are white, so on white stripes only the outline, a darkened main colour, sets
        // them off.
        var style = new TextStyle(FontFace.Display, 104, Color.White)
        {
            Outline = 0.13f, OutlineColor = Color.Lerp(border, Color.Black, 0.45f),
        };
        var text = new TextBlock();
        // Fitted into the same 140 by 110 that it is painted in, without a line break, so two
        // digits stay side by side.
        text.Fit($"{number}", style, 140, 110, wrap: false);
        TextPainter.Paint(canvas, text, style, SKRect.Create(314, 78, 140, 110), TextAlign.Center);
    }
}

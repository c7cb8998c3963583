/*
 * Draws the parts of a face that the stickers combine: first Head, then eyes, brows, mouth and
 * drops over it, in the units of a box of 256. Eyes, open mouths and drops are stroked in ink
 * before they are filled, so the fill covers the inner half of the stroke and an outline stays
 * around it. Nothing is kept between calls; the caller's arguments set the expression.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Icons;

namespace Zendria.Pictures.Stickers;

/// <summary>The hero of all stickers: a football with a face, in the icon box. Eyes and mouth are drawn over it.</summary>
internal static class BallFace
{
    public const uint Ink = Glyphs.Ink, White = 0xFFFFFFFF, Tear = 0xFF58C4FF, Tongue = 0xFFFF6F7E, Mouth = 0xFF7A1C34;

    public static void Head(SKCanvas canvas, uint upper = 0xFFFFFFFF, uint lower = 0xFFC3CDEA)
    {
        using var ball = Shapes.Circle(128, 128, 104);
        canvas.Solid(ball, upper, lower);
        canvas.Save();
        // The clip trims the patches, which begin above the ball at y 6, and the shading square to
        // the ball's circle; Restore lifts it before the face is drawn.
        canvas.ClipPath(ball, SKClipOperation.Intersect, true);
        // The patches keep to the edge, so that the face has room.
        using var patch = Shapes.Svg("M92 6 L104 42 H152 L164 6 Z").Softened(5);
        using var seam = Shapes.Svg("M152 42 L176 58");
        for (var i = 0; i < 5; i++)
        {
            canvas.Turned(i * 72, () =>
            {
                canvas.Flat(patch, 0xFF2C3568);
                canvas.Line(seam, 0x602C3568, 6);
            });
        }
        using var shade = Brush.Fill(SKColors.White);
        // The light comes from the upper left. Two clear stops in the middle, one white and one
        // blue, let the white fade out before the blue fades in, so the colours don't mix.
        shade.Shader = SKShader.CreateRadialGradient(
            new SKPoint(96, 78), 165, [new(0x60FFFFFF), new(0x00FFFFFF), new(0x00203070), new(0x50203070)], [0, 0.35f, 0.6f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 256, 256, shade);
        canvas.Restore();
    }

    /// <summary>Two open eyes that look aside by some units.</summary>
    public static void Eyes(SKCanvas canvas, float lookX = 0, float lookY = 0, float size = 1)
    {
        Eye(canvas, 92, lookX, lookY, size);
        Eye(canvas, 164, lookX, lookY, size);
    }

    public static void Eye(SKCanvas canvas, float x, float lookX, float lookY, float size = 1)
    {
        using var white = Shapes.Build(path => path.AddOval(Around(x, 108, 23 * size, 29 * size), SKPathDirection.Clockwise));
        canvas.Line(white, Ink, 10);
        canvas.Flat(white, White);
        // Above size 1 only the white grows, which gives a stare; below 1 the pupil shrinks with
        // it.
        var narrow = MathF.Min(size, 1);
        using var pupil = Shapes.Build(path => path.AddOval(Around(x + lookX, 112 + lookY, 12 * narrow, 15 * narrow), SKPathDirection.Clockwise));
        canvas.Flat(pupil, Ink);
        using var light = Shapes.Circle(x + lookX - 4, 106 + lookY, 5);
        canvas.Flat(light, White);
    }

    /// <summary>Eyes pressed together with joy.</summary>
    public static void HappyEyes(SKCanvas canvas) => Line(canvas, "M68 116 Q90 78 112 116 M144 116 Q166 78 188 116", 13);

    /// <summary>
    /// Heights are measured downwards: an inner end greater than the outer pulls the brows down at
    /// the nose for a frown, as 96 and 70 do; a smaller one looks sad or scared.
    /// </summary>
    public static void Brows(SKCanvas canvas, float inner, float outer) =>
        Line(canvas, $"M62 {outer} L110 {inner} M194 {outer} L146 {inner}", 14);

    /// <summary>An open mouth with teeth above and a tongue below.</summary>
    public static void OpenMouth(SKCanvas canvas, string data, bool teeth = true)
    {
        using var mouth = Shapes.Svg(data).Softened(8);
        canvas.Line(mouth, Ink, 11);
        canvas.Flat(mouth, Mouth);
        // The teeth and the tongue are sized from the mouth's bounds, so they follow a mouth that
        // changes with time. The tongue's oval is centred on the lower edge, and the clip leaves
        // just its upper part.
        var bounds = mouth.Bounds;
        canvas.Save();
        canvas.ClipPath(mouth, SKClipOperation.Intersect, true);
        using var tongue = Shapes.Build(path => path.AddOval(
            Around(bounds.MidX, bounds.Bottom, bounds.Width * 0.32f, bounds.Height * 0.38f), SKPathDirection.Clockwise));
        canvas.Flat(tongue, Tongue);
        using var row = Shapes.Build(path => path.AddRect(SKRect.Create(bounds.Left, bounds.Top, bounds.Width, bounds.Height * 0.24f), SKPathDirection.Clockwise));
        if (teeth) canvas.Flat(row, White);
        canvas.Restore();
    }

    public static void Line(SKCanvas canvas, string data, float width, uint color = Ink)
    {
        using var line = Shapes.Svg(data);
        canvas.Line(line, color, width);
    }

    public static void Drop(SKCanvas canvas, float x, float y, float size)
    {
        using var drop = Shapes.Svg($"M{x} {y - 16 * size} C{x + 14 * size} {y + 2 * size} {x + 12 * size} {y + 16 * size} {x} {y + 16 * size} C{x - 12 * size} {y + 16 * size} {x - 14 * size} {y + 2 * size} {x} {y - 16 * size} Z");
        canvas.Line(drop, Ink, 8);
        canvas.Flat(drop, Tear);
    }

    private static SKRect Around(float x, float y, float halfWidth, float halfHeight) =>
        new(x - halfWidth, y - halfHeight, x + halfWidth, y + halfHeight);
}

/*
 * Paints five crest figures with a MaskPen around a middle at 128, 128. A figure is a run of pen
 * calls from back to front, so a later shape covers an earlier one and the order matters. Colours
 * are tones such as First, Second and Gold, or shades derived from them. The figures share no
 * state; Patch serves Ball, and the private Star places the corners of the public one.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Polar;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

internal static class Prizes
{
    public static void Star(MaskPen pen)
    {
        using var star = Shapes.Star(128, 136, 122, 58, 8);
        pen.Solid(star, First);
        for (var i = 0; i < 5; i++)
        {
            // Each arm is a little roof, lit on one side.
            using var side = Shapes.Build(path => path.AddPoly([new SKPoint(128, 136), Star(i * 72, 116), Star(i * 72 + 36, 56)], true));
            pen.Flat(side, First.Lit(0.72f));
            // The other half of the arm uses the notch 36 degrees back: for i = 1 the tip is at 72
            // and the notches at 108 and 36. Radii 116 and 56 keep the roofs inside the outline's
            // 122 and 58.
            using var lit = Shapes.Build(path => path.AddPoly([new SKPoint(128, 136), Star(i * 72, 116), Star(i * 72 - 36, 56)], true));
            pen.Flat(lit, First.Bright(0.24f));
        }
    }

    public static void Ball(MaskPen pen)
    {
        using var ball = Shapes.Circle(128, 128, 112);
        pen.Solid(ball, First);
        pen.Canvas.Save();
        // The outer patches reach radius 134, past the ball's 112, so the clip has to cut them
        // off.
        pen.Canvas.ClipPath(ball, SKClipOperation.Intersect, true);
        Patch(pen, [.. Enumerable.Range(0, 5).Select(i => Around(i * 72, 40))]);
        for (var i = 0; i < 5; i++)
        {
            var at = i * 72;
            using var seams = Shapes.Build(path =>
            {
                path.MoveTo(Around(at, 40));
                path.LineTo(Around(at, 76));
                path.MoveTo(Around(at + 21, 91));
                // Ends at the next patch's corner, since at + 72 - 21 is at + 51.
                path.LineTo(Around(at + 51, 91));
            });
            pen.Line(seams, 8);
            Patch(pen, [Around(at, 76), Around(at + 21, 91), Around(at + 18, 134), Around(at - 18, 134), Around(at - 21, 91)]);
        }
        pen.Canvas.Restore();
    }

    public static void Crown(MaskPen pen)
    {
        pen.Solid("M46 214 L18 78 L80 128 L128 34 L176 128 L238 78 L210 214 Z", First, 8);
        foreach (var (x, y) in ((float, float)[])[(18, 70), (128, 26), (238, 70)])
        {
            // Clamping moves the outer balls from 18 and 238 to 24 and 232, so with radius 17 they
            // span 7 to 41 and 215 to 249.
            using var ball = Shapes.Circle(Math.Clamp(x, 24, 232), y, 17);
            pen.Solid(ball, Gold);
        }
        pen.Face("M38 176 H218 L211 212 H45 Z", Second, 2);
        pen.Line("M40 174 H216", 7);
        foreach (var x in (float[])[76, 128, 180])
            pen.Solid($"M{x} 176 L{x + 17} 194 L{x} 212 L{x - 17} 194 Z", Gold, 2);
    }

    public static void Trophy(MaskPen pen)
    {
        using var handles = Shapes.Build(path =>
        {
            path.AddOval(new SKRect(20, 40, 110, 132), SKPathDirection.Clockwise);
            path.AddOval(new SKRect(146, 40, 236, 132), SKPathDirection.Clockwise);
        }).Stroked(18);
        // The handles go first, so that the cup covers their inner sides.
        pen.Solid(handles, Gold);
        pen.Solid("M112 150 H144 L152 206 H104 Z", Gold, 2);
        pen.Solid("M70 198 H186 V240 H70 Z", Second, 9);
        pen.Solid("M50 20 H206 C208 104 184 170 128 170 C72 170 48 104 50 20 Z", First, 6);
        pen.Face("M52 22 H204 L203 46 H53 Z", Second, 2);
        pen.Line("M54 48 H202", 6);
        using var star = Shapes.Star(128, 102, 36, 17, 4);
        pen.Solid(star, Gold);
    }

    public static void Heart(MaskPen pen)
    {
        pen.Solid("M130 58 C104 8 12 16 14 98 C16 160 84 206 130 242 Z", First, 3, true);
        pen.Face("M128 60 C154 8 242 16 242 98 C240 160 172 206 128 240 Z", First.Lit(0.7f), 3);
    }

    private static void Patch(MaskPen pen, SKPoint[] corners)
    {
        using var patch = Shapes.Build(path => path.AddPoly(corners, true));
        pen.Flat(patch, Second.Lit(0.85f));
        pen.Line(patch, 8);
    }

    /// <summary>
    /// Shifts the point down by 8, because the star's middle lies at y 136.
    /// </summary>
    private static SKPoint Star(float degrees, float radius) => Around(degrees, radius) + new SKSize(0, 8);
}

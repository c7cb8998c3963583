/*
 * Draws a ball, a boot, a glove and an arrow for use inside larger icons, and offers At to place
 * any drawing smaller, moved or turned. The figures paint straight onto the given canvas from back
 * to front. Where several pieces should share one outline, as in Glove and Arrow, their paths are
 * united before painting.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Things that several icons show, each in the icon box.</summary>
internal static class Glyphs
{
    /// <summary>The outline of all icons.</summary>
    public const uint Ink = 0xFF1B2145;

    /// <summary>
    /// For radius 50 the box is 128 wide and starts 64 to the left of x and 64 above y.
    /// </summary>
    public static void Ball(SKCanvas canvas, float x, float y, float radius) =>
        // The ball fills a circle of 100 in the middle of its box.
        IconSet.Ball.Paint(canvas, SKRect.Create(x - radius * 1.28f, y - radius * 1.28f, radius * 2.56f, radius * 2.56f));

    /// <summary>A boot from the side, toes to the right.</summary>
    public static void Boot(SKCanvas canvas, uint upper, uint lower)
    {
        using var studs = Shapes.Svg("M58 196 H82 V220 H58 Z M102 196 H126 V220 H102 Z M150 196 H174 V220 H150 Z M192 196 H214 V216 H192 Z").Softened(5);
        canvas.Solid(studs, 0xFFDDE6F8, 0xFF9CAFDB);
        using var boot = Shapes.Svg("M44 62 C70 74 94 74 112 64 C116 96 140 116 178 126 C216 136 234 156 232 194 H38 C28 150 34 102 44 62 Z").Softened(8);
        canvas.Solid(boot, upper, lower);
        using var sole = Shapes.Svg("M36 178 H233 L232 196 H37 Z").Softened(3);
        canvas.Flat(sole, 0xFFFFFFFF);
        using var laces = Shapes.Svg("M112 108 L134 92 M130 124 L152 106 M152 136 L170 116");
        // The wide dark pass must come first; the white one leaves 4 of it on both sides.
        canvas.Line(laces, Ink, 15);
        canvas.Line(laces, 0xFFFFFFFF, 7);
    }

    /// <summary>An open goalkeeper's glove.</summary>
    public static void Glove(SKCanvas canvas, uint upper, uint lower)
    {
        using var fingers = Shapes.Svg("M82 130 L74 62 M110 120 L108 40 M140 120 L146 42 M168 132 L182 66 M176 176 L220 138").Stroked(29);
        using var palm = Shapes.Svg("M66 118 H184 L190 176 C186 196 176 204 168 208 H88 C72 200 64 160 66 118 Z").Softened(16);
        // Painted one by one, the fingers and the palm would show outlines where they overlap.
        // After the union the gaps between the fingers have to be drawn as lines.
        using var hand = fingers.Op(palm, SKPathOp.Union);
        canvas.Solid(hand, upper, lower);
        using var gaps = Shapes.Svg("M96 108 L97 86 M125 104 V82 M155 108 L158 86");
        canvas.Line(gaps, Ink, 7);
        using var pad = Shapes.Round(92, 130, 70, 44, 16);
        canvas.Face(pad, 0xFFFFFFFF, 0xFFD4DDF2);
        using var cuff = Shapes.Round(78, 196, 100, 34, 10);
        canvas.Solid(cuff, 0xFF6C7CF0, 0xFF2C378F);
    }

    /// <summary>A fat arrow along a path; its head points the way the path ends.</summary>
    public static void Arrow(SKCanvas canvas, string data, float width, uint upper = 0xFFFFFFFF, uint lower = 0xFFCFE0FF)
    {
        using var line = Shapes.Svg(data);
        using var measure = new SKPathMeasure(line);
        // Measures the first contour, so the data should hold one line, and it needs some length
        // to have a direction. The direction has length 1, so the head keeps its size.
        measure.GetPositionAndTangent(measure.Length, out var end, out var along);
        var (side, size) = (new SKPoint(-along.Y, along.X), width * 1.25f);
        // With width 40 the size is 50: the tip lies 67.5 past the end, the back corners 12.5
        // before it and 50 to either side. The overlap with the shaft lets the union join them
        // without a gap.
        using var head = Shapes.Build(path => path.AddPoly(
            [At(size * 1.35f, 0), At(-size * 0.25f, size), At(-size * 0.25f, -size)], true)).Softened(width * 0.25f);
        using var stroke = Brush.Stroke(SKColors.White, width);
        // Cuts the shaft off square, so its tail does not reach beyond the start of the line.
        stroke.StrokeCap = SKStrokeCap.Butt;
        using var shaft = stroke.GetFillPath(line);
        using var whole = shaft.Op(head, SKPathOp.Union);
        canvas.Solid(whole, upper, lower);

        SKPoint At(float forward, float aside) =>
            new(end.X + along.X * forward + side.X * aside, end.Y + along.Y * forward + side.Y * aside);
    }

    /// <summary>Draws in a smaller box around a point.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float scale, Action draw, float turn = 0)
    {
        // The steps act on a point in reverse order: the box's middle moves to the origin, is
        // scaled and turned there, and then goes to x, y. Another order would turn or scale around
        // a corner. The old state returns after the drawing.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale);
        canvas.Translate(-IconBrush.Box / 2, -IconBrush.Box / 2);
        draw();
        canvas.Restore();
    }
}

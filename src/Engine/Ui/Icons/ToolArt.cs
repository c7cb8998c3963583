/*
 * Draws tool icons as layered vector shapes in fixed coordinates that stay within 0 to 256 on both
 * axes. Each public method builds its paths, paints them back to front on the caller's canvas and
 * disposes them on return, so the order of the calls decides what covers what. No scaling happens
 * here, so the caller has to set the canvas up for that square. Gear computes the only outline
 * that isn't written out as numbers.
 */
namespace Zendria.Engine.Ui.Icons;

internal static class ToolArt
{
    public static void Settings(SKCanvas canvas)
    {
        using var wheel = Gear(8, 104, 78);
        using var hole = Shapes.Circle(128, 128, 34);
        // Cutting the hole out of the wheel, instead of painting a disc over it, lets the
        // background show through the middle.
        using var gear = wheel.Op(hole, SKPathOp.Difference);
        canvas.Solid(gear, 0xFFF4F8FF, 0xFF9CAFDB);
    }

    public static void Whistle(SKCanvas canvas)
    {
        using var body = Shapes.Svg("M24 70 H232 V118 H196 A70 70 0 1 1 66 122 L24 118 Z").Softened(10);
        canvas.Solid(body, 0xFFFFF27A, 0xFFFFA81E);
        using var hole = Shapes.Circle(130, 150, 30);
        // The line goes first, so the face painted next covers whatever part of it falls inside
        // the circle.
        canvas.Line(hole, 0xFF1B2145, 9);
        canvas.Face(hole, 0xFFFFFFFF, 0xFFFFD9A0);
        using var sound = Shapes.Svg("M96 44 L84 16 M134 40 V10 M172 44 L184 16").Stroked(14);
        canvas.Flat(sound, 0xFFFFFFFF);
    }

    public static void Search(SKCanvas canvas)
    {
        // The handle starts about 76 units from the lens centre, inside the frame's radius of 80,
        // so the frame painted later hides that end.
        using var handle = Shapes.Svg("M160 160 L212 212").Stroked(46);
        canvas.Solid(handle, 0xFFFFC95A, 0xFFE07A1C);
        using var frame = Shapes.Circle(106, 106, 80);
        canvas.Solid(frame, 0xFFFFFFFF, 0xFFB9CBEF);
        using var glass = Shapes.Circle(106, 106, 52);
        canvas.Line(glass, 0xFF1B2145, 10);
        canvas.Face(glass, 0xFFBDEBFF, 0xFF4FA8F2);
    }

    public static void Edit(SKCanvas canvas)
    {
        canvas.Save();
        // The pencil is laid out upright with its tip at (128, 246). Turning it 45 degrees
        // clockwise about the centre brings the tip to the lower left, near (45, 211). Restore
        // ends the turn, so later drawing on the canvas isn't tilted.
        canvas.RotateDegrees(45, 128, 128);
        using var body = Shapes.Svg("M96 66 H160 V186 L128 246 L96 186 Z").Softened(6);
        canvas.Solid(body, 0xFFFFE071, 0xFFF39A1C);
        using var wood = Shapes.Svg("M97 182 H159 L128 240 Z").Softened(4);
        canvas.Face(wood, 0xFFFFEBC8, 0xFFF0C98E);
        using var lead = Shapes.Svg("M115 214 H141 L128 240 Z");
        canvas.Flat(lead, 0xFF1B2145);
        using var rubber = Shapes.Round(92, 12, 72, 50, 14);
        canvas.Solid(rubber, 0xFFFF9C94, 0xFFE0444F);
        canvas.Restore();
    }

    public static void Sound(SKCanvas canvas)
    {
        using var horn = Shapes.Svg("M34 94 H76 L132 44 V212 L76 162 H34 Z").Softened(10);
        canvas.Solid(horn, 0xFFFFFFFF, 0xFFC9DBFA);
        using var waves = Shapes.Build(path =>
        {
            // Both arcs are symmetric about the horizontal through y = 128: from -52 to 52 degrees
            // here, from -48 to 48 in the next.
            path.AddArc(new SKRect(116, 88, 188, 168), -52, 104);
            path.AddArc(new SKRect(92, 50, 234, 206), -48, 96);
        }).Stroked(20);
        canvas.Solid(waves, 0xFFFFE071, 0xFFF39A1C);
    }

    public static void Clock(SKCanvas canvas)
    {
        using var rim = Shapes.Circle(128, 128, 100);
        canvas.Solid(rim, 0xFFFFC95A, 0xFFE8761C);
        using var dial = Shapes.Circle(128, 128, 72);
        canvas.Line(dial, 0xFF1B2145, 8);
        canvas.Flat(dial, 0xFFFFFBF0);
        // One open path with its bend at the dial's centre makes both hands.
        using var hands = Shapes.Svg("M128 84 V128 L158 146");
        canvas.Line(hands, 0xFF1B2145, 18);
    }

    public static void Lock(SKCanvas canvas)
    {
        // The shackle's legs run down to y = 120 while the body starts at 108, so the body must be
        // painted second to cover their ends.
        using var shackle = Shapes.Svg("M82 120 V84 C82 24 174 24 174 84 V120").Stroked(26);
        canvas.Solid(shackle, 0xFFF4F8FF, 0xFF9CAFDB);
        using var body = Shapes.Round(48, 108, 160, 118, 26);
        canvas.Solid(body, 0xFFFFE071, 0xFFF39A1C);
        using var hole = Shapes.Svg("M128 138 a19 19 0 0 1 11 34 l5 26 h-32 l5 -26 a19 19 0 0 1 11 -34 Z").Softened(4);
        canvas.Flat(hole, 0xFF1B2145);
    }

    public static void Chat(SKCanvas canvas)
    {
        using var bubble = Shapes.Svg("M60 40 H196 Q226 40 226 70 V142 Q226 172 196 172 H124 L76 220 V172 H60 Q30 172 30 142 V70 Q30 40 60 40 Z").Softened(8);
        canvas.Solid(bubble, 0xFFFFFFFF, 0xFFC9DBFA);
        for (var i = 0; i < 3; i++)
        {
            // The centres fall at x = 82, 128 and 174, which keeps the row centred on 128.
            using var dot = Shapes.Circle(82 + i * 46, 107, 14);
            canvas.Flat(dot, 0xFF3A6FE0);
        }
    }

    /// <summary>
    /// Walks clockwise from the top, four corners to a tooth: foot, head, head, foot. The offsets
    /// are fractions of one tooth's share of the circle, so a foot takes 0.58 of it and a head
    /// 0.38. With 8 teeth, corner 1 has turn -0.19 / 8, about 8.6 degrees left of the top, at the
    /// outer radius.
    /// </summary>
    private static SKPath Gear(int teeth, float outer, float inner)
    {
        var corners = new SKPoint[teeth * 4];
        for (var i = 0; i < corners.Length; i++)
        {
            // A tooth is wider at its foot than at its head.
            var turn = (i / 4 + (i % 4) switch { 0 => -0.29f, 1 => -0.19f, 2 => 0.19f, _ => 0.29f }) / teeth;
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var radius = i % 4 is 1 or 2 ? outer : inner;
            // Sine for x and minus cosine for y put angle zero at the top, since y grows
            // downwards.
            corners[i] = new SKPoint(128 + radius * sin, 128 - radius * cos);
        }
        return Shapes.Build(path => path.AddPoly(corners, true)).Softened(9);
    }
}

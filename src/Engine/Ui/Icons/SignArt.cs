/*
 * Draws the signs for buttons, such as arrows, cross, tick and playback marks, in the 256 x 256
 * box. Filled shapes go through Sign, which rounds their corners, and line shapes through Bars,
 * which gives them width. Both end in Solid, so they share the family's outline and shadow. The
 * rest build their shapes themselves because they need several parts or other colours.
 */
namespace Zendria.Engine.Ui.Icons;

internal static class SignArt
{
    /// <summary>
    /// Shared by the neutral signs; those with a colour of their own pass it instead.
    /// </summary>
    private const uint Upper = 0xFFFFFFFF;
    private const uint Lower = 0xFFC9DBFA;

    public static void Back(SKCanvas canvas) => Sign(canvas, "M112 44 L28 128 L112 212 L112 160 L224 160 L224 96 L112 96 Z", 12);

    public static void Arrow(SKCanvas canvas) => Sign(canvas, "M84 30 L188 128 L84 226 L48 190 L112 128 L48 66 Z", 12);

    public static void Close(SKCanvas canvas) => Bars(canvas, "M68 68 L188 188 M188 68 L68 188", 50, 0xFFFFFFFF, 0xFFFFD9D2);

    public static void Check(SKCanvas canvas) => Bars(canvas, "M50 136 L106 192 L208 72", 50, 0xFFD6FF9E, 0xFF4CC83E);

    public static void Plus(SKCanvas canvas) => Bars(canvas, "M128 48 V208 M48 128 H208", 54, Upper, Lower);

    public static void Minus(SKCanvas canvas) => Bars(canvas, "M48 128 H208", 54, Upper, Lower);

    public static void Play(SKCanvas canvas) => Sign(canvas, "M66 34 L220 128 L66 222 Z", 22);

    public static void Pause(SKCanvas canvas)
    {
        // Bars at 52 to 108 and 148 to 204 leave 52 free on either side, so the pair is centred.
        foreach (var x in (float[])[52, 148])
        {
            using var bar = Shapes.Round(x, 42, 56, 172, 16);
            canvas.Solid(bar, Upper, Lower);
        }
    }

    public static void Replay(SKCanvas canvas)
    {
        // Starts 20 degrees above the right and sweeps 285 clockwise, which leaves a gap of 75.
        // The head sits at the start of the arc.
        using var bow = Shapes.Build(path => path.AddArc(new SKRect(50, 54, 206, 210), -20, 285)).Stroked(36);
        using var head = Shapes.Svg("M214 40 L216 126 L134 100 Z").Softened(8);
        // Joined before painting; two separate solids would draw an outline and a shadow across
        // the joint.
        using var whole = bow.Op(head, SKPathOp.Union);
        canvas.Solid(whole, Upper, Lower);
    }

    public static void Info(SKCanvas canvas)
    {
        using var disc = Shapes.Circle(128, 128, 100);
        canvas.Solid(disc, 0xFF7CCBFF, 0xFF2563DC);
        using var dot = Shapes.Circle(128, 76, 20);
        using var stem = Shapes.Round(110, 110, 36, 88, 14);
        canvas.Flat(dot, 0xFFFFFFFF);
        canvas.Flat(stem, 0xFFFFFFFF);
    }

    public static void Bolt(SKCanvas canvas)
    {
        using var bolt = Shapes.Svg("M150 20 L52 142 H116 L100 236 L206 104 H138 Z").Softened(10);
        canvas.Solid(bolt, 0xFFFFF27A, 0xFFFFB61E);
    }

    private static void Sign(SKCanvas canvas, string data, float soft)
    {
        using var shape = Shapes.Svg(data).Softened(soft);
        canvas.Solid(shape, Upper, Lower);
    }

    private static void Bars(SKCanvas canvas, string data, float width, uint upper, uint lower)
    {
        // An open line encloses no area for Solid to fill, so Stroked first turns it into a shape
        // of the given width.
        using var shape = Shapes.Svg(data).Stroked(width);
        canvas.Solid(shape, upper, lower);
    }
}

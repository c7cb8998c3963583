/*
 * Draws the icons of ball, shirt, people, robot and shop in the 256 x 256 box of IconBrush. Each
 * picture is built from back to front, because later shapes cover the edges of earlier ones.
 * IconSet hands the public methods to Icon as painters, and PackArt also calls Team on a canvas it
 * has shrunk. A painter must therefore leave the canvas state as it found it, and pair each Save
 * with a Restore.
 */
namespace Zendria.Engine.Ui.Icons;

internal static class ClubArt
{
    public static void Ball(SKCanvas canvas)
    {
        using var ball = Shapes.Circle(128, 128, 100);
        canvas.Solid(ball, 0xFFFFFFFF, 0xFFC3CDEA);
        canvas.Save();
        // Set only after Solid, whose outline lies half outside the ball and would be cut off.
        // From here on the patches may run over the edge.
        canvas.ClipPath(ball, SKClipOperation.Intersect, true);
        using var middle = Patch(Enumerable.Range(0, 5).Select(i => Around(i * 72, 36)));
        canvas.Flat(middle, 0xFF2C3568);
        canvas.Line(middle, 0xFF1B2145, 7);
        for (var i = 0; i < 5; i++)
            OuterPatch(canvas, i * 72);
        using var shade = Brush.Fill(SKColors.White);
        // The two middle stops are both transparent, one white and one blue, so the colour changes
        // where nothing is seen: light fades out by 0.35 and shade begins at 0.6.
        shade.Shader = SKShader.CreateRadialGradient(
            new SKPoint(96, 84), 155, [new(0x70FFFFFF), new(0x00FFFFFF), new(0x00203070), new(0x60203070)], [0, 0.35f, 0.6f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 256, 256, shade);
        canvas.Restore();
    }

    public static void Team(SKCanvas canvas)
    {
        using var shirt = Shapes.Svg("M86 36 Q128 70 170 36 L236 76 L206 130 L182 116 V222 H74 V116 L50 130 L20 76 Z").Softened(10);
        canvas.Solid(shirt, 0xFF7CCBFF, 0xFF2563DC);
        using var stripe = Shapes.Svg("M106 30 H150 V230 H106 Z");
        // The stripe is a plain bar taller than the shirt; the intersection gives it the shirt's
        // neckline and hem.
        using var inside = stripe.Op(shirt, SKPathOp.Intersect);
        canvas.Flat(inside, 0xD0FFFFFF);
        using var collar = Shapes.Svg("M86 38 Q128 76 170 38");
        canvas.Line(collar, 0xFF1B2145, 9);
    }

    public static void Friends(SKCanvas canvas)
    {
        // The smaller figure comes first, so that the front one overlaps it.
        Person(canvas, 172, 92, 0.86f, 0xFFFFC95A, 0xFFE8761C);
        Person(canvas, 96, 100, 1, 0xFF7CCBFF, 0xFF2563DC);
    }

    /// <summary>Who is no person.</summary>
    public static void Robot(SKCanvas canvas)
    {
        using var aerial = Shapes.Svg("M128 76 V40").Stroked(16);
        canvas.Solid(aerial, 0xFFF4F8FF, 0xFF9CAFDB);
        using var light = Shapes.Circle(128, 34, 20);
        canvas.Solid(light, 0xFFFF9C94, 0xFFE0444F);
        // One bar serves for both ears: it runs from 18 to 238, and the head drawn next hides 40
        // to 216, which leaves 22 on either side.
        using var ears = Shapes.Svg("M18 124 H238 V180 H18 Z").Softened(14);
        canvas.Solid(ears, 0xFFFFC95A, 0xFFE8761C);
        using var head = Shapes.Round(40, 72, 176, 154, 40);
        canvas.Solid(head, 0xFFF4F8FF, 0xFF9CAFDB);
        using var face = Shapes.Round(62, 98, 132, 100, 28);
        canvas.Flat(face, 0xFF1B2145);
        foreach (var x in new[] { 98, 158 })
        {
            using var eye = Shapes.Circle(x, 136, 19);
            canvas.Flat(eye, 0xFF6BE7FF);
        }
        using var mouth = Shapes.Svg("M104 174 H152").Stroked(13);
        canvas.Flat(mouth, 0xFF6BE7FF);
    }

    /// <summary>From one player to another.</summary>
    public static void NextPlayer(SKCanvas canvas)
    {
        Person(canvas, 92, 104, 1, 0xFFFFFFFF, 0xFFC9DBFA);
        // Comes after the figure, whose right side it covers.
        using var arrow = Shapes.Svg("M160 64 L236 128 L160 192 L160 150 L128 150 L128 106 L160 106 Z").Softened(8);
        canvas.Solid(arrow, 0xFFFFF27A, 0xFFFFB61E);
    }

    public static void Store(SKCanvas canvas)
    {
        using var house = Shapes.Round(48, 96, 160, 130, 14);
        canvas.Solid(house, 0xFFFFF7E4, 0xFFF0CF96);
        using var door = Shapes.Svg("M132 226 V158 H180 V226 Z").Softened(4);
        canvas.Flat(door, 0xFF8A4A24);
        using var window = Shapes.Round(68, 156, 48, 40, 8);
        // Line before fill: the fill hides the inner half of the stroke and leaves 3.5 outside the
        // pane.
        canvas.Line(window, 0xFF1B2145, 7);
        canvas.Flat(window, 0xFF8BE0FF);
        using var awning = Shapes.Svg("M52 34 H204 L232 104 Q232 134 204 134 Q180 134 180 112 Q178 134 154 134 Q128 134 128 112 Q128 134 102 134 Q78 134 76 112 Q76 134 52 134 Q24 134 24 104 Z").Softened(5);
        canvas.Solid(awning, 0xFFFF8A7A, 0xFFD42B45);
        using var stripes = Shapes.Svg("M86 34 H126 L128 140 H74 Z M166 34 H204 L236 140 H180 Z");
        // The stripes reach down to 140, past the awning's lowest edge at 134, so the cut gives
        // them its scallops.
        using var white = stripes.Op(awning, SKPathOp.Intersect);
        canvas.Face(white, 0xFFFFFFFF, 0xFFE8E4F4);
    }

    private static void Person(SKCanvas canvas, float x, float y, float scale, uint upper, uint lower)
    {
        // The figure is drawn around its own origin, with the head above it and the body down to
        // 122. Translate has to precede Scale, or the position would shrink too. At y = 92 and
        // scale 0.86 the body ends near 197.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using var body = Shapes.Svg("M-66 122 C-66 58 -38 38 0 38 C38 38 66 58 66 122 Z").Softened(12);
        canvas.Solid(body, upper, lower);
        using var head = Shapes.Circle(0, -14, 46);
        canvas.Solid(head, 0xFFFFE3C4, 0xFFEBA978);
        canvas.Restore();
    }

    private static void OuterPatch(SKCanvas canvas, float degrees)
    {
        using var seams = Shapes.Build(path =>
        {
            // One seam joins a corner of the middle patch to this patch. The other runs on to the
            // neighbour: from 20 to 52 degrees for the first, and 52 is 72 - 20, the near corner
            // of the next.
            path.MoveTo(Around(degrees, 36));
            path.LineTo(Around(degrees, 68));
            path.MoveTo(Around(degrees + 20, 82));
            path.LineTo(Around(degrees + 52, 82));
        });
        canvas.Line(seams, 0xFF1B2145, 7);
        // The corners at radius 120 lie outside the ball, so the clip makes its rim the patch's
        // outer edge.
        using var patch = Patch([Around(degrees, 68), Around(degrees + 20, 82), Around(degrees + 17, 120), Around(degrees - 17, 120), Around(degrees - 20, 82)]);
        canvas.Flat(patch, 0xFF2C3568);
        canvas.Line(patch, 0xFF1B2145, 7);
    }

    private static SKPath Patch(IEnumerable<SKPoint> corners) =>
        Shapes.Build(path => path.AddPoly(corners.ToArray(), true));

    /// <summary>
    /// Degrees run clockwise from the top, as y grows downwards: 0 at radius 36 gives (125, 87), 90
    /// gives (161, 123). The centre lies a little off that of the ball at (128, 128), so the
    /// pattern sits slightly turned.
    /// </summary>
    private static SKPoint Around(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(125 + radius * sin, 123 - radius * cos);
    }
}

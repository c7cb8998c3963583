/*
 * Paints the badges that emblems are set on, found by tag in All. Most entries hand an outline,
 * and perhaps a pattern, to Draw, which lays border, field, pattern and shine over each other in
 * that order. Pennant and Banner call Draw too and add their own pieces before or after it, while
 * Sheriff builds its layers itself. The drawings are centred on (128, 128), and what is painted
 * later covers what came before.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Polar;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

/// <summary>What an emblem stands on, by tag: a field in the first colour, border and pattern in the second.</summary>
internal static class Badges
{
    public const string Shield = "M128 8 C160 26 200 30 234 24 C240 112 222 200 128 250 C34 200 16 112 22 24 C56 30 96 26 128 8 Z";
    private const string Heraldic = "M52 14 H204 C206 36 220 50 242 52 C236 76 234 92 234 112 C234 182 186 230 128 250 C70 230 22 182 22 112 C22 92 20 76 14 52 C36 50 50 36 52 14 Z";
    private const float Border = 17;

    public static IReadOnlyDictionary<string, Action<MaskPen>> All { get; } = new Dictionary<string, Action<MaskPen>>
    {
        ["shield"] = pen => Draw(pen, Shield),
        ["round"] = pen => Draw(pen, Disc(), border: 26, trim: true),
        ["hexagon"] = pen => Draw(pen, "M128 6 L236 66 V190 L128 250 L20 190 V66 Z"),
        ["diamond"] = pen => Draw(pen, "M128 4 L252 128 L128 252 L4 128 Z", border: 14),
        ["pennant"] = Pennant,
        ["crest"] = pen => Draw(pen, Heraldic, trim: true),
        ["star-badge"] = Sheriff,
        ["banner"] = Banner,
        ["shield-stripes"] = pen => Draw(pen, Shield, "M56 0 H86 V256 H56 Z M113 0 H143 V256 H113 Z M170 0 H200 V256 H170 Z"),
        ["shield-halves"] = pen => Draw(pen, Shield, "M128 0 H256 V256 H128 Z"),
        ["shield-sash"] = pen => Draw(pen, Shield, "M-10 30 L40 -10 L266 200 L216 250 Z"),
        ["shield-chevron"] = pen => Draw(pen, Shield, "M128 84 L256 190 V256 L128 150 L0 256 V190 Z"),
        ["round-quarters"] = pen => Draw(pen, Disc(), "M128 0 H256 V128 H128 Z M0 128 H128 V256 H0 Z"),
        ["round-rays"] = pen => Draw(pen, Disc(), Rays()),
    };

    private static void Draw(MaskPen pen, string outline, string pattern = "", float border = Border, bool trim = false)
    {
        using var shape = MaskPen.Shape(outline, 9);
        Draw(pen, shape, pattern, border, trim);
    }

    private static void Draw(MaskPen pen, SKPath shape, string pattern, float border, bool trim)
    {
        // The border is what stays visible of this full shape round the smaller field. With trim,
        // the gold line of 7 goes on top of a line of 17, which leaves 5 of the wider one on
        // either side.
        pen.Solid(shape, Second);
        using var field = Inset(shape, border);
        pen.Line(field, trim ? 17 : 10);
        if (trim) pen.Line(field, 7, Gold);
        pen.Face(field, First);
        if (pattern.Length > 0)
        {
            using var parts = MaskPen.Shape(pattern);
            // Patterns run past the badge, such as stripes from 0 to 256, so they are cut to the
            // field to keep them off the border.
            using var inside = parts.Op(field, SKPathOp.Intersect);
            pen.Flat(inside, Second);
        }
        Shine(pen, field);
        pen.Line(field, 3);
    }

    /// <summary>A light band across the top, and shade on the half that looks away from the light.</summary>
    private static void Shine(MaskPen pen, SKPath field)
    {
        // Shade covers the field right of x = 128 and light covers it above y = 84. At the top
        // right both overlap, with the light laid over the shade.
        using var half = MaskPen.Shape("M128 0 H256 V256 H128 Z");
        using var shade = half.Op(field, SKPathOp.Intersect);
        pen.Flat(shade, Ink.WithAlpha(58));
        using var top = MaskPen.Shape("M0 0 H256 V84 H0 Z");
        using var band = top.Op(field, SKPathOp.Intersect);
        pen.Flat(band, SKColors.White.WithAlpha(46));
    }

    private static void Pennant(MaskPen pen)
    {
        // The rod comes before the cloth, which hangs over it; the three loops come after the
        // cloth so that they wrap round both.
        pen.Line("M20 22 H236", 26);
        pen.Line("M20 22 H236", 12, Gold);
        Draw(pen, "M34 26 H222 L212 150 L128 250 L44 150 Z");
        pen.Line("M56 22 H72 M184 22 H200 M120 22 H136", 18);
        pen.Line("M56 22 H72 M184 22 H200 M120 22 H136", 7, Second);
    }

    private static void Sheriff(MaskPen pen)
    {
        var corners = Enumerable.Range(0, 16).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            // Even points are tips at 118, odd ones notches at 92. Point 0 lands on (128, 10), the
            // top, because y grows downwards.
            var radius = i % 2 == 0 ? 118 : 92;
            return new SKPoint(128 + radius * sin, 128 - radius * cos);
        });
        using var star = Shapes.Build(path => path.AddPoly([.. corners], true)).Softened(6);
        pen.Solid(star, Second);
        for (var i = 0; i < 8; i++)
        {
            var rivet = Around(i * 45, 102);
            pen.Disc(rivet.X, rivet.Y, 6, Ink);
        }
        using var field = Shapes.Circle(128, 128, 80);
        pen.Line(field, 16);
        pen.Line(field, 6, Gold);
        pen.Face(field, First);
        Shine(pen, field);
    }

    private static void Banner(MaskPen pen)
    {
        Draw(pen, Shield);
        // The tails go under the ribbon, which starts at x = 34 and so hides their inner ends up
        // to x = 50.
        pen.Solid("M8 184 L50 176 V224 L8 236 L22 208 Z", Gold.Lit(0.7f), 2, true);
        pen.Solid("M34 166 C92 186 164 186 222 166 V212 C164 234 92 234 34 212 Z", Gold, 3);
        pen.Flat("M96 192 L100 200 L109 201 L102 207 L104 216 L96 212 L88 216 L90 207 L83 201 L92 200 Z", Ink, 0, true);
        using var star = Shapes.Star(128, 204, 15, 7, 1);
        pen.Flat(star, Ink);
    }

    /// <summary>
    /// A circle of radius 120 as path data, since Draw takes text. The curve handles are 66 long,
    /// 0.55 of the radius, the usual approximation of a quarter circle.
    /// </summary>
    private static string Disc() => "M128 8 C194 8 248 62 248 128 C248 194 194 248 128 248 C62 248 8 194 8 128 C8 62 62 8 128 8 Z";

    private static string Rays() => string.Concat(Enumerable.Range(0, 8).Select(i =>
    {
        // Wedge 0 runs from 11.25 to 33.75 degrees, so wedges and gaps are both 22.5 wide. The
        // radius of 180 reaches beyond the disc; Draw cuts off the rest.
        var (from, to) = (Around((i + 0.25f) * 45, 180), Around((i + 0.75f) * 45, 180));
        return $"M128 128 L{from.X} {from.Y} L{to.X} {to.Y} Z ";
    }));

    private static SKPath Inset(SKPath shape, float depth)
    {
        // A stroke lies half inside its outline: a depth of 17 needs a stroke of 34, whose inner
        // half is then taken off the shape. The caller disposes the result.
        using var paint = Brush.Stroke(SKColors.White, depth * 2);
        using var edge = paint.GetFillPath(shape);
        return shape.Op(edge, SKPathOp.Difference);
    }
}

/*
 * Paints eight crest figures with a MaskPen, built from back to front so that later shapes hide
 * the joints of earlier ones. Paths passed with a final true describe the left half and run to x
 * 130, two past the middle line at 128. Swords and Hammers draw one upright tool and leave it to
 * Crossed to paint it twice, while Rocket is drawn upright and turned once.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Polar;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

internal static class Tools
{
    public static void Anchor(MaskPen pen)
    {
        // The ring reaches down to about y 72, so the shank, which starts at 68 and is painted
        // later, covers the joint.
        using var ring = Shapes.Circle(128, 42, 22).Stroked(17);
        pen.Solid(ring, Second);
        pen.Solid("M130 68 H116 V86 H78 V108 H116 V204 C88 200 66 182 58 158 L74 162 L44 112 L16 158 L34 156 C42 206 80 240 130 246 Z", First, 3, true);
        pen.Flat("M130 108 V232 C138 232 142 230 144 226 V108 Z", First.Lit(0.64f), 2);
    }

    public static void Ship(MaskPen pen)
    {
        pen.Line("M128 22 V190", 24);
        // The same line again, narrower: 9 on top of 24 leaves a rim of 7.5 on both sides of the
        // gold.
        pen.Line("M128 22 V190", 9, Gold);
        pen.Solid("M128 14 L176 28 L128 44 Z", Gold, 2);
        pen.Solid("M118 54 C92 70 72 100 56 152 L118 158 Z", Second, 4);
        pen.Solid("M140 50 C190 70 214 112 214 160 L140 158 C150 122 150 84 140 50 Z", First, 4);
        pen.Face("M150 94 C174 98 194 108 204 122 L208 140 C194 128 174 120 152 118 Z", Second, 2);
        pen.Solid("M18 176 C60 188 196 188 240 170 C232 206 210 234 186 240 H76 C46 232 26 206 18 176 Z", First, 5);
        pen.Face("M34 206 C80 216 176 216 224 204 C214 222 202 234 186 238 H76 C56 232 44 222 34 206 Z", Second, 3);
    }

    public static void Castle(MaskPen pen)
    {
        pen.Solid("M130 16 H108 V44 H88 V16 H52 V84 L66 100 V198 L46 214 V242 H130 Z", First, 3, true);
        pen.Face("M56 78 H200 L190 92 H66 Z", Second, 2);
        pen.Line("M56 78 H200", 6);
        pen.Line("M68 122 H92 M164 144 H190 M68 168 H88 M170 190 H190 M150 116 H172", 6, First.Lit(0.55f));
        pen.Face("M50 216 H206 V238 H50 Z", Second, 2);
        pen.Line("M52 214 H204", 6);
        // The gate comes after the lower band, so it cuts through it, and before its bars, which
        // need the dark ground.
        pen.Flat("M130 132 C104 132 96 152 96 172 V242 H130 Z", Ink, 2, true);
        pen.Line("M112 152 V240 M128 146 V240 M144 152 V240 M100 180 H156 M100 208 H156", 5, Gold);
    }

    public static void Swords(MaskPen pen) => Crossed(pen, () =>
    {
        // The tip at y -14 lies above the box. It is 142 from the middle, so a turn by 45 degrees
        // brings it to about 100 up and 100 aside, inside again.
        pen.Solid("M128 -14 L148 16 V168 H108 V16 Z", First, 3);
        pen.Flat("M128 4 L142 20 V166 H128 Z", First.Lit(0.62f));
        pen.Solid("M80 166 H176 V188 H80 Z", Gold, 6);
        pen.Solid("M116 188 H140 V232 H116 Z", Second, 3);
        using var knob = Shapes.Circle(128, 242, 17);
        pen.Solid(knob, Gold);
    });

    public static void Hammers(MaskPen pen) => Crossed(pen, () =>
    {
        pen.Solid("M114 50 H142 V250 H114 Z", Second, 6);
        pen.Face("M114 204 H142 V246 H114 Z", Gold, 4);
        // The head reaches 48 to the left of the middle and 54 to the right. As Crossed turns the
        // tool and does not mirror it, the two hammers are not mirror images.
        pen.Solid("M80 12 H164 L182 32 V66 H80 Z", First, 7);
        pen.Flat("M82 46 H180 V64 H82 Z", First.Lit(0.62f), 2);
    });

    public static void Key(MaskPen pen)
    {
        pen.Solid("M112 110 H144 V178 H186 V200 H168 V214 H186 V238 H144 V246 H112 Z", First, 4);
        using var outer = MaskPen.Shape("M130 8 C108 8 98 22 96 34 C76 26 52 40 52 66 C52 92 76 106 98 98 C104 114 116 122 130 122 Z", 3, true);
        using var holes = MaskPen.Shape("M130 28 C118 28 114 40 118 52 C104 44 76 48 76 66 C76 84 104 88 118 80 C116 92 120 100 130 100 Z", 3, true);
        // Cutting the opening out of the bow leaves a real hole in the path; the gem later sits in
        // its middle.
        using var bow = outer.Op(holes, SKPathOp.Difference);
        pen.Solid(bow, First);
        pen.Solid("M98 118 H158 V138 H98 Z", Second, 6);
        using var gem = Shapes.Circle(128, 66, 14);
        pen.Solid(gem, Gold);
    }

    public static void Wheel(MaskPen pen)
    {
        const int teeth = 9;
        // Four points make a tooth, and a tooth takes 40 degrees. Whole division i / 4 gives the
        // tooth, i % 4 the corner: points 0 to 3 lie at -12, -8, 8 and 12 degrees with radii 90,
        // 118, 118 and 90. Point 4 starts the next tooth at 28 degrees.
        using var gear = Shapes.Build(path => path.AddPoly([.. Enumerable.Range(0, teeth * 4).Select(i =>
            Around((i / 4 + (i % 4) switch { 0 => -0.3f, 1 => -0.2f, 2 => 0.2f, _ => 0.3f }) * 360 / teeth, i % 4 is 1 or 2 ? 118 : 90))], true)).Softened(8);
        using var hole = Shapes.Circle(128, 128, 28);
        using var ring = gear.Op(hole, SKPathOp.Difference);
        pen.Solid(ring, First);
        using var band = Shapes.Circle(128, 128, 58).Stroked(22);
        pen.Face(band, Second);
        for (var i = 0; i < 6; i++)
        {
            // Radius 58 is the middle of the band, which covers 47 to 69.
            var at = Around(i * 60, 58);
            pen.Disc(at.X, at.Y, 7, Ink);
        }
    }

    public static void Rocket(MaskPen pen) => pen.Canvas.Turned(38, () =>
    {
        pen.Solid("M130 250 C108 234 96 214 100 188 L130 184 Z", Gold, 3, true);
        pen.Solid("M98 122 C70 136 56 164 58 202 L104 186 Z", Second, 4, true);
        pen.Solid("M130 -12 C98 16 84 66 88 122 C90 152 96 178 102 194 H130 Z", First, 3, true);
        pen.Face("M130 -8 C110 10 100 30 94 54 H130 Z", Second, 3, true);
        // Covers the lower edge of the nose, which ends at y 54.
        pen.Line("M94 56 H162", 6);
        pen.Line("M100 174 H156", 6);
        using var window = Shapes.Circle(128, 100, 21);
        pen.Solid(window, Gold);
    });

    private static void Crossed(MaskPen pen, Action draw)
    {
        // The action runs twice, so it must build and dispose its own paths each time. The second
        // run lies on top where the two cross.
        pen.Canvas.Turned(45, draw);
        pen.Canvas.Turned(-45, draw);
    }
}

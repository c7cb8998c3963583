/*
 * Paints the front view of six animal heads in layers, starting with what lies behind, such as
 * ears, horns or mane, and ending with eyes, nose and mouth. The last argument true asks the pen
 * to add the mirror image of a path. Calls without it, among them the discs, have to place both
 * sides themselves. Only the lion needs a computed shape, which Locks builds.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Polar;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

/// <summary>Animal heads seen from the front. Each path is the left half; its mirror image completes it.</summary>
internal static class Heads
{
    public static void Wolf(MaskPen pen)
    {
        // The halves run to x = 130, just past the middle at 128, so the two sides overlap by 4
        // and no seam shows between them.
        pen.Solid("M130 66 L100 62 C90 40 74 22 54 12 C46 36 44 62 50 88 L30 116 L42 120 L14 158 L44 162 L36 188 L70 186 L96 214 L112 240 L130 246 Z", First, 4, true);
        pen.Face("M60 36 C56 56 58 72 62 86 L86 70 C80 56 72 44 60 36 Z", Second, 4, true);
        pen.Face("M130 92 L116 74 L108 104 L116 150 L108 192 L130 196 Z", Second, 3, true);
        pen.Flat("M24 156 L70 152 L100 166 L106 206 L96 210 L72 182 L42 182 L50 160 Z", First.Bright(0.55f), 4, true);
        pen.Flat("M58 92 L88 76 L110 84 L104 116 L106 130 L62 108 Z", First.Bright(0.35f), 4, true);
        pen.Flat("M54 114 L110 138 L104 158 L78 154 L62 138 Z", Ink, 4, true);
        // The gold eye lies inside the dark patch drawn just before it; swapping the two would
        // hide it.
        pen.Flat("M72 131 L100 143 L97 151 L82 148 Z", Gold, 2, true);
        pen.Flat("M130 190 L102 192 C102 206 112 218 130 220 Z", Ink, 5, true);
        // The upright stroke lies on the middle line and is its own mirror image, while the short
        // one turns into both corners of the mouth.
        pen.Line("M128 218 V230 M128 230 L112 226", 6, null, true);
    }

    public static void Lion(MaskPen pen)
    {
        using (var mane = Locks(9, 120, 82)) pen.Solid(mane, Second);
        // A second, smaller mane with the same number of locks lies on the first and leaves its
        // tips showing. The face then covers the roots of both.
        using (var shade = Locks(9, 98, 72)) pen.Flat(shade, Second.Lit(0.6f));
        pen.Solid("M90 86 C82 58 54 62 56 86 C58 106 74 112 86 108 Z", First, 4, true);
        pen.Solid("M130 56 C98 54 72 68 70 98 C68 124 72 142 76 158 C76 190 96 220 130 222 Z", First, 5, true);
        pen.Flat("M130 66 L112 70 L104 96 L112 150 H130 Z", First.Bright(0.38f), 4, true);
        pen.Flat("M80 90 L106 102 L108 114 L78 100 Z", First.Bright(0.5f), 3, true);
        pen.Face("M130 142 C104 138 80 156 80 178 C82 202 104 216 130 216 Z", First.Bright(0.66f), 6, true);
        pen.Flat("M76 104 L114 120 L110 138 L90 136 L78 122 Z", Ink, 4, true);
        pen.Flat("M89 119 L107 127 L104 133 L93 131 Z", Gold, 2, true);
        pen.Flat("M130 142 L98 142 C98 158 114 172 130 174 Z", Ink, 6, true);
        pen.Line("M128 172 V188 C120 200 106 198 98 188", 8, null, true);
    }

    /// <summary>A mane of pointed locks, combed away from the face and down.</summary>
    private static SKPath Locks(int count, float tips, float roots) => Shapes.Build(path =>
    {
        // Nine locks are 40 degrees apart. The outline starts half a step before the first, at
        // -20, and the last one ends at 320 + 20 = 340, the same direction, so closing it adds no
        // visible edge.
        var step = 360f / count;
        path.MoveTo(Around(-step / 2, roots));
        for (var i = 0; i < count; i++)
        {
            var at = i * step;
            // The sine bends the tips towards 180 degrees on both sides: with nine locks, the one
            // at 80 points to about 96 and the one at 280 to about 264. The lock at 0 stays
            // straight. The control points, at 92 percent of the length, give the locks their
            // bulging sides.
            path.QuadTo(Around(at - step * 0.42f, tips * 0.92f), Around(at + step * 0.4f * MathF.Sin(at * MathF.PI / 180), tips));
            path.QuadTo(Around(at + step * 0.42f, tips * 0.92f), Around(at + step / 2, roots));
        }
        path.Close();
    });

    public static void Bull(MaskPen pen)
    {
        // Horns and ears come before the head, which covers their inner ends.
        pen.Solid("M96 94 C62 98 28 82 24 16 C-2 62 12 130 92 130 Z", Gold, 3, true);
        pen.Flat("M60 94 L52 124 L70 130 L76 98 Z", Gold.Lit(0.6f), 2, true);
        pen.Solid("M92 122 C72 112 48 118 34 132 C46 154 72 160 92 148 Z", First, 4, true);
        pen.Solid("M130 66 L112 74 L104 62 L96 80 C84 88 82 100 84 116 L94 160 L98 188 C88 204 96 240 130 242 Z", First, 5, true);
        pen.Face("M130 78 L112 84 L118 124 L130 142 Z", Second, 4, true);
        pen.Flat("M92 92 L108 88 L116 128 L88 112 Z M98 158 L112 154 L118 182 L106 184 Z", First.Bright(0.45f), 3, true);
        pen.Flat("M84 118 L114 134 L108 150 L92 146 Z", Ink, 4, true);
        pen.Flat("M94 133 L107 140 L104 145 L97 143 Z", Gold, 1, true);
        pen.Face("M130 184 L106 186 C94 200 98 232 130 234 Z", Second, 8, true);
        pen.Flat("M104 202 C112 196 120 202 118 212 C112 214 104 212 104 202 Z", Ink, 2, true);
        pen.Line("M116 216 C112 246 144 246 140 216", 13);
        // The gold stroke of 6 runs inside the dark one of 13, which leaves a rim of about 3.5 on
        // either side. The ring comes last because it hangs over the muzzle.
        pen.Line("M116 216 C112 244 144 244 140 216", 6, Gold);
    }

    public static void Fox(MaskPen pen)
    {
        pen.Solid("M130 82 L104 76 C90 50 66 28 38 16 C30 50 34 84 42 110 L12 156 C44 166 62 182 84 202 L114 236 L130 244 Z", First, 4, true);
        pen.Flat("M48 36 C46 58 48 78 54 98 L84 80 C76 62 64 48 48 36 Z", Ink, 5, true);
        pen.Face("M16 156 L64 144 C88 150 106 168 112 198 L130 214 L130 240 L116 232 L86 200 C64 180 46 166 16 156 Z", Second, 4, true);
        pen.Flat("M60 122 C76 118 98 128 106 148 C88 152 70 144 60 122 Z", Ink, 3, true);
        pen.Disc(86, 136, 5, Gold);
        // The second eye is set by hand at 256 - 86 = 170, the mirrored place of the first.
        pen.Disc(170, 136, 5, Gold);
        pen.Flat("M130 208 L106 210 C108 228 118 240 130 242 Z", Ink, 6, true);
        pen.Flat("M130 92 L112 90 L62 106 L58 114 C84 112 104 128 112 150 L118 196 L130 202 Z", First.Bright(0.4f), 4, true);
    }

    public static void Bear(MaskPen pen)
    {
        // The ears go first so that the head overlaps their lower edge.
        pen.Solid("M84 78 C84 38 26 34 24 78 C24 98 40 110 56 108 Z", First, 3, true);
        pen.Flat("M70 76 C66 58 42 58 42 78 C42 88 50 94 58 92 Z", Second, 3, true);
        pen.Solid("M130 38 C78 38 44 72 40 120 L26 150 L44 152 L38 178 L62 180 C78 214 102 232 130 232 Z", First, 5, true);
        pen.Flat("M54 154 C60 190 88 226 130 226 C76 196 80 170 54 154 Z", First.Lit(0.62f), 4, true);
        pen.Flat("M130 52 C98 52 68 72 58 98 L112 116 L118 136 L130 136 Z", First.Bright(0.3f), 5, true);
        // The muzzle follows the shading and the brow, so it cuts off the parts of them that reach
        // into it.
        pen.Face("M130 132 C98 132 80 152 80 178 C80 204 104 222 130 222 Z", First.Bright(0.62f), 5, true);
        pen.Flat("M66 104 L108 120 L104 136 L84 134 Z", Ink, 5, true);
        pen.Flat("M84 120 L100 126 L98 131 L88 130 Z", Gold, 1, true);
        pen.Flat("M130 142 C112 140 100 146 102 156 C104 168 118 176 130 176 Z", Ink, 3, true);
        pen.Line("M128 174 V190 C122 202 108 202 102 192", 7, null, true);
    }

    public static void Owl(MaskPen pen)
    {
        pen.Solid("M130 60 C108 58 92 54 78 44 L44 14 C40 46 42 64 48 80 C28 112 26 168 48 204 C66 232 98 244 130 244 Z", First, 5, true);
        pen.Flat("M50 116 C34 150 42 196 78 222 C86 188 76 142 50 116 Z", First.Lit(0.62f), 5, true);
        pen.Face("M130 150 L96 156 C84 184 94 222 130 234 Z", Second, 4, true);
        for (var row = 0; row < 3; row++)
            pen.Line($"M128 {178 + row * 18} L116 {170 + row * 18} L104 {178 + row * 18}", 6, null, true);
        // The centres 88 and 168 lie equally far from the middle. With a radius of 43 the two
        // outer discs overlap between 125 and 131, where only their dark rims meet.
        foreach (var x in (float[])[88, 168])
        {
            pen.Disc(x, 108, 43, Ink);
            pen.Disc(x, 108, 35, Second);
            pen.Disc(x, 108, 26, Gold);
            pen.Disc(x, 108, 16, Ink);
            // The glint is shifted to the left in both eyes, as light from one side would do;
            // mirroring it would make the owl squint.
            pen.Disc(x - 6, 101, 6, Gold);
        }
        pen.Solid("M130 116 L112 118 L128 152 L130 152 Z", Gold, 3, true);
        pen.Flat("M130 74 L112 82 L62 56 L52 34 C70 54 104 62 130 68 Z", First.Bright(0.55f), 3, true);
    }
}

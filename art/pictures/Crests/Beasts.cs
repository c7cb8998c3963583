/*
 * Paints animals, a paw and a skull as stacks of filled paths, from back to front, so the order of
 * the calls decides what hides what. Calls that end in true give only the left half, and the pen
 * adds its mirror image; the others are drawn as written. The shark and the rooster are whole side
 * views, while the rest are symmetrical apart from a few details. Main areas use the tones First
 * and Second, with Gold and Ink for details.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

/// <summary>Whole animals and what is left of them.</summary>
internal static class Beasts
{
    public static void Eagle(MaskPen pen)
    {
        pen.Solid("M130 168 L102 182 L84 234 L108 230 L130 248 Z", Second, 4, true);
        pen.Line("M128 196 L110 226", 6, null, true);
        // Four large feathers, and the arm that carries them.
        pen.Solid("M124 112 C96 100 74 72 58 38 C42 28 22 24 6 28 C8 50 20 66 34 74 C22 76 12 78 4 84 C12 106 28 116 44 116 C36 122 28 128 22 136 C36 152 54 154 68 148 C64 156 62 164 60 172 C84 180 108 170 124 150 Z", First, 3, true);
        pen.Line("M34 74 L62 84 M44 116 L76 110 M68 148 L94 130", 7, null, true);
        pen.Line("M16 38 C28 38 40 42 48 50 M16 92 C28 88 44 88 58 92 M36 138 C46 130 60 126 74 122", 7, First.Bright(0.5f), true);
        pen.Solid("M124 108 C98 98 76 70 60 38 C52 62 70 106 124 134 Z", Second, 4, true);
        pen.Solid("M130 92 C104 96 98 124 102 148 C106 174 118 192 130 200 Z", First, 3, true);
        pen.Line("M128 152 L114 140 M128 176 L117 164", 8, First.Bright(0.5f), true);
        // Head, beak and eye are drawn whole, so the bird looks to the right while its tail, wings
        // and body stay symmetrical.
        pen.Solid("M94 116 C96 94 86 78 90 54 C96 28 118 16 140 18 C162 20 172 36 172 54 C170 76 158 86 166 114 L148 106 L130 126 L112 106 Z", First.Bright(0.62f), 4);
        pen.Solid("M154 38 C188 32 208 52 200 90 C190 76 174 72 156 74 C162 62 160 48 154 38 Z", Gold, 3);
        pen.Flat("M112 38 L154 48 L148 64 C134 66 122 56 112 38 Z", Ink, 2);
        pen.Disc(139, 54, 6, Gold);
    }

    public static void Shark(MaskPen pen)
    {
        // The back fin and tail come before the body, which covers their roots and makes them look
        // attached.
        pen.Solid("M98 74 C104 50 98 28 84 10 C120 12 150 30 164 62 Z", First, 4);
        pen.Solid("M50 162 C34 156 16 140 10 116 C30 124 56 132 74 144 C66 176 66 208 82 238 C54 228 42 200 50 162 Z", First, 4);
        pen.Solid("M46 166 C48 110 88 56 152 54 C200 54 238 84 248 122 C238 140 220 150 198 152 C150 136 100 142 70 172 Z", First, 4);
        pen.Flat("M66 126 C86 86 118 66 154 64 C192 64 220 80 232 98 C200 82 164 78 134 86 C106 94 86 108 66 126 Z", First.Bright(0.45f));
        pen.Face("M76 160 C92 118 150 106 206 122 L244 124 C234 138 218 148 198 150 C150 134 104 138 76 160 Z", Second, 3);
        // This fin has to follow both the body and the belly, because it lies across the border
        // between them.
        pen.Solid("M136 136 C132 164 120 188 98 206 C138 208 172 186 184 146 Z", First, 4);
        pen.Line("M184 118 C200 128 222 128 238 122", 9);
        // The teeth hang from the mouth line just drawn, with tips at x = 195, 209 and 221, and
        // take the body's colour to stand out against the belly.
        pen.Flat("M188 122 L195 136 L202 125 L209 137 L215 126 L221 135 L227 124 Z", First);
        pen.Flat("M196 88 L220 96 C216 106 202 106 196 88 Z", Ink, 2);
        pen.Disc(209, 97, 4, Gold);
        pen.Line("M166 92 C160 102 160 112 164 122 M150 92 C144 102 144 112 148 124 M134 96 C129 106 129 116 133 128", 6);
    }

    public static void Rooster(MaskPen pen)
    {
        // The comb, and the wattle after it, go under the head, which hides their inner edges.
        pen.Solid("M86 84 C58 78 54 52 72 44 C70 20 98 12 110 30 C118 4 150 6 152 30 C170 18 190 34 180 56 C176 70 166 76 158 80 Z", Second, 3);
        pen.Solid("M182 132 C202 138 206 176 186 196 C166 186 160 154 166 134 Z", Second, 3);
        pen.Solid("M86 84 C96 58 150 52 170 74 C184 90 184 116 176 136 C170 160 178 190 200 222 L176 216 L168 244 L144 220 L124 248 L108 220 L82 240 L78 212 L46 220 C76 184 74 130 86 84 Z", First, 4);
        pen.Flat("M94 112 C98 74 134 62 160 76 C134 80 120 96 116 128 C116 156 124 184 134 212 C110 184 96 150 94 112 Z", First.Bright(0.4f));
        pen.Flat("M100 130 C96 162 90 186 74 206 L82 208 L84 230 L108 212 L122 236 C112 204 112 166 100 130 Z", First.Lit(0.64f), 4);
        pen.Solid("M176 86 C204 84 224 98 234 120 C214 118 196 122 178 130 Z", Gold, 3);
        pen.Line("M180 110 L212 110", 6);
        pen.Disc(148, 100, 17, Second);
        // The dark disc sits about 2 off the centre of the one below. With radii of 12 and 17, a
        // coloured ring still shows all the way round.
        pen.Disc(150, 99, 12, Ink);
        pen.Disc(154, 95, 5, Gold);
    }

    public static void Bee(MaskPen pen)
    {
        pen.Solid("M112 102 C84 52 34 44 18 74 C4 104 54 130 112 122 Z", Second, 2, true);
        pen.Solid("M112 120 C74 122 40 142 42 166 C46 186 88 170 114 140 Z", Second, 2, true);
        pen.Line("M92 104 C72 82 50 74 34 82", 5, Second.Lit(0.55f), true);
        // The mirrored half is built as one path here, instead of being left to Solid, because the
        // bands below must be cut against the whole body.
        using var body = MaskPen.Shape("M130 92 C98 92 86 122 88 154 C92 194 112 226 128 246 Z", 4, true);
        pen.Solid(body, First);
        // The bands are plain bars from x = 70 to 190, wider than the body, with gaps of 20
        // between them. The intersection gives them the body's curved ends.
        using var bands = MaskPen.Shape("M70 130 H190 V150 H70 Z M70 170 H190 V190 H70 Z M70 210 H190 V260 H70 Z");
        using var stripes = bands.Op(body, SkiaSharp.SKPathOp.Intersect);
        pen.Flat(stripes, Ink);
        pen.Line("M116 44 C112 26 98 14 84 16", 9, null, true);
        pen.Disc(84, 17, 9, Ink);
        // Discs are not mirrored by the pen, so the right one is placed by hand at 256 - 84 = 172.
        pen.Disc(172, 17, 9, Ink);
        pen.Solid("M130 76 C104 74 92 84 92 100 C94 114 112 118 130 118 Z", Second, 2, true);
        // The head hides the feet of the feelers, which start at (116, 44), 20 from its centre and
        // so well inside its radius of 30.
        using var head = Shapes.Circle(128, 60, 30);
        pen.Solid(head, First);
        pen.Flat("M116 44 C100 48 98 66 108 78 C118 72 120 56 116 44 Z", Ink, 2, true);
    }

    public static void Paw(MaskPen pen)
    {
        pen.Solid("M130 122 C96 122 78 152 58 172 C34 200 56 240 92 230 C106 226 116 222 130 222 Z", First, 3, true);
        // This toe and the next are halves too, so two paths give four toes.
        pen.Solid("M36 92 C16 100 14 136 32 152 C50 164 66 146 64 124 C62 104 50 88 36 92 Z", First, 2, true);
        pen.Solid("M88 22 C64 26 58 66 70 92 C82 114 108 106 112 80 C116 50 106 20 88 22 Z", First, 2, true);
        pen.Face("M130 148 C106 148 94 170 80 186 C66 206 82 216 98 210 C110 206 118 202 130 202 Z", Second, 4, true);
    }

    public static void Skull(MaskPen pen)
    {
        pen.Solid("M130 16 C68 16 28 58 28 112 C28 142 40 160 62 172 L66 210 C68 230 84 240 130 240 Z", First, 6, true);
        pen.Flat("M84 104 C58 102 48 120 52 136 C56 156 88 160 102 144 C114 128 108 106 84 104 Z", Ink, 2, true);
        pen.Disc(72, 120, 8, Gold);
        // The glints are no mirror pair, which would put this one at 184: both sit left of the
        // middle of their sockets.
        pen.Disc(158, 120, 8, Gold);
        pen.Flat("M130 146 C122 146 112 160 114 170 C118 176 126 172 130 168 Z", Ink, 2, true);
        pen.Line("M128 210 C108 210 92 204 82 192", 8, null, true);
        pen.Line("M128 198 V222 M106 196 V218", 7, null, true);
        // The knot at the side is drawn only on the right, and before the scarf, which covers the
        // end where they meet.
        pen.Solid("M212 82 C226 74 240 82 244 98 C234 96 228 98 222 100 C232 110 236 124 232 138 C218 130 210 116 208 98 Z", Second, 3);
        pen.Solid("M28 98 C32 48 72 14 128 14 C184 14 224 48 228 98 C172 72 84 72 28 98 Z", Second, 4);
        pen.Flat("M66 52 L74 60 L66 68 L58 60 Z M128 30 L138 40 L128 50 L118 40 Z M190 52 L198 60 L190 68 L182 60 Z", First, 1);
    }
}

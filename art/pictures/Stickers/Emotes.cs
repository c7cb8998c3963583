/*
 * Draws one still expression or gesture per public method. The faces are built by calling BallFace
 * for the head and features and adding shapes of their own, from back to front, since a later
 * shape covers an earlier one. The two thumbs have no head: both go through Thumb, which gets a
 * matrix that leaves the hand as it is or flips it.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Stickers;

/// <summary>The stickers that don't move.</summary>
internal static class Emotes
{
    public static void Laugh(SKCanvas canvas)
    {
        BallFace.Head(canvas);
        BallFace.HappyEyes(canvas);
        BallFace.OpenMouth(canvas, "M70 138 H186 C186 196 160 214 128 214 C96 214 70 196 70 138 Z");
        BallFace.Drop(canvas, 46, 128, 1.3f);
        BallFace.Drop(canvas, 210, 128, 1.3f);
    }

    public static void Cool(SKCanvas canvas)
    {
        BallFace.Head(canvas);
        // The glasses cover the place of the eyes, so none are drawn.
        using var glasses = Shapes.Svg("M34 84 H222 L216 104 C214 142 148 146 142 106 H114 C108 146 42 142 40 104 Z").Softened(8);
        canvas.Solid(glasses, 0xFF3B4A8C, 0xFF141A38);
        BallFace.Line(canvas, "M62 120 L86 94 M160 120 L184 94", 9, 0x90FFFFFF);
        BallFace.Line(canvas, "M88 174 C112 194 150 190 172 164", 13);
    }

    public static void Sad(SKCanvas canvas)
    {
        BallFace.Head(canvas, 0xFFE4EEFF, 0xFF9FB4E6);
        BallFace.Eyes(canvas, 0, 5);
        // The inner ends lie 16 units above the outer ones, so the brows slant up towards the
        // nose.
        BallFace.Brows(canvas, 62, 78);
        BallFace.Line(canvas, "M92 190 Q128 154 164 190", 13);
        using var stream = Shapes.Svg("M78 140 C70 170 64 192 66 214 C72 224 90 222 92 212 C96 190 98 164 98 142 Z").Softened(5);
        canvas.Line(stream, BallFace.Ink, 7);
        canvas.Flat(stream, BallFace.Tear);
        BallFace.Drop(canvas, 172, 164, 1.1f);
    }

    public static void Angry(SKCanvas canvas)
    {
        BallFace.Head(canvas, 0xFFFFA08A, 0xFFE0322E);
        BallFace.Eyes(canvas, 0, 0, 0.86f);
        BallFace.Brows(canvas, 96, 70);
        using var mouth = Shapes.Svg("M76 160 Q128 142 180 160 V192 Q128 176 76 192 Z").Softened(7);
        canvas.Line(mouth, BallFace.Ink, 11);
        canvas.Flat(mouth, BallFace.White);
        // The gaps between the teeth come last, as the white fill would cover them.
        BallFace.Line(canvas, "M102 154 V186 M128 150 V182 M154 154 V186 M78 172 Q128 158 178 172", 5);
        foreach (var x in (float[])[36, 216])
        {
            using var steam = Shapes.Svg($"M{x - 14} 58 a14 14 0 0 1 10 -24 a16 16 0 0 1 26 8 a12 12 0 0 1 -4 20 Z").Softened(4);
            canvas.Solid(steam, 0xFFFFFFFF, 0xFFD4DDF2);
        }
    }

    public static void Gasp(SKCanvas canvas)
    {
        BallFace.Head(canvas);
        BallFace.Eyes(canvas, 0, -2, 1.14f);
        BallFace.Brows(canvas, 58, 66);
        BallFace.OpenMouth(canvas, "M128 152 C156 152 160 214 128 214 C96 214 100 152 128 152 Z", teeth: false);
    }

    public static void Snore(SKCanvas canvas)
    {
        BallFace.Head(canvas, 0xFFF1ECFF, 0xFFB4ABE0);
        BallFace.Line(canvas, "M68 112 Q90 132 112 112 M144 112 Q166 132 188 112", 13);
        BallFace.OpenMouth(canvas, "M112 162 H150 C152 190 110 190 112 162 Z", teeth: false);
        using var bubble = Shapes.Circle(186, 172, 33);
        canvas.Line(bubble, BallFace.Ink, 9);
        canvas.Face(bubble, 0xFFD8F4FF, 0xFF7CCBFF);
        foreach (var (x, y, scale) in ((float, float, float)[])[(170, 74, 0.65f), (210, 38, 0.95f)])
        {
            using var z = Shapes.Svg($"M{x - 20 * scale} {y - 18 * scale} H{x + 16 * scale} L{x - 18 * scale} {y + 18 * scale} H{x + 18 * scale}");
            // Two strokes of one path: the ink is 11 units wider than the white, both times scale,
            // which leaves an edge of 5.5 on either side.
            canvas.Line(z, BallFace.Ink, 21 * scale);
            canvas.Line(z, BallFace.White, 10 * scale);
        }
    }

    public static void StickTongueOut(SKCanvas canvas)
    {
        BallFace.Head(canvas);
        // Eye and not Eyes, as only the left one is open; the angle that follows is the other,
        // pressed shut.
        BallFace.Eye(canvas, 92, 4, 4);
        BallFace.Line(canvas, "M142 104 L186 114 L146 124", 12);
        BallFace.Line(canvas, "M74 156 Q128 188 182 150", 13);
        using var tongue = Shapes.Svg("M112 172 Q136 176 162 164 L166 200 C164 230 118 234 114 204 Z").Softened(8);
        canvas.Line(tongue, BallFace.Ink, 11);
        canvas.Face(tongue, 0xFFFF93A0, 0xFFE5485E);
        BallFace.Line(canvas, "M138 176 L140 204", 6, 0xFFB92E48);
    }

    public static void ThumbsUp(SKCanvas canvas) => Thumb(canvas, SKMatrix.Identity);

    // The hand is turned over, the light stays above.
    public static void ThumbsDown(SKCanvas canvas) => Thumb(canvas, new SKMatrix(1, 0, 0, 0, -1, 252, 0, 0, 1));

    /// <summary>
    /// The matrix must keep x and may only flip or shift y, since the finger lines take their x and
    /// width unmapped. For the thumb that points down it maps y to 252 - y: a point at the top of
    /// the thumb goes from 36 to 216.
    /// </summary>
    private static void Thumb(SKCanvas canvas, SKMatrix turn)
    {
        // Maps the path itself and not the canvas, so that the shape is shaded after the flip,
        // with the same upper colour on top. The mapped copy is complete before path is disposed.
        SKPath Turned(string data)
        {
            using var path = Shapes.Svg(data);
            return Shapes.Build(turned => turned.AddPath(path, turn, SKPathAddMode.Append)).Softened(8);
        }
        using var hand = Turned("M88 116 C110 96 114 66 116 36 C118 14 156 16 158 50 C158 72 154 88 148 102 H206 C232 102 236 130 220 138 C234 148 230 170 214 174 C222 186 214 204 198 206 C200 224 188 232 172 232 H116 C104 232 96 226 88 220 Z");
        canvas.Solid(hand, 0xFFFFF0A0, 0xFFF7A21C);
        // A finger line at y 138 moves to 252 - 138 = 114 in the flipped hand, so it stays between
        // the same fingers.
        foreach (var (x, y, width) in ((int, int, int)[])[(178, 138, 38), (176, 174, 34), (172, 206, 22)])
            BallFace.Line(canvas, $"M{x} {turn.MapPoint(x, y).Y} h{width}", 8);
        using var cuff = Turned("M26 106 H86 V230 H26 Z");
        canvas.Solid(cuff, 0xFF7CCBFF, 0xFF2563DC);
        using var stripe = Turned("M42 114 H56 V222 H42 Z");
        canvas.Flat(stripe, BallFace.White);
    }
}

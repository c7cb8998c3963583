/*
 * Paints moving stickers as functions of time: a method gets a canvas and a time from 0 to 1,
 * keeps nothing between calls and draws one frame. Motion comes from two curves: Wave repeats
 * after a whole turn, so stickers built on it can loop, while Spring starts at 0 and settles near
 * 1 for those that come to rest. The faces come from BallFace, posed by numbers derived from time,
 * and the lettering from Word and Letters. Later calls cover earlier ones, so the order of drawing
 * matters.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Pictures.Icons;

namespace Zendria.Pictures.Stickers;

/// <summary>The stickers that move. Those that repeat end where they begin.</summary>
internal static class Animations
{
    private const uint Sun = 0xFFFFD95A, White = 0xFFFFFFFF;

    /// <summary>A fan's torch, burning and smoking.</summary>
    public static void Torch(SKCanvas canvas, float time) => canvas.At(124, 138, 0.94f, () => Burn(canvas, time));

    /// <summary>A fist that winds up and punches the air.</summary>
    public static void ComeOn(SKCanvas canvas, float time)
    {
        // Spring shoots past 1 to about 1.15 near time 0.28, then settles, so the fist overshoots
        // its goal and swings back. From punch 0 to 1 it moves from (208, 196) to (202, 100).
        var punch = Spring(time);
        canvas.At(112, 146, 0.78f, () =>
        {
            BallFace.Head(canvas);
            BallFace.Eyes(canvas, 5, -4 * punch);
            BallFace.Brows(canvas, 88 - 8 * punch, 66);
            BallFace.OpenMouth(canvas, $"M84 150 H172 C174 {176 + 34 * punch} 82 {176 + 34 * punch} 84 150 Z");
        }, 8 * punch - 4);
        var (x, y) = (208 - 6 * punch, 196 - 96 * punch);
        using var arm = Shapes.Svg($"M202 226 L{x} {y + 12}").Stroked(34);
        canvas.Solid(arm, 0xFF7CCBFF, 0xFF2563DC);
        canvas.At(x, y, 0.42f, () =>
        {
            using var fist = Shapes.Svg("M50 70 C60 40 190 36 206 70 L210 170 C206 214 60 216 50 176 Z").Softened(16);
            canvas.Solid(fist, 0xFFFFE3C4, 0xFFEBA978);
            BallFace.Line(canvas, "M92 58 V122 M130 54 V122 M168 58 V122 M52 132 H150", 14);
        });
        // Below 0.3 the word would be tiny, and on the first frame its size would be 0.
        if (punch > 0.3f) canvas.Word("C'MON!", 104, 40, 40 * punch, Sun, -7);
    }

    /// <summary>A clover that swings while its wish waves.</summary>
    public static void GoodLuck(SKCanvas canvas, float time)
    {
        canvas.At(128, 96, 0.68f, () =>
        {
            BallFace.Line(canvas, "M128 128 C136 180 154 212 180 236", 27);
            BallFace.Line(canvas, "M128 128 C136 180 154 212 180 236", 12, 0xFF3C9A3C);
            using var leaf = Shapes.Svg("M128 126 C104 104 66 66 84 34 C98 10 122 18 128 36 C134 18 158 10 172 34 C190 66 152 104 128 126 Z").Softened(3);
            for (var i = 0; i < 4; i++) canvas.Turned(i * 90 + 45, () => canvas.Solid(leaf, 0xFFA6EE7A, 0xFF2E9E48), y: 122);
            foreach (var x in (float[])[104, 152])
            {
                using var eye = Shapes.Circle(x, 110, 10);
                canvas.Flat(eye, BallFace.Ink);
            }
            BallFace.Line(canvas, "M104 134 Q128 158 152 134", 10);
        }, Wave(time) * 14);
        Letters(canvas, "GOOD", 172, 46, White, time);
        // A quarter turn ahead, so the two words don't rise together.
        Letters(canvas, "LUCK!", 222, 46, Sun, time + 0.25f);
    }

    public static void HaHaHa(SKCanvas canvas, float time)
    {
        var shake = Wave(time);
        canvas.At(128, 144 + shake * 7, 0.82f, () =>
        {
            BallFace.Head(canvas);
            BallFace.HappyEyes(canvas);
            // The mouth's lower end lies at open + 18 and so moves between 194 and 222 as shake
            // goes from -1 to 1.
            var open = 190 + shake * 14;
            BallFace.OpenMouth(canvas, $"M70 138 H186 C186 {open} 160 {open + 18} 128 {open + 18} C96 {open + 18} 70 {open} 70 138 Z");
            BallFace.Drop(canvas, 44 - shake * 8, 122 - shake * 10, 1.3f);
            BallFace.Drop(canvas, 212 + shake * 8, 122 - shake * 10, 1.3f);
        }, shake * 7);
        for (var i = 0; i < 3; i++)
            canvas.Word("HA", 46 + i * 80, 38 - Wave(time + i / 3f) * 12, 46, i % 2 == 0 ? Sun : White, (i - 1) * 12);
    }

    public static void Nooo(SKCanvas canvas, float time)
    {
        // Four whole turns over the loop, so the end meets the beginning. With 16 frames the time
        // grows by 1/16, and tremble takes the values 0, 1, 0, -1 in turn.
        var tremble = Wave(time * 4);
        canvas.At(128 + tremble * 4, 152, 0.78f, () =>
        {
            BallFace.Head(canvas, 0xFFE4EEFF, 0xFF9FB4E6);
            BallFace.Eyes(canvas, 0, -8, 1.08f);
            BallFace.Brows(canvas, 52, 74);
            var wide = 26 + 8 * Wave(time);
            BallFace.OpenMouth(canvas, $"M128 146 C{128 + wide * 1.4f} 146 {128 + wide * 1.4f} 222 128 222 C{128 - wide * 1.4f} 222 {128 - wide * 1.4f} 146 128 146 Z", teeth: false);
            foreach (var side in (int[])[-1, 1])
            {
                using var hand = Shapes.Svg($"M{128 + side * 118} 214 C{128 + side * 130} 160 {128 + side * 116} 126 {128 + side * 92} 132 C{128 + side * 76} 140 {128 + side * 78} 186 {128 + side * 88} 214 Z").Softened(8);
                canvas.Solid(hand, 0xFFFFF0A0, 0xFFF7A21C);
            }
        }, tremble * 3);
        Letters(canvas, "NOOO!", 36, 50, 0xFFFF8A7A, time);
    }

    /// <summary>An approving nod.</summary>
    public static void NotBad(SKCanvas canvas, float time)
    {
        // The factor 1 - time lets the nod die away to 0 at the end, where the sticker rests. The
        // brow rises during the first third and then stays up.
        var (nod, brow) = (MathF.Sin(time * MathF.PI * 2) * (1 - time), Math.Clamp(time * 3, 0, 1));
        canvas.At(128, 110 + nod * 12, 0.8f, () =>
        {
            BallFace.Head(canvas);
            BallFace.Eyes(canvas, 5, 2 + nod * 6, 0.92f);
            BallFace.Line(canvas, $"M62 {78 - 4 * brow} L112 {76 - 4 * brow} M144 {76 - 20 * brow} Q172 {50 - 20 * brow} 194 {74 - 14 * brow}", 14);
            BallFace.Line(canvas, $"M86 {180 - 2 * brow} Q130 {180 + 26 * brow} 176 {180 - 20 * brow}", 14);
        });
        canvas.Word("NOT BAD", 128, 224, 30 + 14 * Spring(Math.Clamp(time * 1.6f, 0, 1)), Sun, -3);
    }

    /// <summary>Three letters that hop one after the other, with a ball in the first.</summary>
    public static void Qov(SKCanvas canvas, float time)
    {
        for (var i = 0; i < 3; i++)
        {
            // Two hops a loop; Max cuts off the lower half of the wave, so a letter stands still
            // between hops. Each letter lags 0.17 of a hop: at time 0.125 the first is at its top,
            // 34 up, and the second only about 16.
            var hop = MathF.Max(0, MathF.Sin((time * 2 - i * 0.17f) * MathF.PI * 2)) * 34;
            var (x, y) = (48 + i * 80, 150 - hop);
            using var shadow = Brush.Fill(new SKColor(0x401B2145), 4);
            canvas.DrawOval(x, 206, 32 - hop * 0.4f, 7, shadow);
            canvas.Word("QOV"[i..(i + 1)], x, y, 108, i switch { 0 => Sun, 1 => 0xFFFF8A7A, _ => 0xFF7CCBFF }, hop * (i - 1) * 0.4f);
            if (i == 0) canvas.At(x, y, 1, () => Glyphs.Ball(canvas, 128, 128, 17), time * 360);
        }
    }

    public static void What(SKCanvas canvas, float time)
    {
        canvas.At(128, 146, 0.78f, () =>
        {
            BallFace.Head(canvas);
            BallFace.Eyes(canvas, Wave(time) * 8, 0, 1.06f);
            BallFace.Line(canvas, $"M62 {66 + Wave(time) * 8} L112 {72 - Wave(time) * 8} M144 {72 + Wave(time) * 8} L194 {66 - Wave(time) * 8}", 14);
            BallFace.Line(canvas, "M84 180 Q106 160 126 180 T170 176", 14);
        }, Wave(time) * 6);
        for (var i = 0; i < 3; i++)
        {
            var lift = Wave(time + i / 3f);
            canvas.Word(i == 1 ? "!" : "?", 50 + i * 78, 48 - lift * 9, 62 + lift * 6, i == 1 ? 0xFFFF8A7A : Sun, (i - 1) * 16 + lift * 8);
        }
    }

    private static void Burn(SKCanvas canvas, float time)
    {
        for (var i = 0; i < 4; i++)
        {
            // Four puffs share one way up, a quarter of it apart. The remainder sends a puff that
            // reaches the top back to the start.
            var rise = (time + i / 4f) % 1;
            using var smoke = Shapes.Circle(146 + Wave(rise + i * 0.3f) * 14 + rise * 30, 90 - rise * 52, 12 + rise * 16);
            // The opacity is 0 at both ends of the way and 170 in the middle, which hides the jump
            // back.
            using var paint = Brush.Fill(new SKColor(0xFFFF8A9A).WithAlpha((byte)(170 * MathF.Sin(rise * MathF.PI))), 5);
            canvas.DrawPath(smoke, paint);
        }
        using var glow = Brush.Fill(new SKColor(0x80FF5A3A), 18);
        canvas.DrawCircle(128, 100, 62 + Wave(time * 3) * 8, glow);
        using var stick = Shapes.Svg("M112 128 H144 L138 226 H118 Z").Softened(6);
        canvas.Solid(stick, 0xFFFF7A66, 0xFFC21F33);
        using var band = Shapes.Svg("M114 152 H142 L141 168 H115 Z");
        canvas.Flat(band, White);
        // The multiples of time are whole numbers, as the loop needs; the offsets in the inner
        // flame only keep it out of step with the outer one.
        Flame(canvas, 1 + Wave(time * 2) * 0.1f, Wave(time * 4) * 9, 0xFFFF9A3A, 0xFFE8321E);
        Flame(canvas, 0.62f + Wave(time * 2 + 0.4f) * 0.08f, Wave(time * 4 + 0.2f) * 7, 0xFFFFF6B0, 0xFFFFC22E);
        for (var i = 0; i < 6; i++)
        {
            var fly = (time * 2 + i / 6f) % 1;
            // Successive sparks leave 2.4 radians apart, so they scatter to different sides, and
            // shrink from 13 to 2 on their way.
            using var spark = Shapes.Star(128 + MathF.Sin(i * 2.4f) * fly * 96, 106 - MathF.Cos(i * 2.4f) * fly * 82, 11 * (1 - fly) + 2, 4);
            canvas.Flat(spark, 0xFFFFE98A);
        }
        using var fist = Shapes.Svg("M94 184 C94 168 162 168 162 184 V220 C160 240 96 240 94 220 Z").Softened(6);
        canvas.Solid(fist, 0xFFFFE3C4, 0xFFEBA978);
        BallFace.Line(canvas, "M104 196 H150 M104 214 H150", 7);
    }

    /// <summary>
    /// The flame's place rises with its scale, y 92 at scale 1 and about 109 at 0.62, so that it
    /// grows upwards from the stick.
    /// </summary>
    private static void Flame(SKCanvas canvas, float scale, float lean, uint upper, uint lower) => canvas.At(128, 138 - 46 * scale, scale, () =>
    {
        using var flame = Shapes.Svg($"M{128 + lean} 52 C150 96 184 110 178 150 C174 180 82 180 78 150 C76 128 94 122 98 92 C112 104 {122 + lean} 88 {128 + lean} 52 Z").Softened(6);
        // The outer flame's scale stays between 0.9 and 1.1 and the inner one's between 0.54 and
        // 0.7, so 0.8 tells them apart.
        if (scale > 0.8f) canvas.Solid(flame, upper, lower);
        else canvas.Face(flame, upper, lower);
    });

    /// <summary>A word whose letters rise one after the other.</summary>
    private static void Letters(SKCanvas canvas, string word, float y, float size, uint color, float time)
    {
        // Letters are spread evenly around x 128. GOOD at size 46 has a step of about 34 and
        // stands at 77, 111, 145 and 179.
        var step = size * 0.74f;
        for (var i = 0; i < word.Length; i++)
            canvas.Word(word[i..(i + 1)], 128 + (i - (word.Length - 1) / 2f) * step, y - Wave(time - i * 0.12f) * 7, size, color);
    }

    /// <summary>
    /// Takes turns, not radians: 0.25 gives 1, 0.75 gives -1, and adding a whole number changes
    /// nothing.
    /// </summary>
    private static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);

    /// <summary>From 0 to 1 with a little too much on the way.</summary>
    private static float Spring(float time) => time <= 0 ? 0 : 1 - MathF.Exp(-6 * time) * MathF.Cos(9 * time);
}

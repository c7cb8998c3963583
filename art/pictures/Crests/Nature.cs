using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Pictures.Masks;
using static Zendria.Pictures.Masks.Tone;

namespace Zendria.Pictures.Crests;

internal static class Nature
{
    public static void Bolt(MaskPen pen)
    {
        pen.Solid("M128 8 L34 148 H104 L74 250 L222 98 H146 L196 8 Z", First, 6);
        pen.Face("M190 12 L134 106 H214 L84 236 L196 116 H118 L170 12 Z", Second, 2);
    }

    public static void Flame(MaskPen pen)
    {
        pen.Solid("M120 8 C134 52 196 78 204 148 C210 206 174 246 126 246 C78 246 42 212 46 158 C48 126 64 108 72 78 C88 88 96 100 98 116 C116 86 124 50 120 8 Z", First, 4);
        pen.Face("M132 106 C146 134 178 148 174 188 C172 216 152 232 128 232 C100 232 82 214 84 188 C86 170 98 160 102 142 C112 146 118 152 120 160 C130 144 134 128 132 106 Z", Second, 3);
        pen.Face("M132 176 C138 190 150 194 148 210 C146 222 138 228 128 228 C114 228 108 218 110 208 C114 196 128 192 132 176 Z", Gold, 3);
    }

    public static void Sun(MaskPen pen)
    {
        using var rays = Shapes.Build(path => path.AddPoly([.. Enumerable.Range(0, 24).Select(i => Around(i * 15, i % 2 == 1 ? 74 : i % 4 == 0 ? 120 : 100))], true)).Softened(4);
        pen.Solid(rays, First);
        using var disc = Shapes.Circle(128, 128, 62);
        pen.Solid(disc, Second);
        using var heart = Shapes.Circle(128, 128, 42);
        pen.Face(heart, Gold);
    }

    public static void Moon(MaskPen pen)
    {
        using var disc = Shapes.Circle(118, 128, 112);
        using var bite = Shapes.Circle(166, 100, 88);
        using var crescent = disc.Op(bite, SKPathOp.Difference).Softened(8);
        pen.Solid(crescent, First);
        pen.Flat("M26 158 C40 212 100 236 156 214 C112 214 60 202 26 158 Z", First.Lit(0.62f), 4);
        using var star = Shapes.Star(176, 96, 54, 26, 6);
        pen.Solid(star, Second);
    }

    public static void Mountain(MaskPen pen)
    {
        pen.Solid("M150 222 L190 84 L248 222 Z", First.Lit(0.72f), 6);
        pen.Solid("M8 222 L98 34 L190 222 Z", First, 6);
        pen.Flat("M98 40 L186 220 H116 L128 170 L104 120 Z", First.Lit(0.6f), 2);
        pen.Face("M98 36 L58 120 L78 106 L92 128 L108 104 L124 126 L140 122 Z", Second, 3);
        pen.Face("M191 90 L176 144 L190 132 L202 146 L216 148 Z", Second, 3);
    }

    public static void Wave(MaskPen pen)
    {
        pen.Solid("M12 220 C28 110 88 34 164 36 C214 38 244 76 238 116 C228 92 200 86 184 102 C166 122 180 152 212 152 C228 152 238 150 246 144 C250 176 246 206 226 220 Z", First, 4);
        pen.Face("M40 214 C56 126 106 66 166 62 C196 62 214 74 224 86 C196 78 166 84 156 110 C150 148 182 172 228 168 C214 178 180 182 156 168 C126 150 124 112 142 88 C92 104 70 156 70 214 Z", Second, 3);
        pen.Face("M96 216 C98 186 104 164 116 146 C122 176 146 196 182 198 C206 200 222 198 234 192 C232 204 228 212 222 216 Z", Second.Lit(0.7f), 3);
        pen.Disc(30, 84, 14, Ink);
        pen.Disc(30, 84, 8, Second);
        pen.Disc(66, 44, 17, Ink);
        pen.Disc(66, 44, 11, Second);
    }

    public static void Tree(MaskPen pen)
    {
        pen.Solid("M108 130 C114 180 104 204 66 214 C56 218 50 228 48 240 C66 228 84 226 104 224 L96 246 L128 230 L160 246 L152 224 C172 226 190 228 208 240 C206 228 200 218 190 214 C152 204 142 180 148 130 Z", Second, 4);
        pen.Solid("M128 10 C152 6 176 20 182 42 C212 42 232 66 224 94 C246 112 238 148 210 154 C198 178 162 182 146 164 C134 174 120 174 110 164 C92 182 58 176 48 154 C18 148 10 112 32 94 C24 66 46 42 74 42 C82 20 104 6 128 10 Z", First, 3);
        pen.Flat("M40 120 C62 146 98 142 108 126 C124 146 156 144 168 126 C184 140 208 136 222 118 C230 136 220 148 206 150 C194 172 164 174 146 158 C132 168 120 168 110 158 C92 174 62 170 52 150 C34 146 30 132 40 120 Z", First.Lit(0.62f), 4);
        foreach (var (x, y) in ((float, float)[])[(86, 78), (134, 54), (174, 88), (124, 104)])
        {
            pen.Disc(x, y, 12, Ink);
            pen.Disc(x, y, 8, Gold);
        }
    }

    public static void Rose(MaskPen pen)
    {
        for (var i = 0; i < 5; i++) Petal(pen, i * 72 + 36, "M128 128 L112 46 L128 10 L144 46 Z", Second, 128);
        for (var i = 0; i < 5; i++) Petal(pen, i * 72, "M128 140 C84 118 62 62 90 32 C104 20 118 26 128 36 C138 26 152 20 166 32 C194 62 172 118 128 140 Z", First, 128);
        for (var i = 0; i < 5; i++) Petal(pen, i * 72 + 36, "M128 134 C100 120 92 92 106 76 C114 68 122 72 128 78 C134 72 142 68 150 76 C164 92 156 120 128 134 Z", First.Lit(0.82f), 128);
        using var heart = Shapes.Circle(128, 128, 22);
        pen.Solid(heart, Gold);
    }

    public static void Clover(MaskPen pen)
    {
        pen.Line("M128 128 C138 176 156 212 186 236", 28);
        pen.Line("M128 128 C138 176 156 212 186 236", 13, First.Lit(0.75f));
        for (var i = 0; i < 4; i++)
        {
            Petal(pen, i * 90 + 45, "M128 126 C104 104 66 66 84 34 C98 10 122 18 128 36 C134 18 158 10 172 34 C190 66 152 104 128 126 Z", First, 122);
            Petal(pen, i * 90 + 45, "M128 104 C118 90 104 74 112 58 C118 50 126 56 128 64 C130 56 138 50 144 58 C152 74 138 90 128 104 Z", Second, 122, true);
        }
    }

    private static void Petal(MaskPen pen, float degrees, string data, SKColor tone, float middle, bool inner = false)
    {
        pen.Canvas.Save();
        pen.Canvas.RotateDegrees(degrees, 128, middle);
        if (inner) pen.Flat(data, tone);
        else pen.Solid(data, tone, 3);
        pen.Canvas.Restore();
    }

    private static SKPoint Around(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(128 + radius * sin, 128 - radius * cos);
    }
}

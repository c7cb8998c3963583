using SkiaSharp;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>What tables and the ladder of divisions are decorated with. The white ones are coloured by the game.</summary>
internal static class LadderArt
{
    private const int Leaves = 7;

    /// <summary>Points to where the best and the worst of a group go.</summary>
    public static void Zone(SKCanvas canvas)
    {
        using var sign = Shapes.Svg("M128 10 L238 92 V242 H18 V92 Z").Softened(34);
        canvas.Flat(sign, 0xFFFFFFFF);
    }

    /// <summary>Lies below the sign, whose colour is half transparent.</summary>
    public static void ZoneGround(SKCanvas canvas)
    {
        using var sign = Shapes.Svg("M128 10 L238 92 V242 H18 V92 Z").Softened(34);
        canvas.Line(sign, (uint)IconBrush.Ink, 20);
        canvas.Face(sign, 0xFFFFFFFF, 0xFFB8C0D0);
    }

    /// <summary>Two arrows above each other: the way up.</summary>
    public static void Way(SKCanvas canvas)
    {
        foreach (var y in new[] { 0, 92 })
        {
            using var arrow = Shapes.Svg($"M36 {118 + y} L128 {36 + y} L220 {118 + y}");
            canvas.Line(arrow, (uint)IconBrush.Ink, 62);
            canvas.Line(arrow, 0xFFFFFFFF, 40);
        }
    }

    /// <summary>The right half of a wreath, which turns about the foot of its stem. It is drawn 15 degrees further to the right than it is worn.</summary>
    public static void Laurel(SKCanvas canvas)
    {
        canvas.Translate(20, 206);
        canvas.Scale(0.92f);
        canvas.RotateDegrees(15);
        using var stem = Shapes.Build(static path =>
        {
            path.MoveTo(At(84, 100));
            for (var angle = 80; angle >= -40; angle -= 5) path.LineTo(At(angle, 100));
        });
        canvas.Line(stem, (uint)IconBrush.Ink, 20);
        canvas.Line(stem, 0xFFC97A12, 8);
        for (var i = 0; i < Leaves; i++)
        {
            var (angle, size) = (74 - i * 18.5f, 1 - 0.05f * i);
            DrawLeaf(canvas, angle, size, outside: false);
            DrawLeaf(canvas, angle, size, outside: true);
        }
        DrawLeaf(canvas, 74 - Leaves * 18.5f, 0.8f, outside: null);
    }

    /// <summary>Dust that is blown to the left.</summary>
    public static void Puff(SKCanvas canvas)
    {
        (float X, float Y, float Radius)[] balls = [(196, 142, 50), (146, 100, 50), (148, 172, 44), (92, 134, 48), (44, 96, 24), (36, 164, 19)];
        using var cloud = Shapes.Build(path =>
        {
            foreach (var (x, y, radius) in balls) path.AddCircle(x, y, radius);
        });
        using var edge = Brush.Fill(SKColors.White.WithAlpha(0x90), 5);
        canvas.DrawPath(cloud, edge);
        canvas.Flat(cloud, 0xFFDCE6FA);
        // Each ball has its own light.
        foreach (var (x, y, radius) in balls)
        {
            using var lit = Shapes.Circle(x - radius * 0.08f, y - radius * 0.16f, radius * 0.84f);
            canvas.Flat(lit, 0xFFFFFFFF);
        }
    }

    /// <summary>Light round a name tag that lands, through which its neighbours can be read. The game draws it wider.</summary>
    public static void Burst(SKCanvas canvas)
    {
        foreach (var (aside, above, blur, color) in new[] { (12, 62, 15, 0x70FFB52Eu), (18, 78, 7, 0xB0FFD24Au), (21, 84, 2, 0xFFFFF3B0u) })
        {
            using var light = Brush.Fill(new SKColor(color), blur);
            canvas.DrawRoundRect(new SKRect(aside, above, 256 - aside, 256 - above), 10, 20, light);
        }
    }

    /// <summary>A spotlight that shines up from the lower left corner.</summary>
    public static void Beam(SKCanvas canvas)
    {
        using var beam = Shapes.Svg("M0 256 L-24 240 L150 -30 L290 60 L16 262 Z");
        using var light = Brush.Fill(SKColors.White, 5);
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(0, 256), 300, [new SKColor(0xD8FFFFFF), new SKColor(0x68FFFFFF), new SKColor(0x00FFFFFF)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(beam, light);
    }

    /// <summary>Rays all round, long and short ones in turn.</summary>
    public static void Flare(SKCanvas canvas)
    {
        const int rays = 16;
        using var light = Brush.Fill(SKColors.White, 2.5f);
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(128, 128), 124, [SKColors.White, new SKColor(0xC0FFF6D0), new SKColor(0x00FFE890)], [0.15f, 0.45f, 1], SKShaderTileMode.Clamp);
        using var star = Shapes.Build(static path =>
        {
            for (var i = 0; i < rays; i++)
            {
                var (angle, reach) = (i * 360f / rays, i % 2 == 0 ? 140 : 104);
                path.MoveTo(128, 128);
                path.LineTo(Around(angle - 6, reach));
                path.LineTo(Around(angle + 6, reach));
                path.Close();
            }
            path.AddCircle(128, 128, 44);
        });
        canvas.DrawPath(star, light);
    }

    private static void DrawLeaf(SKCanvas canvas, float angle, float size, bool? outside)
    {
        canvas.Save();
        var foot = At(angle, 100);
        canvas.Translate(foot.X, foot.Y);
        // Along the stem, and away from it to either side.
        canvas.RotateDegrees(angle + (outside switch { true => 36, false => -34, _ => 0 }));
        canvas.Scale(size);
        using var leaf = Shapes.Svg("M0 4 C-19 -12 -17 -40 0 -56 C17 -40 19 -12 0 4 Z");
        canvas.Line(leaf, (uint)IconBrush.Ink, 11);
        canvas.Face(leaf, 0xFFFFE873, 0xFFF0A01E);
        canvas.Restore();
    }

    // Round the badge that the wreath holds: its middle lies straight above the foot.
    private static SKPoint At(float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new SKPoint(cos * radius, sin * radius - 100);
    }

    private static SKPoint Around(float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new SKPoint(128 + cos * radius, 128 + sin * radius);
    }
}

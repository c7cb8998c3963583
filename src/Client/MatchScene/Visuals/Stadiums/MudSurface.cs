using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A village field after rain: trodden earth, tufts that survived, and puddles that mirror the sky.</summary>
internal sealed class MudSurface : PitchSurface
{
    public override SKColor Lines => new(0xD8FFF8E8);

    public override float Wear => 0.35f;

    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        ForEachTile(plan, area, (tile, light, inside) =>
        {
            using var paint = Brush.Fill(new SKColor((light, inside) switch
            {
                (true, true) => 0xFFB08558,
                (false, true) => 0xFFA0774C,
                (true, false) => 0xFF7FA04E,
                _ => 0xFF769648,
            }));
            paint.IsAntialias = false;
            canvas.DrawRect(tile, paint);
        });
        Patch(canvas, area, random, 60, new SKColor(0x205C3A1C), 1.1f);
        Patch(canvas, area, random, 40, new SKColor(0x1CF0D29A), 0.9f);
        PaintFootprints(canvas, area, random);
        PaintPuddles(canvas, plan, random);
        PaintTufts(canvas, area, random);
    }

    private static void PaintFootprints(SKCanvas canvas, SKRect area, Random random)
    {
        using var print = Brush.Fill(new SKColor(0x265A3818));
        Scatter(area, random, 2600, (x, y) => canvas.DrawOval(x, y, 0.025f, 0.045f, print));
    }

    private static void PaintPuddles(SKCanvas canvas, FieldPlan plan, Random random)
    {
        using var rim = Brush.Fill(new SKColor(0x70704A28), 0.03f);
        using var water = Brush.Fill(new SKColor(0xC0A8BCC4));
        using var shine = Brush.Fill(new SKColor(0x90E8F4F8));
        var field = new SKRect(-plan.HalfWidth + 0.6f, -plan.HalfLength + 1, plan.HalfWidth - 0.6f, plan.HalfLength - 1);
        Scatter(field, random, 9, (x, y) =>
        {
            var size = 0.22f + random.NextSingle() * 0.2f;
            canvas.DrawOval(x, y, size * 1.35f, size * 0.72f, rim);
            canvas.DrawOval(x, y, size * 1.2f, size * 0.58f, water);
            canvas.DrawOval(x - size * 0.3f, y - size * 0.15f, size * 0.5f, size * 0.16f, shine);
        });
    }

    private static void PaintTufts(SKCanvas canvas, SKRect area, Random random)
    {
        using var dark = Brush.Stroke(new SKColor(0xA0587A30), 0.03f);
        using var light = Brush.Stroke(new SKColor(0xB08FB84E), 0.025f);
        Scatter(area, random, 520, (x, y) =>
        {
            for (var blade = -2; blade <= 2; blade++)
                canvas.DrawLine(x + blade * 0.02f, y, x + blade * 0.045f, y - 0.08f - random.NextSingle() * 0.05f, blade % 2 == 0 ? dark : light);
        });
    }
}

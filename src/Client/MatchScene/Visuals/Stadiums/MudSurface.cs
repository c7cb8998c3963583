/*
 * Paints a complete meadow first and then lays three patches of mud over it, at both goals and in
 * the middle. Each patch is a second set of tiles in mud colours, painted in a layer of its own
 * with footprints and puddles, and then cut to a ragged outline. PaintTiles serves both, so the
 * squares go on through the mud. The random draws follow the order of the calls, so moving one
 * step changes the look of those after it.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A village meadow after rain: where most is played, before the goals and in the middle, it is trodden to mud.</summary>
internal sealed class MudSurface : PitchSurface
{
    /// <summary>
    /// How far the middle of a goal's mud lies inside the goal line.
    /// </summary>
    private const float GoalMouth = 0.7f;

    public override SKColor Lines => new(0xE8FFFCF0);

    /// <summary>
    /// FieldLines rubs out a quarter of the chalk with each dab at this value.
    /// </summary>
    public override float Wear => 0.25f;

    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        PaintTiles(canvas, plan, area, 0xFF92CC52, 0xFF80BD48, 0xFF6FA445, 0xFF67993F);
        Patch(canvas, area, random, 50, new SKColor(0x1CE8E070), 1.3f);
        Patch(canvas, area, random, 40, new SKColor(0x18305A18), 1.1f);
        PaintTufts(canvas, area, random, 1500, 0x90588A30, 0xA0A8D860);
        PaintFlowers(canvas, area, random);
        var middle = plan.GoalWidth / 2f;
        // Each entry holds the centre and half the size. With the default plan the goal patches
        // are 4.8 wide and run from 6.05 to 8.55, a little past the goal line at 8; the one in the
        // middle is 3.6 by 2.6.
        foreach (var (y, width, length) in (ReadOnlySpan<(float, float, float)>)
                 [(GoalMouth - plan.HalfLength, middle + 0.9f, 1.25f), (0, middle + 0.3f, 1.3f), (plan.HalfLength - GoalMouth, middle + 0.9f, 1.25f)])
            PaintMud(canvas, plan, new SKRect(-width, y - length, width, y + length), random);
    }

    private static void PaintTiles(SKCanvas canvas, FieldPlan plan, SKRect area, uint light, uint dark, uint lightBeyond, uint darkBeyond) =>
        ForEachTile(plan, area, (tile, isLight, inside) =>
        {
            using var paint = Brush.Fill(new SKColor((isLight, inside) switch
            {
                (true, true) => light,
                (false, true) => dark,
                (true, false) => lightBeyond,
                _ => darkBeyond,
            }));
            paint.IsAntialias = false;
            canvas.DrawRect(tile, paint);
        });

    // The tiles stay as easy to tell apart as on the grass.
    private static void PaintMud(SKCanvas canvas, FieldPlan plan, SKRect place, Random random)
    {
        // Bulges can reach beyond the place, by about 0.14 at the default goals; the margin keeps
        // the layer from cutting them straight.
        var area = SKRect.Inflate(place, 1, 1);
        canvas.SaveLayer(area, null);
        PaintTiles(canvas, plan, area, 0xFFB98D5C, 0xFFA97E50, 0xFF9C7A4C, 0xFF937146);
        PaintFootprints(canvas, place, random);
        PaintPuddles(canvas, place, random);
        using var shape = new SKPictureRecorder();
        PaintOutline(shape.BeginRecording(area), place, random);
        using var outline = shape.EndRecording();
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
        // The outline needs its own layer because the cut must also reach pixels that no oval
        // touches: they are transparent here, and DstIn erases the mud under them. The first
        // Restore makes this cut, the second lays the remaining mud on the meadow.
        canvas.SaveLayer(area, cut);
        canvas.DrawPicture(outline);
        canvas.Restore();
        canvas.Restore();
        // Comes after both layers are closed, so the tufts stand on the mud and across its edge
        // uncut.
        PaintTufts(canvas, place, random, 40, 0xA0587A30, 0xB08FB84E);
    }

    // Nobody treads a neat oval.
    private static void PaintOutline(SKCanvas canvas, SKRect place, Random random)
    {
        using var trodden = Brush.Fill(SKColors.White, 0.07f);
        // A solid core, so that the bulges around it leave no hole in the middle.
        canvas.DrawOval(place.MidX, place.MidY, place.Width * 0.38f, place.Height * 0.38f, trodden);
        const int bulges = 18;
        for (var i = 0; i < bulges; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / bulges);
            // Bulges sit every 20 degrees at 0.3 to 0.42 of the full width and height, some inside
            // the core's rim at 0.38 and some outside: that makes the edge uneven.
            var reach = 0.3f + random.NextSingle() * 0.12f;
            canvas.DrawOval(place.MidX + cos * place.Width * reach, place.MidY + sin * place.Height * reach, 0.3f + random.NextSingle() * 0.2f, 0.2f + random.NextSingle() * 0.14f, trodden);
        }
    }

    private static void PaintFootprints(SKCanvas canvas, SKRect area, Random random)
    {
        using var print = Brush.Fill(new SKColor(0x305A3818));
        Scatter(area, random, 240, (x, y) => canvas.DrawOval(x, y, 0.025f, 0.045f, print));
    }

    private static void PaintPuddles(SKCanvas canvas, SKRect mud, Random random)
    {
        using var rim = Brush.Fill(new SKColor(0x70704A28), 0.03f);
        using var water = Brush.Fill(new SKColor(0xC0A8BCC4));
        using var shine = Brush.Fill(new SKColor(0x90E8F4F8));
        // The smaller rectangle keeps the puddles' centres away from the ragged edge, as the
        // largest rim reaches 0.46 sideways.
        Scatter(SKRect.Inflate(mud, -0.9f, -0.5f), random, 2, (x, y) =>
        {
            var size = 0.2f + random.NextSingle() * 0.14f;
            // Wider than the water drawn over it, so a dark band stays visible around the puddle.
            canvas.DrawOval(x, y, size * 1.35f, size * 0.72f, rim);
            canvas.DrawOval(x, y, size * 1.2f, size * 0.58f, water);
            canvas.DrawOval(x - size * 0.3f, y - size * 0.15f, size * 0.5f, size * 0.16f, shine);
        });
    }

    private static void PaintTufts(SKCanvas canvas, SKRect area, Random random, int count, uint darkColor, uint lightColor)
    {
        using var dark = Brush.Stroke(new SKColor(darkColor), 0.03f);
        using var light = Brush.Stroke(new SKColor(lightColor), 0.025f);
        Scatter(area, random, count, (x, y) =>
        {
            // Feet stand 0.02 apart and tips 0.045, so the five blades fan out; the middle and
            // outermost ones are dark.
            for (var blade = -2; blade <= 2; blade++)
                canvas.DrawLine(x + blade * 0.02f, y, x + blade * 0.045f, y - 0.08f - random.NextSingle() * 0.05f, blade % 2 == 0 ? dark : light);
        });
    }

    private static void PaintFlowers(SKCanvas canvas, SKRect area, Random random)
    {
        using var petals = Brush.Fill(new SKColor(0xD0FFFFFF));
        using var heart = Brush.Fill(new SKColor(0xF0FFD040));
        Scatter(area, random, 130, (x, y) =>
        {
            // The petals go first, as the smaller heart has to lie on top of them.
            canvas.DrawCircle(x, y, 0.03f, petals);
            canvas.DrawCircle(x, y, 0.013f, heart);
        });
    }
}

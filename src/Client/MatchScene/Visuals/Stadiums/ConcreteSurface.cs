/*
 * Paints the court in layers: first each tile with its joint and a bright upper edge, then large
 * faint patches, specks and cracks across the tiles. Tile colours depend on the light or dark
 * square and on whether it lies inside the field. The layers share the caller's generator, so
 * their order decides both what covers what and where things land.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A painted court: coloured slabs with joints, a few cracks and rubber marks.</summary>
internal sealed class ConcreteSurface : PitchSurface
{
    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        using var joint = Brush.Stroke(new SKColor(0x2C0A2A38), 0.022f);
        using var lip = Brush.Stroke(new SKColor(0x2CFFFFFF), 0.014f);
        ForEachTile(plan, area, (tile, light, inside) =>
        {
            using var paint = Brush.Fill(new SKColor((light, inside) switch
            {
                (true, true) => 0xFF67B6B4,
                (false, true) => 0xFF59A7A8,
                (true, false) => 0xFFB4BCC2,
                _ => 0xFFACB4BB,
            }));
            // Smoothed edges would let a thin seam show between neighbouring tiles.
            paint.IsAntialias = false;
            canvas.DrawRect(tile, paint);
            canvas.DrawRect(tile, joint);
            // The lip covers 0.013 to 0.027 from the edge and so stays clear of the joint, which
            // reaches 0.011 inwards.
            canvas.DrawLine(tile.Left + 0.02f, tile.Top + 0.02f, tile.Right - 0.02f, tile.Top + 0.02f, lip);
        });
        Patch(canvas, area, random, 50, new SKColor(0x14FFFFFF), 1.2f);
        Patch(canvas, area, random, 50, new SKColor(0x14103040), 1f);
        PaintSpecks(canvas, area, random);
        PaintCracks(canvas, area, random);
    }

    private static void PaintSpecks(SKCanvas canvas, SKRect area, Random random)
    {
        using var dark = Brush.Fill(new SKColor(0x22143440));
        using var light = Brush.Fill(new SKColor(0x2CFFFFFF));
        Scatter(area, random, 9000, (x, y) => canvas.DrawCircle(x, y, 0.008f + random.NextSingle() * 0.008f, random.Next(2) == 0 ? dark : light));
    }

    private static void PaintCracks(SKCanvas canvas, SKRect area, Random random)
    {
        using var crack = Brush.Stroke(new SKColor(0x44183038), 0.014f);
        Scatter(area, random, 26, (x, y) =>
        {
            var heading = random.NextSingle() * MathF.Tau;
            for (var part = 0; part < 7; part++)
            {
                // Turns by at most 0.7 radians, about 40 degrees, so the crack wanders but never
                // doubles back sharply between two pieces.
                heading += (random.NextSingle() - 0.5f) * 1.4f;
                var (nextX, nextY) = (x + MathF.Cos(heading) * 0.12f, y + MathF.Sin(heading) * 0.12f);
                canvas.DrawLine(x, y, nextX, nextY, crack);
                (x, y) = (nextX, nextY);
            }
        });
    }
}

/*
 * Paints the mown squares, then faint patches and blades across them, and goes over the tiles a
 * second time for their edges. That second pass has to come last, or patches and blades would
 * cover the edges.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Mown grass in two greens, with thousands of faint blades.</summary>
internal sealed class GrassSurface : PitchSurface
{
    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        ForEachTile(plan, area, (tile, light, inside) =>
        {
            using var paint = Brush.Fill(new SKColor((light, inside) switch
            {
                (true, true) => 0xFF74CE4E,
                (false, true) => 0xFF61BE46,
                (true, false) => 0xFF4FAA44,
                _ => 0xFF479F40,
            }));
            // Smoothing would leave fine seams where tiles meet.
            paint.IsAntialias = false;
            canvas.DrawRect(tile, paint);
        });
        Patch(canvas, area, random, 50, new SKColor(0x0CFFF59A), 1.6f);
        Patch(canvas, area, random, 40, new SKColor(0x0C00401C), 1.4f);
        PaintBlades(canvas, area, random);
        ForEachTile(plan, area, (tile, _, inside) =>
        {
            if (inside) PaintMownEdge(canvas, tile);
        });
    }

    private static void PaintBlades(SKCanvas canvas, SKRect area, Random random)
    {
        using var bright = Brush.Stroke(new SKColor(0x1EF6FFA0), 0.016f);
        using var dark = Brush.Stroke(new SKColor(0x1A00461A), 0.016f);
        Scatter(area, random, 26000, (x, y) =>
        {
            var lean = (random.NextSingle() - 0.5f) * 0.04f;
            // Blades point towards smaller y, 0.04 to 0.1 long, and lean by at most 0.02 to either
            // side.
            canvas.DrawLine(x, y, x + lean, y - 0.04f - random.NextSingle() * 0.06f, random.Next(2) == 0 ? bright : dark);
        });
    }

    private static void PaintMownEdge(SKCanvas canvas, SKRect tile)
    {
        // Shrinks the rectangle by 0.03 on each side, so neighbouring outlines stay apart. SKRect
        // is a value, so the caller's tile keeps its size.
        tile.Inflate(-0.03f, -0.03f);
        using var edge = Brush.Stroke(new SKColor(0x1EFFFFFF), 0.02f);
        canvas.DrawRoundRect(tile, 0.1f, 0.1f, edge);
    }
}

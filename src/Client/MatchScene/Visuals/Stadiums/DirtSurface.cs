/*
 * Paints sand tile by tile with rake marks, then lays patches and pebbles over all tiles. Whether
 * a tile is light or dark sets both its colour and the direction of its grooves.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Dry, raked sand with pebbles.</summary>
internal sealed class DirtSurface : PitchSurface
{
    /// <summary>
    /// Above zero, this makes FieldLines roughen the chalk and rub it out in places, here by 15
    /// percent a dab.
    /// </summary>
    public override float Wear => 0.15f;

    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        ForEachTile(plan, area, (tile, light, inside) =>
        {
            using var paint = Brush.Fill(new SKColor((light, inside) switch
            {
                (true, true) => 0xFFE8B878,
                (false, true) => 0xFFDCA868,
                (true, false) => 0xFFC8935A,
                _ => 0xFFC08B54,
            }));
            // Smoothed edges would let the layer below shine through between tiles.
            paint.IsAntialias = false;
            canvas.DrawRect(tile, paint);
            PaintRakeMarks(canvas, tile, light);
        });
        Patch(canvas, area, random, 60, new SKColor(0x18A05A28), 1.2f);
        Patch(canvas, area, random, 40, new SKColor(0x20FFF0C8), 1f);
        PaintPebbles(canvas, area, random);
    }

    /// <summary>Neighbouring tiles are raked across each other.</summary>
    private static void PaintRakeMarks(SKCanvas canvas, SKRect tile, bool light)
    {
        using var groove = Brush.Stroke(new SKColor(0x16803C10), 0.02f);
        // Five grooves, at 0.1, 0.3, 0.5, 0.7 and 0.9 of a tile one unit wide; the outer ones keep
        // half a step from the edge, so the spacing carries on into the next tile.
        for (var offset = 0.1f; offset < 1; offset += 0.2f)
        {
            if (light) canvas.DrawLine(tile.Left + 0.04f, tile.Top + offset, tile.Right - 0.04f, tile.Top + offset, groove);
            else canvas.DrawLine(tile.Left + offset, tile.Top + 0.04f, tile.Left + offset, tile.Bottom - 0.04f, groove);
        }
    }

    private static void PaintPebbles(SKCanvas canvas, SKRect area, Random random)
    {
        using var shade = Brush.Fill(new SKColor(0x50784418));
        using var stone = Brush.Fill(new SKColor(0xA0FFEFD0));
        Scatter(area, random, 1500, (x, y) =>
        {
            var size = 0.008f + random.NextSingle() * 0.016f;
            // The shade goes first, larger and shifted, so that the stone leaves only a crescent
            // of it visible.
            canvas.DrawCircle(x - size * 0.5f, y + size * 0.5f, size * 1.2f, shade);
            canvas.DrawCircle(x, y, size, stone);
        });
    }
}

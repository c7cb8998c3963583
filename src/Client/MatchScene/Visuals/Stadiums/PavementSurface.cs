/*
 * Fills the canvas with a joint colour, covers each tile with small rounded stones, then lays soft
 * patches over them. Stones and patches draw from one random source in turn. An added or dropped
 * draw therefore changes everything painted after it.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>A town square: warm setts, each of its own shade.</summary>
internal sealed class PavementSurface : PitchSurface
{
    private const int Columns = 4;
    private const int Rows = 6;

    public override void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random)
    {
        canvas.DrawColor(new SKColor(0xFFB48D80));
        ForEachTile(plan, area, (tile, light, inside) =>
        {
            var color = new SKColor((light, inside) switch
            {
                (true, true) => 0xFFE3AE95,
                (false, true) => 0xFFD09A85,
                (true, false) => 0xFFB3A5AE,
                _ => 0xFFA799A4,
            });
            PaintSetts(canvas, tile, color, random);
        });
        // Nearly transparent, so these tint across tile borders without hiding the stones below.
        Patch(canvas, area, random, 60, new SKColor(0x14FFF0D8), 1.3f);
        Patch(canvas, area, random, 50, new SKColor(0x14401828), 1.2f);
    }

    private static void PaintSetts(SKCanvas canvas, SKRect tile, SKColor color, Random random)
    {
        // Taken off every side, so neighbouring stones lie 0.024 apart and the base colour shows
        // between them.
        const float gap = 0.012f;
        var (width, height) = (1f / Columns, 1f / Rows);
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
        {
            var stone = SKRect.Create(
                tile.Left + column * width + gap, tile.Top + row * height + gap, width - 2 * gap, height - 2 * gap);
            // The upper bound is exclusive: shades shift by -9 to 9.
            using var face = Brush.Fill(Vary(color, random.Next(-9, 10)));
            canvas.DrawRoundRect(stone, 0.03f, 0.03f, face);
            using var shine = Brush.Stroke(new SKColor(0x26FFFFFF), 0.012f);
            canvas.DrawLine(stone.Left + 0.03f, stone.Top + 0.012f, stone.Right - 0.03f, stone.Top + 0.012f, shine);
        }
    }

    private static SKColor Vary(SKColor color, int by)
    {
        // The sum is an int: 250 + 9 stops at 255, where a bare cast would wrap to 3.
        byte Move(byte part) => (byte)Math.Clamp(part + by, 0, 255);
        return new SKColor(Move(color.Red), Move(color.Green), Move(color.Blue));
    }
}

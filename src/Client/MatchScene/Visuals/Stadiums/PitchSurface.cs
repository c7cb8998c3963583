using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>
/// What a pitch is made of. The canvas counts in tiles from the field's centre; a surface paints beyond the field as
/// well, a little darker, as far as the margin.
/// </summary>
public abstract class PitchSurface
{
    public virtual SKColor Lines => new(0xF4FFFFFF);

    /// <summary>How much of the lines has worn off, 0 to 1.</summary>
    public virtual float Wear => 0;

    public abstract void Paint(SKCanvas canvas, FieldPlan plan, SKRect area, Random random);

    /// <summary>Calls for every whole tile of the area: its rectangle, whether it is a light one, and if it can be played on.</summary>
    private protected static void ForEachTile(FieldPlan plan, SKRect area, Action<SKRect, bool, bool> paint)
    {
        for (var column = FirstTile(area.Left, plan.HalfWidth); column - plan.HalfWidth < area.Right; column++)
        for (var row = FirstTile(area.Top, plan.HalfLength); row - plan.HalfLength < area.Bottom; row++)
        {
            var inside = column >= 0 && column < plan.Width && row >= 0 && row < plan.Length;
            paint(SKRect.Create(column - plan.HalfWidth, row - plan.HalfLength, 1, 1), ((column + row) & 1) == 0, inside);
        }
    }

    /// <summary>Many faint strokes or specks, anywhere in the area.</summary>
    private protected static void Scatter(SKRect area, Random random, int count, Action<float, float> paint)
    {
        for (var i = 0; i < count; i++)
            paint(area.Left + random.NextSingle() * area.Width, area.Top + random.NextSingle() * area.Height);
    }

    /// <summary>Large soft patches that keep an even surface from looking printed.</summary>
    private protected static void Patch(SKCanvas canvas, SKRect area, Random random, int count, SKColor color, float size)
    {
        using var paint = Brush.Fill(color, 0.35f);
        Scatter(area, random, count, (x, y) =>
            canvas.DrawOval(x, y, size * (0.5f + random.NextSingle()), size * (0.3f + random.NextSingle() * 0.5f), paint));
    }

    private static int FirstTile(float edge, float half) => (int)MathF.Floor(edge + half);
}

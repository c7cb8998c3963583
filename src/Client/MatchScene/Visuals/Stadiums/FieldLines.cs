/*
 * Draws the markings in tile units with the origin at the field's centre. The striped goal tiles
 * come first, then a wide dark groove, then the chalk along the same course. Everything at an end
 * is written once for positive y and mirrored by a scale of -1 for the other. On a surface with
 * wear the chalk gets rough edges and is partly rubbed out before it joins the ground.
 */
using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>The white lines, over a soft dark edge that makes them lie in the ground instead of on it.</summary>
internal static class FieldLines
{
    private const float Thickness = 0.065f;
    private const float CircleRadius = 1.5f;
    private const float CornerRadius = 0.35f;
    private const float SpotRadius = 0.06f;

    private const float StripeWidth = 0.24f;

    public static void Paint(SKCanvas canvas, FieldPlan plan, PitchSurface surface, Random random)
    {
        PaintGoal(canvas, plan, surface.Lines);
        canvas.Save();
        canvas.Scale(1, -1);
        PaintGoal(canvas, plan, surface.Lines);
        canvas.Restore();
        // At 0.117 wide it shows 0.026 on either side of the chalk.
        using var groove = Brush.Stroke(new SKColor(0x30102818), Thickness * 1.8f, 0.03f);
        using var chalk = Brush.Stroke(surface.Lines, Thickness);
        if (surface.Wear > 0) chalk.PathEffect = SKPathEffect.CreateDiscrete(0.12f, 0.008f);
        Paint(canvas, plan, groove);
        if (surface.Wear <= 0)
        {
            Paint(canvas, plan, chalk);
            return;
        }

        // The layer holds nothing but chalk while RubOut erases. Without it, the dabs would take
        // the ground and the groove away too.
        canvas.SaveLayer();
        Paint(canvas, plan, chalk);
        RubOut(canvas, plan, surface.Wear, random);
        canvas.Restore();
    }

    private static void Paint(SKCanvas canvas, FieldPlan plan, SKPaint paint)
    {
        canvas.DrawRect(-plan.HalfWidth, -plan.HalfLength, plan.Width, plan.Length, paint);
        canvas.DrawLine(-plan.HalfWidth, 0, plan.HalfWidth, 0, paint);
        canvas.DrawCircle(0, 0, CircleRadius, paint);
        Spot(canvas, 0, paint);
        PaintEnd(canvas, plan, paint);
        canvas.Save();
        canvas.Scale(1, -1);
        PaintEnd(canvas, plan, paint);
        canvas.Restore();
    }

    /// <summary>The ball has to get to these tiles: they are striped in the colour of a great moment.</summary>
    private static void PaintGoal(SKCanvas canvas, FieldPlan plan, SKColor chalk)
    {
        // The last row of tiles before the goal line: with the default plan x from -1.5 to 1.5 and
        // y from 7 to 8.
        var mouth = SKRect.Create(-plan.GoalWidth / 2f, plan.HalfLength - 1, plan.GoalWidth, 1);
        using var gold = Brush.Fill(new SKColor(0xD8FFC22E));
        using var stripe = Brush.Stroke(chalk.WithAlpha(0xD8), StripeWidth);
        canvas.Save();
        canvas.ClipRect(mouth);
        canvas.DrawRect(mouth, gold);
        // The lines slant by 45 degrees, so a step of 0.68 along x leaves 0.48 between their
        // middles: stripe and gap are equally wide. Starting one unit early fills the left corner,
        // and the clip cuts off what sticks out.
        for (var x = mouth.Left - 1; x < mouth.Right; x += 2 * StripeWidth * MathF.Sqrt(2))
            canvas.DrawLine(x - 0.2f, mouth.Bottom + 0.2f, x + 1.2f, mouth.Top - 0.2f, stripe);
        canvas.Restore();
    }

    private static void PaintEnd(SKCanvas canvas, FieldPlan plan, SKPaint paint)
    {
        var end = plan.HalfLength;
        Box(canvas, plan.PenaltyWidth, plan.PenaltyLength, end, paint);
        Box(canvas, plan.GoalWidth, 1, end, paint);
        var edge = end - plan.PenaltyLength;
        Spot(canvas, edge + 0.5f, paint);
        // Angles run from the left over the smaller y to the right, so the arc bulges from the box
        // towards midfield.
        canvas.DrawArc(SKRect.Create(-1, edge - 0.5f, 2, 1), 180, 180, false, paint);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var corner = SKRect.Create(side * plan.HalfWidth - CornerRadius, end - CornerRadius, 2 * CornerRadius, 2 * CornerRadius);
            // The circle's centre is the corner itself; the chosen quarter is the one inside the
            // field.
            canvas.DrawArc(corner, side > 0 ? 180 : 270, 90, false, paint);
        }
    }

    private static void Box(SKCanvas canvas, float width, float length, float end, SKPaint paint)
    {
        // Left open at the goal line, which is already drawn: the translucent groove would get
        // darker where it lies twice.
        using var path = Shapes.Build(box =>
        {
            box.MoveTo(-width / 2, end);
            box.LineTo(-width / 2, end - length);
            box.LineTo(width / 2, end - length);
            box.LineTo(width / 2, end);
        });
        canvas.DrawPath(path, paint);
    }

    private static void Spot(SKCanvas canvas, float y, SKPaint paint)
    {
        // Takes over only the colour, since the given paint draws outlines and the spot has to be
        // filled.
        using var dot = Brush.Fill(paint.Color);
        canvas.DrawCircle(0, y, SpotRadius, dot);
    }

    private static void RubOut(SKCanvas canvas, FieldPlan plan, float wear, Random random)
    {
        using var rubber = Brush.Fill(new SKColor(255, 255, 255, (byte)(255 * wear)), 0.06f);
        // DstOut lowers the alpha of what is there by the dab's own. A wear of 0.25 gives 63 of
        // 255, so about a quarter goes with each dab and more where they overlap.
        rubber.BlendMode = SKBlendMode.DstOut;
        for (var i = 0; i < 900; i++)
        {
            var x = (random.NextSingle() - 0.5f) * plan.Width;
            var y = (random.NextSingle() - 0.5f) * plan.Length;
            canvas.DrawCircle(x, y, 0.06f + random.NextSingle() * 0.14f, rubber);
        }
    }
}

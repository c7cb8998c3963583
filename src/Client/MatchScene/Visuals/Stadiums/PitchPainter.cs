using SkiaSharp;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Paints a whole pitch with its lines when a match scene is built.</summary>
public static class PitchPainter
{
    /// <summary>The painted ground reaches this far beyond the field.</summary>
    public const float Margin = 1.5f;

    private const float PixelsPerTile = 104;

    // The next match is often played in the same stadium, and between the two lies the line-up's pitch. Painting them is the
    // longest part of building them.
    private const int MostKept = 2;
    private static readonly List<(StadiumLook Look, FieldPlan Plan, Texture Texture)> s_kept = [];

    public static Texture Paint(StadiumLook look, FieldPlan plan)
    {
        var known = s_kept.FindIndex(pitch => (pitch.Look, pitch.Plan) == (look, plan));
        var texture = known < 0 ? PaintNew(look, plan) : s_kept[known].Texture;
        if (known >= 0) s_kept.RemoveAt(known);
        else if (s_kept.Count == MostKept) s_kept.RemoveAt(0);
        s_kept.Add((look, plan, texture));
        return texture;
    }

    private static PaintedTexture PaintNew(StadiumLook look, FieldPlan plan)
    {
        var area = new SKRect(
            -plan.HalfWidth - Margin, -plan.HalfLength - Margin, plan.HalfWidth + Margin, plan.HalfLength + Margin);
        var texture = new PaintedTexture((int)(area.Width * PixelsPerTile), (int)(area.Height * PixelsPerTile)) { IsForScene = true };
        texture.Paint(canvas =>
        {
            canvas.Scale(PixelsPerTile);
            canvas.Translate(-area.Left, -area.Top);
            // The same seed each time: a stadium always looks like itself.
            var random = new Random(5);
            look.Surface.Paint(canvas, plan, area, random);
            FieldLines.Paint(canvas, plan, look.Surface, random);
            Lighten(canvas, plan);
            ShadeBorder(canvas, area);
        });
        return texture;
    }

    /// <summary>The sun lies a little warmer on the middle.</summary>
    private static void Lighten(SKCanvas canvas, FieldPlan plan)
    {
        using var glow = Brush.Fill(SKColors.White);
        glow.BlendMode = SKBlendMode.SoftLight;
        glow.Shader = SKShader.CreateRadialGradient(
            new SKPoint(plan.HalfWidth * 0.3f, 0), plan.HalfLength, [new SKColor(0x44FFEFB0), new SKColor(0x00FFF0B0)], SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
    }

    /// <summary>Boards and stands keep some light from the ground beside them.</summary>
    private static void ShadeBorder(SKCanvas canvas, SKRect area)
    {
        using var shade = Brush.Stroke(new SKColor(0x50102038), 1.2f, 0.4f);
        canvas.DrawRect(area, shade);
    }
}

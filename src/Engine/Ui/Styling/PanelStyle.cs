namespace Zendria.Engine.Ui.Styling;

/// <summary>
/// A rounded slab lit from above: shadow, border, a thicker lower edge (the lip) and a shaded face.
/// Only the shadow and the focus ring reach beyond the element's rectangle.
/// </summary>
public sealed record PanelStyle(float Radius, Color Upper, Color Lower)
{
    private const float RingWidth = 6;
    private const float TallestShine = 160;

    public float Border { get; init; }
    public Color BorderColor { get; init; }
    public float Lip { get; init; }
    public Color LipColor { get; init; }
    /// <summary>How far the slab is pushed down.</summary>
    public float Sink { get; init; }
    public float Gloss { get; init; }
    public float Rim { get; init; }
    public float Shadow { get; init; }
    public float ShadowAlpha { get; init; } = 0.28f;
    /// <summary>Opacity of the shade inside the upper edge, which makes a hollow of the slab.</summary>
    public float Hollow { get; init; }
    public Color? Ring { get; init; }

    internal float Spill => Math.Max(Shadow * 2.2f, Ring == null ? 0 : RingWidth + 2);

    public void Paint(SKCanvas canvas, SKRect rect)
    {
        rect.Top += Sink;
        var radius = Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2);
        CastShadow(canvas, rect, radius);
        if (Ring is { } ring)
            Slab(canvas, SKRect.Inflate(rect, RingWidth, RingWidth), radius + RingWidth, ring.ToSkia());
        if (Border > 0)
            Slab(canvas, rect, radius, BorderColor.ToSkia());
        rect.Inflate(-Border, -Border);
        radius = Math.Max(0, radius - Border);
        if (Lip > 0)
            Slab(canvas, rect, radius, LipColor.ToSkia());
        rect.Bottom -= Lip;
        Face(canvas, rect, Math.Min(radius, rect.Height / 2));
    }

    private void CastShadow(SKCanvas canvas, SKRect rect, float radius)
    {
        if (Shadow <= 0)
            return;
        using var shade = Brush.Fill(new SKColor(0x10, 0x14, 0x38, SkiaColors.ToByte(ShadowAlpha)), Shadow * 0.45f);
        rect.Offset(0, Shadow);
        canvas.DrawRoundRect(rect, radius, radius, shade);
    }

    private static void Slab(SKCanvas canvas, SKRect rect, float radius, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    private void Face(SKCanvas canvas, SKRect rect, float radius)
    {
        canvas.Save();
        using var edge = new SKRoundRect(rect, radius);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        Brush.DrawShade(canvas, rect, Upper.ToSkia(), Lower.ToSkia());
        // On a large face the band of light would look like a second panel.
        if (Gloss > 0 && rect.Height < TallestShine) Shine(canvas, rect, radius);
        if (Rim > 0) Edge(canvas, rect, radius);
        if (Hollow > 0) Deepen(canvas, rect);
        canvas.Restore();
    }

    private void Shine(SKCanvas canvas, SKRect rect, float radius)
    {
        var shine = SKRect.Create(rect.Left + 6, rect.Top + 5, rect.Width - 12, (rect.Height - 8) * 0.46f);
        var round = Math.Min(Math.Max(radius - 6, 4), shine.Height / 2);
        using var light = Brush.Fill(SKColors.White.WithAlpha(SkiaColors.ToByte(Gloss)));
        canvas.DrawRoundRect(shine, round, round, light);
    }

    // What lies between the face and the face moved down: a crescent along the upper edge.
    private void Edge(SKCanvas canvas, SKRect rect, float radius)
    {
        using var crescent = Shapes.Build(path =>
        {
            path.FillType = SKPathFillType.EvenOdd;
            path.AddRect(SKRect.Inflate(rect, 20, 20), SKPathDirection.Clockwise);
            path.AddRoundRect(SKRect.Create(rect.Left, rect.Top + 2.5f, rect.Width, rect.Height + 20), radius, radius, SKPathDirection.Clockwise);
        });
        using var paint = Brush.Fill(SKColors.White.WithAlpha(SkiaColors.ToByte(Rim)));
        canvas.DrawPath(crescent, paint);
    }

    private void Deepen(SKCanvas canvas, SKRect rect)
    {
        var shade = new SKColor(0x1B, 0x21, 0x45, SkiaColors.ToByte(Hollow));
        var depth = Math.Min(16, rect.Height / 2);
        Brush.DrawShade(canvas, SKRect.Create(rect.Left, rect.Top, rect.Width, depth), shade, shade.WithAlpha(0));
        using var side = Brush.Stroke(shade.WithAlpha((byte)(shade.Alpha / 4)), 4);
        canvas.DrawRoundRect(rect, Radius, Radius, side);
    }
}

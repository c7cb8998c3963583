/*
 * Paints one tall landscape and hangs it behind a scrolling screen. Add makes it the lowest
 * sibling and attaches the component, which after each frame scales the picture over its parent
 * and shifts it by the scroll position. The painting runs when the texture is first asked for, and
 * later screens share the result. Paint works from back to front: air, stars and clouds in five
 * parts side by side, two mountain ranges, then hills and firs. Its x = 0 is the left edge of the
 * middle part; stars and clouds count from the edge of their own part.
 */
using SkiaSharp;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>What lies behind the ladder: from a meadow, past mountains and clouds, up to the stars. It moves more slowly than the rungs.</summary>
internal sealed class LadderSky : Component
{
    // What a tall window shows. To both sides the land goes on, for wide ones.
    private const int Width = 540, Height = 1900, Aside = 2;

    /// <summary>
    /// 540 * 5 = 2700 wide: the middle part and two more on either side.
    /// </summary>
    private static readonly Vector2 s_size = new(Width * (1 + 2 * Aside), Height);

    private static readonly Lazy<Texture> s_sky = new(static () => PaintedTexture.Create("Ladder's sky", (int)s_size.X, Height, Paint));

    /// <summary>
    /// Null counts as position 0, which shows the foot of the picture.
    /// </summary>
    private ScrollView? Scroller { get; set; }

    public static void Add(SceneObject screen, ScrollView? scroller)
    {
        var sky = screen.AddGroup("Sky").At(Anchor.Bottom, 0, 0, s_size.X, s_size.Y);
        sky.SiblingIndex = 0;
        sky.AddComponent<RawImage>(static image => (image.Texture, image.CatchesPointer) = (s_sky.Value, false));
        sky.AddComponent<LadderSky>(sky => sky.Scroller = scroller);
    }

    protected override void OnAfterFrame()
    {
        var view = Need(Object.Parent).Rect.Rect.Size;
        // Grows until the picture covers the view and its middle part is at least as wide as the
        // design. A design width of 1080 and a view of 1080 by 1000 give max(2, 0.4, 0.53) = 2, so
        // 5400 by 3800.
        var size = s_size * Math.Max(Canvas.DesignSize.X / Width, Math.Max(view.X / s_size.X, view.Y / Height));
        Object.Rect.SizeDelta = size;
        // The picture is never lower than the view, so the shift is zero or negative. In a view
        // 1000 high, a picture 3800 high moves by -2800 at position 1, which brings its top to the
        // view's top.
        Object.Rect.AnchoredPosition = new Vector2(0, (view.Y - size.Y) * (Scroller?.VerticalPosition ?? 0));
    }

    private static void Paint(SKCanvas canvas)
    {
        using var air = new SKPaint();
        air.Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Height),
            [new(0xFF1A1250), new(0xFF3A2A9C), new(0xFF2F62D8), new(0xFF5CA8F5), new(0xFFBFE4FF), new(0xFFFFE2B0)], [0, 0.22f, 0.45f, 0.66f, 0.82f, 0.9f],
            SKShaderTileMode.Clamp);
        canvas.DrawPaint(air);
        canvas.Translate(Aside * Width, 0);
        for (var part = -Aside; part <= Aside; part++)
        {
            // A fixed seed for each part makes the parts differ but look the same in every run.
            // Stars and clouds draw from the same sequence, so another number of stars also moves
            // the clouds.
            var chance = new Random(12 + part);
            canvas.Save();
            canvas.Translate(part * Width, 0);
            PaintStars(canvas, chance);
            for (var i = 0; i < 9; i++) PaintCloud(canvas, chance, 640 + i * 110);
            canvas.Restore();
        }
        PaintMountains(canvas, 1560, 0xFF7FA3DE, 0xFFE9F3FF, 250, 5);
        PaintMountains(canvas, 1640, 0xFF4E86B8, 0xFFD5E9F7, 190, 3);
        PaintMeadow(canvas);
    }

    private static void PaintStars(SKCanvas canvas, Random chance)
    {
        using var light = new SKPaint { IsAntialias = true };
        for (var i = 0; i < 130; i++)
        {
            // The power crowds the stars towards the top: a draw of 0.5 lands at about 288, not
            // 380. Alpha falls with y from 230 to about 11, so they fade out before the lighter
            // air.
            var (x, y, size) = (chance.NextSingle() * Width, MathF.Pow(chance.NextSingle(), 1.4f) * 760, 1 + chance.NextSingle() * 2.2f);
            light.Color = SKColors.White.WithAlpha((byte)((1 - y / 800) * 230));
            if (i % 9 > 0) canvas.DrawCircle(x, y, size, light);
            else
            {
                using var star = Shapes.Star(x, y, size * 4.5f, size * 1.2f, 0);
                canvas.DrawPath(star, light);
            }
        }
    }

    private static void PaintCloud(SKCanvas canvas, Random chance, float y)
    {
        var (x, size) = (chance.NextSingle() * Width, 46 + chance.NextSingle() * 40);
        // One path for all five puffs, so that their overlaps are not painted twice with a
        // half-transparent brush.
        using var cloud = Shapes.Build(path =>
        {
            foreach (var (dx, dy, r) in new[] { (-1.7f, 0.15f, 0.6f), (-0.8f, -0.25f, 0.85f), (0.3f, -0.5f, 1f), (1.3f, -0.1f, 0.75f), (2f, 0.2f, 0.5f) })
                path.AddCircle(x + dx * size, y + dy * size, r * size);
        });
        canvas.Save();
        // Cuts the cloud flat at its base, which every puff reaches below. At the sides the clip
        // leaves a whole width free, so a cloud may drift over into the next part.
        canvas.ClipRect(new SKRect(-Width, 0, 2 * Width, y + size * 0.4f), SKClipOperation.Intersect, true);
        using var mist = Brush.Shade(y - size * 1.5f, y + size * 0.5f, SKColors.White.WithAlpha(170), SKColors.White.WithAlpha(40));
        canvas.DrawPath(cloud, mist);
        canvas.Restore();
    }

    private static void PaintMountains(SKCanvas canvas, float foot, uint rock, uint snow, float height, int peaks)
    {
        // Needs at least two peaks. Five stand 135 apart and run from x = -1080 to 1620; each is
        // 0.85 of a step wide to either side, so neighbours overlap.
        var step = Width / (peaks - 1f);
        for (var i = -Aside * (peaks - 1); i < peaks + Aside * (peaks - 1); i++)
        {
            var (x, top, half) = (i * step, foot - height * (0.65f + 0.35f * MathF.Abs(MathF.Sin(i * 2.1f + peaks))), step * 0.85f);
            using var side = Brush.Fill(new SKColor(rock));
            // Invariant, because a decimal comma from the user's culture would break the path's
            // numbers.
            using var mountain = Shapes.Svg(FormattableString.Invariant($"M{x} {top} L{x + half} {foot + 60} H{x - half} Z")).Softened(22);
            canvas.DrawPath(mountain, side);
            canvas.Save();
            // The snow is a plain box with a jagged lower edge, wider than the peak; this clip
            // gives it the mountain's softened flanks.
            canvas.ClipPath(mountain, SKClipOperation.Intersect, true);
            using var cap = Brush.Fill(new SKColor(snow));
            var (low, edge) = (top + height * 0.3f, half * 0.4f);
            using var white = Shapes.Svg(FormattableString.Invariant(
                $"M{x - edge} {top} H{x + edge} V{low} L{x + edge * 0.5f} {low - 24} L{x + edge * 0.1f} {low + 14} L{x - edge * 0.35f} {low - 20} L{x - edge} {low + 8} Z"));
            canvas.DrawPath(white, cap);
            canvas.Restore();
        }
    }

    private static void PaintMeadow(SKCanvas canvas)
    {
        using var far = Brush.Fill(new SKColor(0xFF5FB85A));
        for (var i = -Aside; i <= Aside; i++) canvas.DrawOval(Width * (0.2f + 1.5f * i), 1720, Width * 0.7f, 100, far);
        // Between the two rows of hills: the near ones dip to about 1731 where they meet, still
        // above the firs' feet at 1740 to 1755, and so hide them.
        PaintWood(canvas);
        using var near = Brush.Shade(1660, Height, new SKColor(0xFF7ED957), new SKColor(0xFF2E9440));
        for (var i = -Aside; i <= Aside; i++) canvas.DrawOval(Width * (0.6f + 1.4f * i), 1860, Width, 180, near);
        canvas.DrawRect(-Aside * Width, 1800, s_size.X, 100, near);
    }

    /// <summary>Firs behind the near hills, to both sides of the ladder.</summary>
    private static void PaintWood(SKCanvas canvas)
    {
        var chance = new Random(5);
        using var light = Brush.Shade(1600, 1760, new SKColor(0xFF46A35C), new SKColor(0xFF2C7A4B));
        using var dark = Brush.Shade(1600, 1760, new SKColor(0xFF35894F), new SKColor(0xFF1F6340));
        for (var x = -Aside * Width; x < s_size.X - Aside * Width; x += 18 + chance.Next(26))
        {
            if (x is > -30 and < Width + 30) continue;
            var (height, foot) = (70 + chance.Next(60), 1740 + chance.Next(16));
            for (var (part, half) = (0, 0.3f); part < 3; part++, half -= 0.06f)
            {
                // Three tiers, each narrower and higher. The first ends at half the height, the
                // second starts at 0.26 of it, so they overlap; the last one's top is the full
                // height.
                var (low, top) = (foot - height * 0.26f * part, foot - height * (0.5f + 0.25f * part));
                using var branches = Shapes.Svg(FormattableString.Invariant($"M{x} {top} L{x + half * height} {low} H{x - half * height} Z")).Softened(8);
                canvas.DrawPath(branches, light);
                canvas.Save();
                canvas.ClipRect(new SKRect(x + 2, top, x + height, low), SKClipOperation.Intersect, true);
                canvas.DrawPath(branches, dark);
                canvas.Restore();
            }
        }
    }
}

/*
 * Paints the textures of the reward stage and of the card backs with Skia. The shared ones are
 * painted when first read and then kept by their property, while Wall and PaintBack paint anew at
 * each call, so a caller keeps the result. PaintRays makes beams and PaintGlow soft round light or
 * shade, both measured from the middle of a square of Size. Later layers cover earlier ones, so
 * the order of drawing matters.
 */
using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>Light and paper of the reward stage, painted when it is first built.</summary>
internal static class RewardArt
{
    private const int Size = 512, Beams = 12;

    /// <summary>A burst of beams that fade outwards.</summary>
    public static Texture Rays => field ??= PaintedTexture.Create("Rays", Size, Size, static canvas => PaintRays(canvas, Beams, 0.2f, 0x50));

    /// <summary>Fewer and broader ones, that turn the other way.</summary>
    public static Texture Glow => field ??= PaintedTexture.Create("Glow", Size, Size, static canvas => PaintRays(canvas, 7, 0.26f, 0x40));

    /// <summary>Strong ones for behind a card.</summary>
    public static Texture Halo => field ??= PaintedTexture.Create("Halo", Size, Size, static canvas => PaintRays(canvas, Beams, 0.24f, 0xD0));

    public static Texture Flare => field ??= PaintedTexture.Create("Flare", Size, Size, static canvas => PaintGlow(canvas, [0xFFFFFFFF, 0x90FFFFFF, 0x20FFFFFF, 0x00FFFFFF], [0, 0.3f, 0.65f, 1]));

    /// <summary>The top of the stand: mown grass with a kick-off circle, and the shade of what stands on it.</summary>
    public static Texture Grass => field ??= PaintedTexture.Create("Grass", Size, Size, static canvas =>
    {
        // Stripes and gaps are both 512 / 9 ≈ 57 pixels wide. Stripes begin at 28, 142, 256, 370
        // and 484, and the clip cuts them off at the round rim.
        const float middle = Size / 2f, stripe = Size / 9f;
        canvas.Save();
        using var round = Shapes.Circle(middle, middle, middle);
        canvas.ClipPath(round, SKClipOperation.Intersect, true);
        using (var mown = Brush.Fill(new SKColor(0x30105018)))
            for (var x = stripe / 2; x < Size; x += 2 * stripe) canvas.DrawRect(x, 0, stripe, Size, mown);
        canvas.Restore();
        using (var chalk = Brush.Stroke(new SKColor(0xC8FFFFFF), 9)) canvas.DrawCircle(middle, middle, middle * 0.84f, chalk);
        // The shade ends at 0.82 × 256 ≈ 210 pixels from the middle, just inside the chalk line.
        // Clamp carries its clear last colour on from there, so the corners stay transparent.
        PaintGlow(canvas, [0xC8102850, 0xA8102850, 0x00102850], [0, 0.5f, 0.82f]);
    });

    /// <summary>Takes one colour at its edges and another one in the middle.</summary>
    public static Material Wall() => new(ShaderNames.Remap)
    {
        MainTexture = PaintedTexture.Create("Wall", 256, 256, static canvas =>
        {
            // Red and green are weights, not colours to be seen: RewardStage sets _RemapR to the
            // edge colour and _RemapG to the middle one.
            canvas.Clear(new SKColor(0xFFFF0000));
            using var middle = new SKPaint { IsDither = true };
            middle.Shader = SKShader.CreateRadialGradient(
                new SKPoint(128, 128), 128, [new SKColor(0xFF00FF00), new SKColor(0xFFFF0000)], [0.05f, 1], SKShaderTileMode.Clamp);
            canvas.DrawPaint(middle);
        }),
    };

    private static void PaintRays(SKCanvas canvas, int count, float width, byte strength)
    {
        const float middle = Size / 2f;
        using var beams = Shapes.Build(path =>
        {
            // Beam i reaches from (i - width) to (i + width) parts of a turn divided by count.
            // With 12 beams and 0.2 that is 12 degrees of light in every 30; from a width of 0.5
            // on, neighbours would touch.
            for (var i = 0; i < count; i++)
            {
                path.MoveTo(middle, middle);
                path.LineTo(At((i - width) / count));
                path.LineTo(At((i + width) / count));
                path.Close();
            }
        });
        using var light = Brush.Fill(SKColors.White, 3);
        // Clear from 0.98 of the radius on, so that no beam is cut off visibly at the texture's
        // edge.
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(middle, middle), middle, [SKColors.White.WithAlpha(strength), SKColors.White.WithAlpha((byte)(strength / 2)), SKColors.White.WithAlpha(0)], [0, 0.5f, 0.98f], SKShaderTileMode.Clamp);
        canvas.DrawPath(beams, light);
    }

    /// <summary>
    /// Takes whole turns, not radians. The point lies 512 pixels from the middle, while a corner is
    /// only 362 away, so the outer ends of the beams stay out of the picture.
    /// </summary>
    private static SKPoint At(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new SKPoint(Size / 2f + cos * Size, Size / 2f + sin * Size);
    }

    /// <summary>
    /// Needs as many places as colours, since Skia refuses arrays of different lengths.
    /// </summary>
    private static void PaintGlow(SKCanvas canvas, uint[] colors, float[] places)
    {
        using var glow = new SKPaint { IsDither = true };
        glow.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Size / 2f, Size / 2f), Size / 2f, [.. colors.Select(static color => new SKColor(color))], places, SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
    }

    /// <summary>The back of a card: stripes in its colour, and its stars below the ball.</summary>
    public static Texture PaintBack(CardRank rank) => PaintedTexture.Create("Card back", 384, 528, canvas =>
    {
        using (var edge = Shapes.Round(0, 0, 384, 528, 44)) Fill(canvas, edge, Theme.Colors.Ink, Theme.Colors.Ink);
        using (var rim = Shapes.Round(8, 8, 368, 512, 36)) Fill(canvas, rim, Theme.Colors.Cream, Theme.Colors.Sand);
        using var ground = Shapes.Round(26, 26, 332, 476, 24);
        Fill(canvas, ground, rank.Upper, rank.Lower);
        canvas.Save();
        canvas.ClipPath(ground, SKClipOperation.Intersect, true);
        using (var light = Brush.Fill(new SKColor(0x38FFFFFF)))
            for (var i = -2; i < 8; i++)
            {
                // Each stripe spans the ground's height, 26 to 502, and ends 135 pixels further
                // left. The one at i = 5 starts at 450, right of the ground, yet reaches it lower
                // down, so the loop must run past the edge.
                using var stripe = Shapes.Svg($"M{i * 90} 26 h42 l-135 476 h-42 Z");
                canvas.DrawPath(stripe, light);
            }
        // Lifts the clip before the ball and the stars are painted.
        canvas.Restore();
        IconSet.Ball.Paint(canvas, SKRect.Create(92, 112, 200, 200));
        rank.PaintStars(canvas, 192, 392, 40);
    });

    public static void PaintStar(SKCanvas canvas, float x, float y, float size)
    {
        // The ink star is 6 pixels larger and lies below the gold one, which leaves it showing as
        // an outline.
        using var rim = Shapes.Star(x, y, size + 6, size * 0.54f + 6, 4);
        using (var ink = Brush.Fill(Theme.Colors.Ink.ToSkia())) canvas.DrawPath(rim, ink);
        using var star = Shapes.Star(x, y, size, size * 0.52f, 3);
        using var gold = Brush.Shade(y - size, y + size, new SKColor(0xFFFFE774), new SKColor(0xFFF7951C));
        canvas.DrawPath(star, gold);
    }

    private static void Fill(SKCanvas canvas, SKPath shape, Color upper, Color lower)
    {
        // The gradient spans the shape's own bounds, so both colours are reached in full whatever
        // its height.
        using var paint = Brush.Shade(shape.Bounds.Top, shape.Bounds.Bottom, upper.ToSkia(), lower.ToSkia());
        canvas.DrawPath(shape, paint);
    }
}

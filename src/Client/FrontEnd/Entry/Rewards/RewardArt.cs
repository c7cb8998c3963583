/*
 * Paints the reward stage's textures in code, with gradients and simple shapes. Each texture
 * property paints on first access and keeps its result, while Wall makes a new material and asks
 * for its texture at every call. PaintRays and PaintGlow serve several textures and differ only by
 * their arguments; both centre on a square of Size, so they fit no other canvas.
 */
using SkiaSharp;

namespace Zendria.Client.FrontEnd.Entry.Rewards;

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

    /// <summary>
    /// The last stop is white with no alpha rather than black, so the light fades without turning
    /// grey.
    /// </summary>
    public static Texture Flare => field ??= PaintedTexture.Create("Flare", Size, Size, static canvas => PaintGlow(canvas, [0xFFFFFFFF, 0x90FFFFFF, 0x20FFFFFF, 0x00FFFFFF], [0, 0.3f, 0.65f, 1]));

    /// <summary>The top of the stand: mown grass with a kick-off circle, and the shade of what stands on it.</summary>
    public static Texture Grass => field ??= PaintedTexture.Create("Grass", Size, Size, static canvas =>
    {
        // A stripe is about 57 wide and the next begins two widths on, which gives five. The first
        // starts half a stripe in, and the last runs past the edge, where the round clip cuts it.
        const float middle = Size / 2f, stripe = Size / 9f;
        canvas.Save();
        using var round = Shapes.Circle(middle, middle, middle);
        canvas.ClipPath(round, SKClipOperation.Intersect, true);
        using (var mown = Brush.Fill(new SKColor(0x30105018)))
            for (var x = stripe / 2; x < Size; x += 2 * stripe) canvas.DrawRect(x, 0, stripe, Size, mown);
        canvas.Restore();
        using (var chalk = Brush.Stroke(new SKColor(0xC8FFFFFF), 9)) canvas.DrawCircle(middle, middle, middle * 0.84f, chalk);
        // The shade ends at 0.82 of the radius, about 210, just where the inner edge of the chalk
        // line lies: 215 less half its width of 9.
        PaintGlow(canvas, [0xC8102850, 0xA8102850, 0x00102850], [0, 0.5f, 0.82f]);
    });

    /// <summary>The back of every card that flies out.</summary>
    public static Texture CardBack => field ??= PaintedTexture.Create("Card back", 256, 352, PaintCard);

    /// <summary>Takes one colour at its edges and another one in the middle.</summary>
    public static Material Wall() => new(ShaderNames.Remap)
    {
        MainTexture = PaintedTexture.Create("Wall", 256, 256, static canvas =>
        {
            // The gradient reaches only the middle of each side. Its outer colour is this same
            // red, so the corners join it without a seam.
            canvas.Clear(new SKColor(0xFFFF0000));
            using var middle = new SKPaint { IsDither = true };
            middle.Shader = SKShader.CreateRadialGradient(
                new SKPoint(128, 128), 128, [new SKColor(0xFF00FF00), new SKColor(0xFFFF0000)], [0.05f, 1], SKShaderTileMode.Clamp);
            canvas.DrawPaint(middle);
        }),
    };

    /// <summary>
    /// Width is the half-width of a beam as a fraction of its share of the circle, and must stay
    /// below 0.5 or neighbours merge. Twelve beams at 0.2 have 30 degrees each and fill 12 of them,
    /// with gaps of 18.
    /// </summary>
    private static void PaintRays(SKCanvas canvas, int count, float width, byte strength)
    {
        const float middle = Size / 2f;
        using var beams = Shapes.Build(path =>
        {
            for (var i = 0; i < count; i++)
            {
                path.MoveTo(middle, middle);
                path.LineTo(At((i - width) / count));
                path.LineTo(At((i + width) / count));
                path.Close();
            }
        });
        using var light = Brush.Fill(SKColors.White, 3);
        // Strength is the alpha in the centre: 0x50, or 80, falls to 40 halfway out and to 0 at
        // 0.98 of the radius, so no beam is cut off by the texture's edge.
        light.Shader = SKShader.CreateRadialGradient(
            new SKPoint(middle, middle), middle, [SKColors.White.WithAlpha(strength), SKColors.White.WithAlpha((byte)(strength / 2)), SKColors.White.WithAlpha(0)], [0, 0.5f, 0.98f], SKShaderTileMode.Clamp);
        canvas.DrawPath(beams, light);
    }

    /// <summary>
    /// Takes a fraction of a full turn. The point lies 512 from the centre, beyond the corners at
    /// about 362, so the outer ends of the beams stay outside the picture.
    /// </summary>
    private static SKPoint At(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new SKPoint(Size / 2f + cos * Size, Size / 2f + sin * Size);
    }

    /// <summary>
    /// Needs one place for each colour, in rising order. The last colour goes on into the corners,
    /// so it should have no alpha where the square must not show.
    /// </summary>
    private static void PaintGlow(SKCanvas canvas, uint[] colors, float[] places)
    {
        using var glow = new SKPaint { IsDither = true };
        glow.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Size / 2f, Size / 2f), Size / 2f, [.. colors.Select(static color => new SKColor(color))], places, SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
    }

    private static void PaintCard(SKCanvas canvas)
    {
        canvas.Clear(Theme.Colors.Cream.ToSkia());
        // Leaves 18 of the cream on all sides: 18 + 220 + 18 = 256 and 18 + 316 + 18 = 352.
        using var ground = Shapes.Round(18, 18, 220, 316, 22);
        using (var purple = Brush.Shade(18, 334, Theme.Colors.Grape.ToSkia(), Theme.Colors.GrapeDeep.ToSkia())) canvas.DrawPath(ground, purple);
        canvas.Save();
        canvas.ClipPath(ground, SKClipOperation.Intersect, true);
        using (var light = Brush.Fill(new SKColor(0x30FFFFFF)))
            for (var i = -2; i < 8; i++) canvas.DrawPath(Shapes.Svg($"M{i * 60} 18 h28 l-90 316 h-28 Z"), light);
        canvas.Restore();
        using var rim = Shapes.Star(128, 180, 88, 46, 10);
        using (var ink = Brush.Fill(Theme.Colors.Ink.ToSkia())) canvas.DrawPath(rim, ink);
        // The same centre as the ink star but 14 shorter at its points, so the ink remains as an
        // outline.
        using var star = Shapes.Star(128, 180, 74, 38, 8);
        using var gold = Brush.Shade(106, 250, new SKColor(0xFFFFE774), new SKColor(0xFFF7951C));
        canvas.DrawPath(star, gold);
    }
}

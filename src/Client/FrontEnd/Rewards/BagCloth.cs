/*
 * Paints the texture for a bag and holds the four variants, which differ in their colours and
 * number of stars. Of picks the variant for a kind of pack, and Picture paints it on first use and
 * keeps it. Paint works from back to front: cloth, stripes, seams, the shining inside and finally
 * the badges.
 */
using SkiaSharp;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>What a bag is sewn from: striped cloth with a badge in front, which has more stars the better the pack is.</summary>
public sealed class BagCloth
{
    // Heights in the picture, which shows the bag's outside from its floor up to the frill, then its inside.
    private const float Size = 1024, Badge = 768, Neck = 569, Frill = 497;
    /// <summary>
    /// The painting is done in units of 1024 and scaled up, so the texture measures 1536 pixels
    /// each way. Changing this alters the sharpness and no position.
    /// </summary>
    private const float Sharpness = 1.5f;
    private const int Stripes = 12;

    private static readonly BagCloth s_regular = new(0x7CCBFF, 0x2B6FE6, 0xD9F1FF, 0xFFC93C, 0);
    private static readonly BagCloth s_bronze = new(0xF3A368, 0xBC5A26, 0xFFE0BE, 0x45B7E8, 1);
    private static readonly BagCloth s_silver = new(0xE6EEF9, 0x93A8C9, 0xFFFFFF, 0x8C5BE8, 2);
    private static readonly BagCloth s_gold = new(0xFFE169, 0xF09A17, 0xFFF8CF, 0xE8394F, 3);

    private readonly (SKColor Upper, SKColor Lower, SKColor Stripe) _colors;
    private readonly int _stars;

    private BagCloth(uint upper, uint lower, uint stripe, uint bow, int stars)
    {
        (_colors, _stars) = ((Color.Hex(upper).ToSkia(), Color.Hex(lower).ToSkia(), Color.Hex(stripe).ToSkia()), stars);
        Bow = Color.Hex(bow);
    }

    public Color Bow { get; }

    public Texture Picture => field ??= PaintedTexture.Create("Bag", (int)(Size * Sharpness), (int)(Size * Sharpness), Paint);

    /// <summary>
    /// Any other kind of pack gets the cloth without stars, whose badge shows a ball instead.
    /// </summary>
    public static BagCloth Of(CardPackType type) => type switch
    {
        CardPackType.Regular => s_bronze,
        CardPackType.Rare => s_silver,
        CardPackType.Legendary => s_gold,
        _ => s_regular,
    };

    private void Paint(SKCanvas canvas)
    {
        canvas.Scale(Sharpness);
        using (var cloth = Brush.Shade(Neck, Size, _colors.Upper, _colors.Lower)) canvas.DrawRect(0, Frill, Size, Size - Frill, cloth);
        PaintStripes(canvas);
        using (var seam = Brush.Stroke(_colors.Stripe.WithAlpha(220), 5))
        {
            seam.PathEffect = SKPathEffect.CreateDash([14, 12], 0);
            canvas.DrawLine(0, Frill + 16, Size, Frill + 16, seam);
            canvas.DrawLine(0, 884, Size, 884, seam);
        }
        // The inside shines with what it holds.
        using (var inside = Brush.Shade(0, Frill, new SKColor(0xFFFFFBE0), new SKColor(0xFFFFB638))) canvas.DrawRect(0, 0, Size, Frill, inside);
        // One in front, one behind, which is where the picture's ends meet.
        foreach (var x in (ReadOnlySpan<float>)[0, Size / 2, Size]) PaintBadge(canvas, x);
    }

    private void PaintStripes(SKCanvas canvas)
    {
        // One stripe and one gap together take 1024 / 12, about 85.3 units, and the stripe is half
        // of that. The first is centred on the left edge and the thirteenth on the right, so half
        // of each is cut off and they form one whole stripe where the ends meet.
        const float width = Size / Stripes;
        using var stripe = Brush.Fill(_colors.Stripe.WithAlpha(120));
        for (var i = 0; i <= Stripes; i++) canvas.DrawRect((i - 0.25f) * width, Frill, width / 2, Size - Frill, stripe);
    }

    private void PaintBadge(SKCanvas canvas, float x)
    {
        using var ink = Brush.Fill(Theme.Colors.Ink.ToSkia());
        using var ring = Brush.Fill(Bow.ToSkia());
        using var face = Brush.Shade(Badge - 60, Badge + 60, SKColors.White, new SKColor(0xFFDDE6F7));
        // Three discs, largest first, so that a dark edge of 7 units and a coloured ring of 15
        // stay visible around the face.
        canvas.DrawCircle(x, Badge, 82, ink);
        canvas.DrawCircle(x, Badge, 75, ring);
        canvas.DrawCircle(x, Badge, 60, face);
        if (_stars == 0) Engine.Ui.Icons.IconSet.Ball.Paint(canvas, SKRect.Create(x - 50, Badge - 50, 100, 100));
        for (var i = 0; i < _stars; i++)
        {
            // Angles start at the top and run clockwise. Two stars are turned by half a step, to
            // 90 and 270 degrees, and so stand side by side 25 units from the middle. Three form a
            // triangle with its point up, moved down by 4: one at 747 and two at 784.5.
            var (sin, cos) = MathF.SinCos((i + (_stars == 2 ? 0.5f : 0)) * MathF.Tau / _stars);
            // A single star sits right in the middle and is painted larger, 42 instead of 25.
            var reach = _stars == 1 ? 0 : 25f;
            RewardArt.PaintStar(canvas, x + sin * reach, Badge - cos * reach + (_stars == 3 ? 4 : 0), _stars == 1 ? 42 : 25);
        }
    }
}

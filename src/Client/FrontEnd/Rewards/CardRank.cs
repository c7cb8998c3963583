using SkiaSharp;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>How precious a won thing is: a card of bronze, silver or gold with as many stars, like the bags.</summary>
internal sealed class CardRank
{
    private static readonly CardRank s_bronze = new(1, 0xF6AE78, 0xBC5A26, 0x7A3414);
    private static readonly CardRank s_silver = new(2, 0xF2F7FF, 0x8FA6CC, 0x566A92);
    private static readonly CardRank s_gold = new(3, 0xFFEB8A, 0xF29A14, 0xA85A06);

    private CardRank(int stars, uint upper, uint lower, uint lip)
    {
        (Stars, Upper, Lower) = (stars, Color.Hex(upper), Color.Hex(lower));
        Frame = new PanelStyle(34, Upper, Lower) { Border = 5, BorderColor = Theme.Colors.Ink, Lip = 8, LipColor = Color.Hex(lip), Rim = 0.9f, Shadow = 12 };
    }

    public int Stars { get; }

    /// <summary>Worth a celebration.</summary>
    public bool IsTreasure => Stars == 3;

    public Color Upper { get; }

    public Color Lower { get; }

    public PanelStyle Frame { get; }

    /// <summary>Of the light behind it.</summary>
    public Color Light => IsTreasure ? Theme.Colors.Sun : Theme.Colors.Cream.WithAlpha(0.4f + 0.2f * Stars);

    /// <summary>What one sees of it until it is turned over.</summary>
    public Texture Back => field ??= RewardArt.PaintBack(this);

    /// <summary>The ranks of all that was in a pack. The best kind of pack always has a high point: what it holds most of, if nothing else.</summary>
    public static CardRank[] Of(IReadOnlyList<VorizaUserItem> won, CardPackType pack)
    {
        CardRank[] ranks = [.. won.Select(static one => Of(one.Item))];
        if (pack != CardPackType.Legendary || ranks.Any(static rank => rank.IsTreasure)) return ranks;
        var best = won.Where(static one => one.Item.Meta("type") == "Card").MaxBy(static one => one.Count);
        for (var i = 0; i < ranks.Length; i++)
            if (won[i] == best) ranks[i] = s_gold;
        return ranks;
    }

    /// <summary>What stays for ever is worth most, and then whoever can make a player better.</summary>
    private static CardRank Of(VorizaItem item) => item.Meta("type") switch
    {
        "SwitchableCustomization" or "PlayerType" => s_gold,
        "Card" => s_silver,
        "Money" when item.CurrencyKey() != "COIN" => s_silver,
        _ => s_bronze,
    };

    /// <summary>Its stars side by side.</summary>
    public Sprite StarRow => field ??= new Sprite(PaintedTexture.Create("Stars", 240, 72, canvas => PaintStars(canvas, 120, 38, 27)));

    public void PaintStars(SKCanvas canvas, float x, float y, float size)
    {
        for (var i = 0; i < Stars; i++) RewardArt.PaintStar(canvas, x + (i - (Stars - 1) / 2f) * size * 2.4f, y, size);
    }
}

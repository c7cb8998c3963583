using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>What the store always sells, and for how much.</summary>
public sealed class Catalogue
{
    private static readonly DateTime s_always = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly WorldData _data;

    public Catalogue(GameWorld world)
    {
        _data = world.Data;
        Parts = [.. _data.Start.Parts.Keys.SelectMany(type => CustomizationManager.Instance!.getNodesForType(type)!.Select(SellPart))];
        Items = [.. Parts, .. world.Rules.PlayerTypes.Select(SellPlayer), .. _data.MovingStickers.Select(SellStickers), .. _data.Shop.Exchanges.Select(SellMoney)];
    }

    public IReadOnlyList<VorizaMarketItem> Items { get; }

    /// <summary>Only what kits and crests are made of.</summary>
    public IReadOnlyList<VorizaMarketItem> Parts { get; }

    public static VorizaMarketItem Sell(string id, string title, string category, List<IItemCount> items, params List<IMoneyValue> price) => new()
    {
        Id = id,
        Title = title,
        Description = "",
        CategoryId = category,
        Items = items,
        Price = price,
        PurchaseTerms = [],
        AvailableTo = s_always,
        Remaining = 1,
        CanUserBuy = true,
    };

    private static VorizaMarketItem SellOne(VorizaItem item, int count, IMoneyValue price) =>
        Sell(item.Id, item.Name, item.CategoryId, [new VorizaItemCount { Item = item, Count = count }], price);

    /// <param name="part">What is sold.</param>
    /// <param name="place">Among the parts of its kind, so that a new one of another kind changes no price.</param>
    private VorizaMarketItem SellPart(ResourceNode part, int place) => SellOne(
        Goods.Part(part),
        1,
        // Some of the emblems are for those who save their bonds.
        part.SwitchableType == "team-crests" && place % 3 == 2
            ? VorizaMoneyValue.MakeBonds(_data.Shop.EmblemBonds)
            : VorizaMoneyValue.MakeCoins(_data.Shop.Prices[part.SwitchableType]));

    private VorizaMarketItem SellPlayer(PlayerType type) =>
        SellOne(Goods.Player(type), 1, VorizaMoneyValue.MakeCoins(_data.Shop.Prices[type.ProgressionLevel > 0 ? "better-player" : "player"]));

    private VorizaMarketItem SellStickers(string tag) =>
        SellOne(Goods.Sticker(tag, countable: true), _data.Shop.StickerBundle, VorizaMoneyValue.MakeCoins(_data.Shop.Prices["stickers"]));

    /// <summary>What the buyer receives is a negative price.</summary>
    private VorizaMarketItem SellMoney(ShopData.ExchangeData exchange)
    {
        List<IMoneyValue> price = [VorizaMoneyValue.MakeCoins(-exchange.Coins), VorizaMoneyValue.MakeBonds(-exchange.Bonds)];
        price.Sort((one, other) => other.Value.CompareTo(one.Value));
        var received = price[1];
        var item = new VorizaItemCount { Item = Goods.Money(received.Currency.CurrencyKey, exchange), Count = (int)-received.Value };
        return Sell(exchange.Picture, exchange.Name, "dezoz", [item], price);
    }
}

/*
 * Builds the store's catalogue as the JSON that FillStore parses. Reply gathers kit parts,
 * players, stickers and money, then picks some of them again as featured items and a special
 * offer. The Sell methods wrap an item as something to buy, while Describe and Sticker make the
 * bare item. Names and descriptions come partly from a text file, which is read on first use and
 * then kept.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>A catalogue of everything that the game has, with a package and a special offer.</summary>
public static class SampleStore
{
    private static readonly DateTime s_always = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly (string Type, int Price)[] s_parts =
    [
        ("jersey-shirts", 250), ("jersey-shorts", 120), ("jersey-socks", 120), ("jersey-cleats", 120), ("team-crest-backgrounds", 150), ("team-crests", 200),
    ];

    private static readonly string[] s_stickers = ["baklja", "cmon", "goodluck", "hahaha", "nooo", "notbad", "qov", "wtf"];

    /// <summary>
    /// Lazy also keeps a failure: if loading throws once, later reads throw the same exception.
    /// </summary>
    private static readonly Lazy<JObject> s_texts = new(static () => JObject.Parse(Util.loadDataAsset("DataFiles/backend/item-texts")));

    /// <summary>
    /// A positive number is paid and a negative one received: the vault costs 60 bonds and brings
    /// 4000 coins, the gems cost 1500 coins and bring 10 bonds.
    /// </summary>
    private static readonly (string Name, string Picture, int Coins, int Bonds)[] s_money =
    [
        ("Vault of Coins", "vault", -4000, 60), ("Pouch of Coins", "pouch", -500, 10), ("Chest of Coins", "chest", -1400, 25), ("Handful of Gems", "bonds", 1500, -10),
    ];

    /// <summary>
    /// Featured items and the special offer are picked by position, so the order of s_parts and of
    /// the player types decides what they are. There must be at least 15 parts and 7 players.
    /// </summary>
    public static JObject Reply(SampleSession session)
    {
        var parts = s_parts.SelectMany(kind => (session.CustomizationMgr.getNodesForType(kind.Type) ?? []).Select((part, i) => Sell(part, kind.Price, i))).ToList();
        // The list is needed because the loop changes the offers; a lazy sequence would make fresh
        // ones when it is serialized.
        var players = SampleSquad.Offers(session.ServerRules).ToList();
        foreach (var player in players)
        {
            // The fourth character of the tag sets the price: "mid0-0-0" costs 400 coins,
            // "mid1-0-0" 1500.
            var item = player.Items[0].Item;
            (item.MetaData["sticker-image"], player.Price) = (item.MetaData["tag"], [VorizaMoneyValue.MakeCoins(item.MetaData["tag"][3] == '0' ? 400 : 1500)]);
            player.AvailableTo = s_always;
        }
        var package = Sell("package", "Stripes Kit", "packages", [Find("s_jersey-shirts_stripes"), Find("s_jersey-shorts_piping"), Find("s_jersey-socks_twin-band")], VorizaMoneyValue.MakeCoins(392));
        return new JObject
        {
            ["items"] = RecordJson.ToToken(parts.Concat(players).Concat(s_stickers.Select(SellSticker)).Concat(s_money.Select(SellMoney))),
            ["featured-items"] = RecordJson.ToToken(new[] { package, players[5], SellSticker("hahaha"), parts[14], parts[^4], players[6] }),
            ["special-offers"] = RecordJson.ToToken(new[] { Offer(parts[8]) }),
        };

        // A part that the catalogue lacks ends in a NullReferenceException here.
        IItemCount Find(string id) => parts.Find(part => part.Id == id)!.Items[0];
    }

    /// <summary>What the game says of a kind of player, of all parts of a kind or of money.</summary>
    public static string Line(string kind) => (string?)s_texts.Value["lines"]![kind] ?? "";

    public static VorizaMarketItem Sell(string id, string title, string category, List<IItemCount> items, params List<IMoneyValue> price) => new()
    {
        Id = id, Title = title, Description = "", CategoryId = category, Items = items, Price = price, PurchaseTerms = [], AvailableTo = s_always, Remaining = 1, CanUserBuy = true,
    };

    private static VorizaMarketItem Sell(ResourceNode part, int price, int place)
    {
        var owned = SampleSession.Own(part);
        // The place starts at 0 for each kind, so crests 2, 5, 8 and so on cost 4 bonds and the
        // others 200 coins.
        return Sell(owned.ItemId, part.Name, part.SwitchableType, [new VorizaItemCount { Item = owned.Item, Count = 1 }],
            part.SwitchableType == "team-crests" && place % 3 == 2 ? VorizaMoneyValue.MakeBonds(4) : VorizaMoneyValue.MakeCoins(price));
    }

    /// <summary>
    /// A sticker without a text goes by its tag.
    /// </summary>
    public static VorizaItem Sticker(string tag) =>
        Describe($"{tag}-sticker", (string?)s_texts.Value["stickers"]![tag] ?? tag, "stickers", ("type", "Sticker"), ("tag", tag));

    private static VorizaMarketItem SellSticker(string tag)
    {
        var item = Sticker(tag);
        return Sell(item.Id, item.Name, "stickers", [new VorizaItemCount { Item = item, Count = 5 }], VorizaMoneyValue.MakeCoins(40));
    }

    private static VorizaMarketItem SellMoney((string Name, string Picture, int Coins, int Bonds) money)
    {
        var item = Describe(money.Coins < 0 ? "COIN" : "BOND", money.Name, "", ("type", "Money"), ("id", money.Coins < 0 ? "COIN" : "BOND"), ("pack", money.Picture));
        // Turns the negative side into the amount received: -4000 becomes 4000 coins.
        var (amount, coin) = money.Coins < 0 ? (-money.Coins, "coins") : (-money.Bonds, "gems");
        // Replaces the text that Describe took from the category. The vault's begins "4,000
        // coins.", with a comma whatever the machine's culture.
        item.Description = string.Create(CultureInfo.InvariantCulture, $"{amount:#,##0} {coin}. {Line(item.Id)}");
        List<IMoneyValue> price = [VorizaMoneyValue.MakeCoins(money.Coins), VorizaMoneyValue.MakeBonds(money.Bonds)];
        // The largest comes first, so what is paid is at 0 and what is received at 1. The count
        // below relies on this: the vault gives [60, -4000] and so 4000.
        price.Sort(static (one, other) => other.Value.CompareTo(one.Value));
        return Sell(money.Picture, money.Name, "dezoz", [new VorizaItemCount { Item = item, Count = (int)-price[1].Value }], price);
    }

    /// <summary>
    /// Sells the same items as the normal entry, but for 125 coins. The user id has to match the
    /// session's UserID.
    /// </summary>
    private static VorizaUserSpecialOffer Offer(VorizaMarketItem item) => new()
    {
        UserId = "robin", OfferId = "special", EndTime = s_always,
        SpecialOffer = new VorizaSpecialOffer
        {
            Id = "special", Title = item.Title, Description = "", CategoryId = item.CategoryId, Items = item.Items,
            Price = [VorizaMoneyValue.MakeCoins(125)], PurchaseTerms = [], Remaining = 1, CanUserBuy = true,
        },
    };

    /// <summary>
    /// The description depends on the category alone and is empty when the texts have no line for
    /// it.
    /// </summary>
    public static VorizaItem Describe(string id, string name, string category, params (string Key, string Value)[] meta) => new()
    {
        Id = id, Name = name, Description = Line(category), CategoryId = category, Countable = true,
        MetaData = new(meta.Select(static entry => KeyValuePair.Create(entry.Key, entry.Value))),
    };
}

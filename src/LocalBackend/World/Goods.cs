/*
 * Builds catalogue items for players, cards, stickers, kit parts and money, and stores none of
 * them; Items.Give is what writes an item down for an account. The public methods choose id, name,
 * category, countability and metadata, and the private Item puts them together and finds the
 * description. Item texts are loaded once and shared, while each call makes a new item with its
 * own metadata, so callers may change what they get.
 */
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>Everything that can be owned, as its catalogue item. Worked out from the rules and the customization data.</summary>
public static class Goods
{
    /// <summary>
    /// Also written into each player's metadata, as "[10]". Stored items keep the text they were
    /// given with until Items.Change rewrites it.
    /// </summary>
    public const int CardsForUpgrade = 10;

    /// <summary>
    /// Read at first use. If reading fails, Lazy keeps the exception and throws it again at each
    /// later use.
    /// </summary>
    private static readonly Lazy<Words> s_words = new(static () => RecordJson.Read<Words>(Util.loadDataAsset("DataFiles/backend/item-texts")));

    public static VorizaItem Player(PlayerType type) => Item($"player-{type.Tag}", type.Name, "player", true, new()
    {
        ["type"] = "PlayerType",
        ["tag"] = type.Tag,
        ["player-body"] = Body(type),
        ["sticker-image"] = type.Tag,
        ["card-progress"] = $"[{CardsForUpgrade}]",
    });

    /// <summary>A player who is in a squad.</summary>
    public static VorizaItem Owned(TeamPlayer player) => Owned(player.Type, Ids.NewItem(), $"{player.TeamID}");

    /// <param name="place">In the squad.</param>
    public static VorizaItem Owned(PlayerType type, string id, string place)
    {
        var item = Player(type);
        item.Id = id;
        item.MetaData["team-id"] = place;
        return item;
    }

    /// <summary>
    /// The original-id has to match the id that Player gives the same type, so change both
    /// together.
    /// </summary>
    public static VorizaItem Card(PlayerType type) => Item($"card-{type.Tag}", type.Name, "card", true, new()
    {
        ["type"] = "Card",
        ["original-id"] = $"player-{type.Tag}",
        ["tag"] = type.Tag,
        ["player-body"] = Body(type),
    });

    /// <param name="countable">Whether each use takes one.</param>
    public static VorizaItem Sticker(string tag, bool countable) => Item(StickerId(tag), s_words.Value.Stickers[tag], "stickers", countable, new()
    {
        ["type"] = "Sticker",
        ["tag"] = tag,
        ["sticker-image"] = tag,
    });

    public static string StickerId(string tag) => $"{tag}-sticker";

    /// <summary>A part of a kit or crest.</summary>
    public static VorizaItem Part(ResourceNode node) => Item(StoreUtils.CustomizationId(node.SwitchableType, node.Tag), node.Name, node.SwitchableType, false, new()
    {
        ["type"] = "SwitchableCustomization",
        ["switchableType"] = node.SwitchableType,
        ["tag"] = node.Tag,
    });

    /// <summary>
    /// Looks the node up in the registered customization data, which GameWorld's constructor sees
    /// to. An unknown pair throws.
    /// </summary>
    public static VorizaItem Part(string switchableType, string tag) =>
        Part(CustomizationManager.Instance!.getResourceNode(switchableType, tag) ?? throw new InvalidDataException($"No {switchableType} / {tag}."));

    /// <summary>For display: nobody owns money as an item.</summary>
    public static VorizaItem Money(string currency, ShopData.ExchangeData exchange)
    {
        var item = Item(currency, exchange.Name, "", true, new()
        {
            ["type"] = "Money",
            ["id"] = currency,
            ["pack"] = exchange.Picture,
        });
        // The larger amount counts: 1500 coins and 0 bonds give "1,500 coins." before the
        // currency's own line, with the separator of the current culture.
        item.Description = $"{Math.Max(exchange.Coins, exchange.Bonds):#,##0} {(currency == VorizaMoneyValue.Coin ? "coins" : "gems")}. {item.Description}";
        return item;
    }

    /// <summary>
    /// The description goes by tag, or by id where there is no tag, as with money; then by
    /// category, and else it stays empty. A player and his card share a tag, and so a line.
    /// </summary>
    private static VorizaItem Item(string id, string name, string category, bool countable, Dictionary<string, string> metaData) => new()
    {
        Id = id, Name = name, CategoryId = category, Countable = countable, MetaData = metaData,
        Description = s_words.Value.Lines.GetValueOrDefault(metaData.GetValueOrDefault("tag") ?? id) ?? s_words.Value.Lines.GetValueOrDefault(category, ""),
    };

    private static string Body(PlayerType type)
    {
        // A throwaway player: the body is read from a player's customizations, once defaults and
        // type mapping are applied.
        var player = new TeamPlayer(null, type.Name, 1, type);
        player.CreateDefaultCustomizations();
        TypeMapping.Apply(player);
        return player.Customization!.getSlotData("player-body", CustomizationGroup.StaticTag)!.ChosenNodeTag;
    }

    /// <param name="Stickers">Names by tag.</param>
    /// <param name="Lines">Something to say about each thing, by its tag or else by its category.</param>
    private sealed record Words(Dictionary<string, string> Stickers, Dictionary<string, string> Lines);
}

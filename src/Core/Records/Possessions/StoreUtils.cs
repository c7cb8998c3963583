using System.Globalization;
using Zendria.Core.Customization;

namespace Zendria.Core.Records.Possessions;

/// <summary>What a user may use of what he owns, and what the store offers him.</summary>
public static partial class StoreUtils
{
    private const int Unlimited = -1;

    /// <summary>The id under which a part of a kit or crest is owned. Types and tags hold no "_" themselves.</summary>
    public static string CustomizationId(string switchableType, string tag) => $"s_{switchableType}_{tag}";

    /// <summary>Owned players by the tag of their type; -1 is unlimited.</summary>
    public static Dictionary<string, int> GetAvailablePlayerTypes(IEnumerable<VorizaUserItem> inventory)
    {
        var available = new Dictionary<string, int>();
        foreach (var owned in inventory.Where(owned => owned.Item.CategoryId == "player"))
        {
            if (owned.Item.Meta("tag") is { } tag) Tally(available, tag, owned);
        }
        return available;
    }

    /// <summary>Owned parts by switchable type and tag; -1 is unlimited.</summary>
    public static Dictionary<string, Dictionary<string, int>> GetAvailableCustomizationSwitchables(IEnumerable<VorizaUserItem> inventory)
    {
        var available = new Dictionary<string, Dictionary<string, int>>();
        foreach (var owned in inventory)
        {
            if (owned.ItemId.Split('_') is not ["s", var type, var tag]) continue;
            if (!available.TryGetValue(type, out var parts)) available.Add(type, parts = []);
            Tally(parts, tag, owned);
        }
        return available;
    }

    /// <summary>Adds the parts that a look uses, by the ids under which they are owned.</summary>
    public static void EnumerateCustomizationInstance(CustomizationInstance instance, Dictionary<string, int> counts)
    {
        foreach (var slot in instance.Slots.Select(data => data.BaseSlot))
        {
            foreach (var set in instance.getSlotSets(slot.Tag) ?? [])
            {
                if ((instance.getSlotData(slot.Tag, set) ?? instance.getSlotData(slot.Tag, "static")) is not { } data) continue;
                var id = CustomizationId(slot.SwitchableType, data.ChosenNodeTag);
                counts[id] = counts.GetValueOrDefault(id) + 1;
            }
        }
    }

    public static bool isItemSpecificPlayer(VorizaUserItem item, int playerTeamId) =>
        item.Item.CategoryId == "player" && item.Item.Meta("team-id") is { } id && int.Parse(id, CultureInfo.InvariantCulture) == playerTeamId;

    /// <summary>Throws when the squad uses a player that the user doesn't own.</summary>
    public static void ValidateTeam(UserTeam team, IReadOnlyList<VorizaUserItem>? inventory)
    {
        if (inventory is null) throw new InvalidOperationException("Inventory is null");
        if (team.Players.FirstOrDefault(player => !inventory.Any(item => isItemSpecificPlayer(item, player.TeamID))) is { } stranger)
            throw new InvalidOperationException(
                $"User doesn't posses player {stranger.Type.Tag}({stranger.TeamID}) at all, but tries to use it");
    }

    public static List<IMarketItem> FilterByCategory(IEnumerable<IMarketItem> allItems, string category) =>
        allItems.Where(item => item.CategoryId == category).ToList();

    /// <summary>The store items that offer a goalkeeper, or another player, or either.</summary>
    public static List<IMarketItem> GetPlayerItems(
        IEnumerable<IMarketItem> allItems, bool includeGoalkeepers, bool includeOtherPlayers, GameRules rules)
    {
        return FilterByCategory(allItems, "player").FindAll(item => item.Items?.Exists(Wanted) == true);

        bool Wanted(IItemCount part) =>
            part.Item.Meta("type") == "PlayerType" && part.Item.Meta("tag") is { } tag && rules.GetPlayerType(tag) is { } type
            && (type.IsGoalkeeper ? includeGoalkeepers : includeOtherPlayers);
    }

    private static void Tally(Dictionary<string, int> counts, string key, VorizaUserItem owned)
    {
        var count = counts.GetValueOrDefault(key);
        counts[key] = owned.Item.Countable && owned.Count >= 0 && count >= 0 ? count + owned.Count : Unlimited;
    }
}

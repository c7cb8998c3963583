using System.Collections;
using Newtonsoft.Json.Linq;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>What the signed-in user owns, and what of it is new.</summary>
public sealed partial class UserInventory : SessionComponent, IEnumerable<VorizaUserItem>
{
    private readonly HashList<VorizaUserItem> _items = new();
    private readonly Dictionary<string, VorizaUserItem> _cards = [];
    private VorizaUserItem?[] _teamPlayerItems = [];

    public UserInventory(IMetagameSession session, JObject data) : base(session) => ParseInventory(data);

    /// <summary>Whether a list of items has come yet.</summary>
    public bool InventoryLoaded { get; private set; }

    public int Count => _items.Count;
    public VorizaUserItem this[string itemId] => _items[itemId];
    public VorizaUserItem this[int index] => _items[index];

    /// <summary>The item behind each player of the squad, by his number in it. Players beyond the end have none.</summary>
    public IReadOnlyList<VorizaUserItem?> TeamPlayerItems => _teamPlayerItems;

    /// <summary>Cards by the player whom they show.</summary>
    public IReadOnlyDictionary<string, VorizaUserItem> PlayerStickers => _cards;

    public bool HasItem(string itemId) => _items.ContainsKey(itemId);

    public bool HasItems(string itemId, int count) => _items.TryGetValue(itemId, out var owned) && owned.Count >= count;

    /// <summary>Whether there is nothing left to buy in a store item. Countable items can always be bought again.</summary>
    public bool IsAllOwned(IMarketItem offer) => offer.Items.TrueForAll(part => !part.Item.Countable && HasItem(part.Item.Id));

    public int GetOwnedCount(VorizaItem item) =>
        !_items.TryGetValue(item.Id, out var owned) ? 0 : owned.Item.Countable ? owned.Count : 1;

    /// <summary>The owned part of a kit or crest that may be worn. A countable one counts only while the squad wears it.</summary>
    public VorizaUserItem? IsCustomizationAvailable(string switchableType, string tag)
    {
        var id = StoreUtils.CustomizationId(switchableType, tag);
        if (!_items.TryGetValue(id, out var owned) || !owned.Item.Countable) return owned;
        var worn = new Dictionary<string, int>();
        if (Session.Team.Customization is { } look) StoreUtils.EnumerateCustomizationInstance(look, worn);
        return worn.ContainsKey(id) ? owned : null;
    }

    public IEnumerator<VorizaUserItem> GetEnumerator() => _items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

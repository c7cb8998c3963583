/*
 * Sorts owned kit and crest parts into one list per kind and remembers which items are new to the
 * user. Keep asks PartsLike for the list when an item is first stored, and ProcessUserItem flags
 * the stored record after a purchase. The flag stays until ClearNewFlag, and ReplaceItems carries
 * it over to the fresh records by item id.
 */
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

public sealed partial class UserInventory
{
    // By identity: a record that was replaced or merged into another isn't the new one.
    private readonly HashSet<VorizaUserItem> _newItems = new(ReferenceEqualityComparer.Instance);

    public HashList<VorizaUserItem> OwnedCrestForegrounds { get; } = new();
    public HashList<VorizaUserItem> OwnedCrestBackgrounds { get; } = new();
    public HashList<VorizaUserItem> OwnedJerseyShirts { get; } = new();
    public HashList<VorizaUserItem> OwnedJerseyShorts { get; } = new();
    public HashList<VorizaUserItem> OwnedJerseySocks { get; } = new();
    public HashList<VorizaUserItem> OwnedJerseyCleats { get; } = new();

    /// <summary>
    /// Players have no list of their own here, so the category decides.
    /// </summary>
    public bool AnyNewPlayers => _newItems.Any(owned => owned.Item.CategoryId == "player");
    public bool AnyNewCrestForegrounds => AnyNew(OwnedCrestForegrounds);
    public bool AnyNewCrestBackgrounds => AnyNew(OwnedCrestBackgrounds);
    public bool AnyNewJerseyShirts => AnyNew(OwnedJerseyShirts);
    public bool AnyNewJerseyShorts => AnyNew(OwnedJerseyShorts);
    public bool AnyNewJerseySocks => AnyNew(OwnedJerseySocks);
    public bool AnyNewJerseyCleats => AnyNew(OwnedJerseyCleats);

    public bool IsItemNew(VorizaUserItem owned) => _newItems.Contains(owned);

    /// <summary>
    /// A later purchase of the same item flags its record again, even if only the count grew.
    /// </summary>
    public void ClearNewFlag(VorizaUserItem owned) => _newItems.Remove(owned);

    private bool AnyNew(HashList<VorizaUserItem> parts) => _newItems.Any(parts.Contains);

    /// <summary>
    /// Null for whatever isn't a listed part, which Keep then puts in no part list. A
    /// "jersey-socks" item goes to OwnedJerseySocks.
    /// </summary>
    private HashList<VorizaUserItem>? PartsLike(VorizaItem item) => item.Meta("type") != "SwitchableCustomization" ? null
        : item.MetaData["switchableType"] switch
        {
            "team-crests" => OwnedCrestForegrounds,
            "team-crest-backgrounds" => OwnedCrestBackgrounds,
            "jersey-shirts" => OwnedJerseyShirts,
            "jersey-shorts" => OwnedJerseyShorts,
            "jersey-socks" => OwnedJerseySocks,
            "jersey-cleats" => OwnedJerseyCleats,
            _ => null,
        };
}

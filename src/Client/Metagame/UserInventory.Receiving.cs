using System.Globalization;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

public sealed partial class UserInventory
{
    /// <summary>Takes the backend's list of everything owned in place of the present one.</summary>
    public void ParseInventory(JObject data)
    {
        if (data["items"] is not { } list) return;
        var items = RecordJson.ReadList<VorizaUserItem>(list);
        if (items.Count == 0) Log("No my items found");
        else ReplaceItems(items);
        InventoryLoaded = true;
    }

    /// <summary>Books a purchase that the backend has made: the price, and everything received for it.</summary>
    public void ProcessNewPurchase(IMarketItem marketItem, IEnumerable<VorizaUserItem>? userItems)
    {
        foreach (var price in marketItem.Price)
            Session.Wallet.Subtract(price);
        Receive(userItems ?? []);
    }

    /// <summary>Takes what the backend has given: bought, from a pack, or as a prize.</summary>
    public void Receive(IEnumerable<VorizaUserItem> items)
    {
        var squadSize = Session.Team.PlayerCount;
        // An item that can't be applied here must not keep back the others, nor the money beside them: the backend has booked it all.
        if (!ProcessEach(items, newPurchase: true)) Session.RequestItems();
        if (Session.Team.PlayerCount > squadSize) Raise(MasterClient.ClientEventType.TeamReload, "purchase");
    }

    /// <returns>Whether the item has brought a player into the squad.</returns>
    public bool ProcessUserItem(VorizaUserItem userItem, bool newPurchase)
    {
        var isPlayer = userItem.Item.CategoryId == "player" && userItem.Count > 0;
        if (isPlayer && newPurchase) HirePlayers(userItem);
        else if (isPlayer) BindPlayer(userItem);

        var kept = Keep(userItem);
        if (kept.Item.CategoryId == "card") KeepCard(kept);
        if (newPurchase) _newItems.Add(kept);
        return isPlayer && newPurchase;
    }

    private void ReplaceItems(List<VorizaUserItem> items)
    {
        Log($"Got {items.Count} my items:");
        var newIds = _newItems.Select(owned => owned.ItemId).ToList();
        _newItems.Clear();
        _items.Clear();
        ProcessEach(items, newPurchase: false);
        _newItems.UnionWith(newIds.Where(_items.ContainsKey).Select(id => _items[id]));
    }

    private bool ProcessEach(IEnumerable<VorizaUserItem> items, bool newPurchase)
    {
        var complete = true;
        foreach (var item in items)
        {
            try
            {
                ProcessUserItem(item, newPurchase);
            }
            catch (Exception failure)
            {
                LogError($"Couldn't apply the item '{item.ItemId}': {failure.Message}");
                complete = false;
            }
        }
        return complete;
    }

    /// <returns>The record that stands for the item from now on: an earlier one of the same item only grows.</returns>
    private VorizaUserItem Keep(VorizaUserItem userItem)
    {
        if (_items.TryGetValue(userItem.Item.Id, out var kept))
        {
            Log($"Incremented '{kept.ItemId}' {kept.Count} += {userItem.Count} -> {kept.Count + userItem.Count}");
            kept.Count += Math.Max(userItem.Count, 0);
            return kept;
        }
        PartsLike(userItem.Item)?.Add(userItem);
        Log($"Added {userItem.Count} of '{userItem.ItemId}'");
        if (userItem.Item.Meta("type") != "Money") _items.Add(userItem);
        return userItem;
    }

    private void KeepCard(VorizaUserItem card)
    {
        var player = card.Item.MetaData["original-id"];
        if (!_cards.TryGetValue(player, out var first) || first.ItemId == card.ItemId) _cards[player] = card;
        Log($"CARD for player '{player}', count = {_cards[player].Count}");
    }

    private void HirePlayers(VorizaUserItem userItem)
    {
        for (var copy = 0; copy < userItem.Count; copy++)
            Bind(userItem, StoreUtils.PurchasePlayerForTeam(Session.Team, userItem.Item, Session.ServerRules, Session.CustomizationMgr).TeamID);
    }

    private void BindPlayer(VorizaUserItem userItem)
    {
        var (id, place) = (userItem.ItemId, userItem.Item.Meta("team-id"));
        if (place is null) LogError($"Couldn't find 'team-id' for player item '{id}'");
        else if (!int.TryParse(place, CultureInfo.InvariantCulture, out var n)) LogError($"Couldn't parse 'team-id' for player item '{id}'");
        else if (n < 0 || n >= Session.Team.PlayerCount) LogError($"Invalid 'team-id' = {n}) for player item '{id}'");
        else Bind(userItem, n);
    }

    internal void Bind(VorizaUserItem userItem, int teamId)
    {
        if (_teamPlayerItems.Length < Session.Team.PlayerCount) Array.Resize(ref _teamPlayerItems, Session.Team.PlayerCount);
        _teamPlayerItems[teamId] = userItem;
        Log($"PLAYER market item bound to team player ID = {teamId}");
    }
}

/*
 * Upgrades one player and carries the change into the inventory and the team. The item from the
 * reply is bound to the player's team ID, Change gives him his new type and body, and all items
 * are requested anew. Listeners get TeamReload, the caller gets the item.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Makes a player of the squad one of the next better type.</summary>
public sealed class UpgradePlayer : AwaitedRequest
{
    private readonly TeamPlayer _player;
    private readonly string _itemID;

    public UpgradePlayer(TeamPlayer player, string playerItemID, ResponseHandler? handler, object? fwData) : base(handler, fwData)
    {
        (_player, _itemID) = (player, playerItemID);
        RequestData = new() { ["userPlayerItemId"] = playerItemID };
    }

    public override string URL => "market/upgrade-player";

    public override RequestTypes RequestType => RequestTypes.UpgradePlayer;

    public override bool ChangesPossessions => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log($"Player upgrade success for ID = '{_itemID}'");
        // Nothing below works without the item, so a missing one throws before any state has
        // changed.
        var item = RecordJson.Read<VorizaUserItem>(reply.Data["player"] ?? throw new InvalidDataException("The upgraded player is missing."));
        client.Inventory.Bind(item, _player.TeamID);
        // He is looked up again by his ID, as the team may have changed since the request was
        // made. If he is gone, only the inventory is updated.
        if (client.Team.GetPlayer(_player.TeamID) is { } player) Change(client, player, item.Item);
        // Nobody says which cards it has cost.
        client.NoteBooking(reply.Timestamp);
        client.RequestItems();
        ResponseData = item;
        client.InvokeEvent(this, new(MasterClient.ClientEventType.TeamReload, "upgrade"));
        Accept(client, reply);
    }

    /// <summary>
    /// Type and body are set apart from each other: if one isn't found, the player keeps his old
    /// one and the other still changes.
    /// </summary>
    private static void Change(MasterClient client, TeamPlayer player, VorizaItem upgraded)
    {
        if (client.ServerRules.GetPlayerType(upgraded.Meta("tag") ?? "") is { } type) player.Type = type;
        var body = client.CustomizationMgr.getResourceNode("player-bodies", upgraded.Meta("player-body") ?? "");
        if (body is not null) player.Customization?.getSlotData("player-body", "static")?.ChosenNode = body;
    }
}

/*
 * Reloads the user's items. EndDoubt comes first, whatever the answer holds. If NoteBalance turns
 * the reply's timestamp down, nothing is parsed and the items are asked for again; otherwise the
 * inventory is read and a running match gets the new sticker counts.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Possessions;

public sealed class GetAllMyItems(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "user/items";

    public override RequestTypes RequestType => RequestTypes.GetAllMyItems;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.EndDoubt(RequestType);
        if (!client.NoteBalance(reply.Timestamp))
        {
            client.RequestItems();
            return;
        }
        client.Inventory.ParseInventory(reply.Data);
        // A match counts its stickers itself, and may have missed that one was taken.
        client.CurrentMatchClient?.SetStickerCounts(client.Inventory.GetAvailableStickers());
    }
}

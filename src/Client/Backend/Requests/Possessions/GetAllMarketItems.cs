/*
 * Loads the catalogue into client.Store, which parses the whole reply itself. StoreLoaded is
 * raised only after that, so its listeners find the new items. BuyMarketItem asks for the
 * catalogue again after a failed purchase.
 */
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Loads the store's catalogue, with what it features and offers now.</summary>
public sealed class GetAllMarketItems(VorizaRequest.ResponseHandler? handler, object? fwData) : VorizaRequest(handler, fwData)
{
    public override string URL => "market/all-market-items";

    public override RequestTypes RequestType => RequestTypes.GetAllMarketItems;

    public override OverlapMode Overlapping => OverlapMode.Discard;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Store.ParseItems(reply.Data);
        client.InvokeEvent(this, new(MasterClient.ClientEventType.StoreLoaded));
    }
}

/*
 * Fetches the user's packs and refreshes the card slots, or asks again if NoteBalance turns the
 * reply's timestamp down. The caller is accepted in each case, even when a second request is still
 * to come.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

public sealed class GetCardPacksRequest(VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => "user/get-packs";

    public override RequestTypes RequestType => RequestTypes.GetCardPacks;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        client.Log("Started to check packs");
        client.EndDoubt(RequestType);
        // NoteBalance is reached only if the packs are there, so a reply without them isn't noted.
        if (reply.Data["packs"] is not { } packs) client.LogError($"Didn't get all user packs:\n{reply.RawText}");
        else if (client.NoteBalance(reply.Timestamp)) client.CardSlots.UpdatePacks(RecordJson.ReadList<CardPack>(packs));
        else client.RequestPacks();
        Accept(client, reply);
    }
}

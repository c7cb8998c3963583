/*
 * Starts the unlocking of a pack the user already has and updates its slot from the reply. Without
 * a pack in the reply an error is logged, and the request is still accepted.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

public sealed class StartCardPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData)
    : CardPackRequest(pack, handler, fwData)
{
    public override string URL => "user/start-pack-unlocking";

    public override RequestTypes RequestType => RequestTypes.StartCardPackUnlock;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        // This pack is the reply's JSON and hides the constructor's parameter.
        if (reply.Data["pack"] is { } pack) client.CardSlots.UpdatePack(RecordJson.Read<CardPack>(pack));
        else client.LogError($"Didn't start unlocking the pack:\n{reply.RawText}");
        Accept(client, reply);
    }
}

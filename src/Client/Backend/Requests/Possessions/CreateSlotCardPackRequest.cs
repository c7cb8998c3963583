/*
 * Asks the backend for a new pack with the given unlock time and adds it to the card slots. A
 * reply without a pack is logged as an error but still accepted, so acceptance alone doesn't prove
 * that there is one.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Asks for a pack in a slot, which a backend may refuse.</summary>
public sealed class CreateSlotCardPackRequest(int unlockTimeMin, VorizaRequest.ResponseHandler? handler, object? fwData) : AwaitedRequest(handler, fwData)
{
    public override string URL => $"user/generate-slot-pack?unlockTimeMin={unlockTimeMin}";

    public override HttpMethod Method => HttpMethod.POST;

    /// <summary>
    /// StartCardPackUnlocking has the same type, so code that goes by it can't tell the two apart.
    /// </summary>
    public override RequestTypes RequestType => RequestTypes.StartCardPackUnlock;

    public override bool IsOnce => true;

    protected override void HandleResponse(MasterClient client, ServerResponse reply)
    {
        if (reply.Data["pack"] is { } pack) client.CardSlots.AddPack(RecordJson.Read<CardPack>(pack));
        else client.LogError($"Didn't start unlocking the pack:\n{reply.RawText}");
        Accept(client, reply);
    }
}

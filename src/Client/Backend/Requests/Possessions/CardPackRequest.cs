/*
 * Base of the requests that act on one card pack: it sends the pack's ID and, on an error, logs
 * that ID and denies the caller. Subclasses supply the path and read the reply.
 */
using Zendria.Client.Backend.Http;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend.Requests.Possessions;

/// <summary>Something that is done to one pack.</summary>
public abstract class CardPackRequest : VorizaRequest
{
    protected CardPackRequest(CardPack pack, ResponseHandler? handler, object? fwData) : base(handler, fwData) =>
        RequestData = new() { ["packId"] = pack.Id, ["response"] = "true" };

    public override bool ChangesPossessions => true;

    protected override void HandleError(MasterClient client, ServerResponse reply)
    {
        client.LogError($"Complete JSON:\n{RequestData?["packId"]}");
        Deny(client, reply);
    }
}

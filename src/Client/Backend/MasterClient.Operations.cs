/*
 * Wraps each wish in a request object and passes it to Submit, without waiting for the reply. The
 * handler and fwData go along with the request, and methods that return nothing leave the caller
 * no id to match events with.
 */
using Zendria.Client.Backend.Requests.Leagues;
using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

// What screens ask of the backend. Each returns the id of its request, which the request's events carry.
public sealed partial class MasterClient
{
    public int GetAllMyItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new GetAllMyItems(handler, fwData));

    /// <summary>
    /// TakePossessions calls this when the wallet is no older than a reward, because it may be
    /// newer for another reason and still lack the money.
    /// </summary>
    public void RequestWalletReload() => Submit(new WalletReload());

    public void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new ScoreboardReload(handler, fwData));

    public int MarkTutorialComplete(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new TutorialComplete(handler, fwData));

    public void RequestItems() => GetAllMyItems();

    public int RequestPackClaim(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Submit(new ClaimCardPackRequest(pack, handler, fwData));

    public void RequestPackUnlocking(CardPack pack, VorizaRequest.ResponseHandler? handler, object? fwData) =>
        Submit(new StartCardPackUnlocking(pack, handler, fwData));
}

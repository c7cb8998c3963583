using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend;

// What screens ask of the backend about the user's money and items. Each returns the id of its request, which the request's events carry.
public sealed partial class MasterClient
{
    private bool _hasDoubts;

    public bool IsInventoryReady => Inventory.InventoryLoaded;

    public int GetAllMyItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new GetAllMyItems(handler, fwData));

    public void RequestItems() => GetAllMyItems();

    /// <summary>After a change that may have happened or not. Without a connection it is done again until it succeeds.</summary>
    internal void ReloadPossessions()
    {
        _hasDoubts = true;
        RequestWalletReload();
        RequestItems();
        RequestPacks();
        // It may have counted as a win.
        GetUserProfile(UserID, reply =>
        {
            _hasDoubts &= !reply.success;
            // Screens show his trophies anew when the table comes.
            if (reply.success) RequestScoreboardReload();
        });
    }

    public void RequestWalletReload() => Submit(new WalletReload());

    /// <summary>Ends with <see cref="ClientEventType.BuySuccess"/> or <see cref="ClientEventType.BuyFail"/>.</summary>
    public int BuyItem(IMarketItem item, bool isSpecialOffer, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new BuyMarketItem(item, isSpecialOffer, handler, fwData));

    public int MarkTutorialComplete(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new TutorialComplete(handler, fwData));

    public int RequestAdReward(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new ClaimAdReward(handler, fwData));
}

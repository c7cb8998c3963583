using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend;

// What screens ask of the backend about the user's money and items. Each returns the id of its request, which the request's events carry.
public sealed partial class MasterClient
{
    /// <summary>What has changed, or may have, and since when: it is asked for until an answer comes that knows of that.</summary>
    private readonly Dictionary<RequestTypes, long> _doubts = [];

    public bool IsInventoryReady => Inventory.InventoryLoaded;

    public int GetAllMyItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        Doubt(RequestTypes.GetAllMyItems);
        return Submit(new GetAllMyItems(handler, fwData));
    }

    public void RequestItems() => GetAllMyItems();

    public void RequestWalletReload()
    {
        Doubt(RequestTypes.WalletReload);
        Submit(new WalletReload());
    }

    /// <summary>After a change that may have happened or not.</summary>
    internal void ReloadPossessions()
    {
        RequestWalletReload();
        RequestItems();
        RequestPacks();
        ReloadProfile();
    }

    /// <summary>An answer has come. One to a question from before the doubt doesn't end it.</summary>
    internal void EndDoubt(RequestTypes type)
    {
        if (_doubts.TryGetValue(type, out var start) && Requests.GetSecondsSinceLast(type) <= CoreClock.Provider.GetElapsedTime(start).TotalSeconds)
            _doubts.Remove(type);
    }

    private void Doubt(RequestTypes type) => _doubts[type] = CoreClock.Provider.GetTimestamp();

    private void ClearDoubts()
    {
        if (IsOpen(RequestTypes.WalletReload)) RequestWalletReload();
        if (IsOpen(RequestTypes.GetAllMyItems)) RequestItems();
        if (IsOpen(RequestTypes.GetCardPacks)) RequestPacks();
        if (IsOpen(RequestTypes.GetUser)) ReloadProfile();

        bool IsOpen(RequestTypes type) => _doubts.ContainsKey(type) && MayTryAgain(type);
    }

    private void ReloadProfile()
    {
        Doubt(RequestTypes.GetUser);
        // It may have counted as a win.
        GetUserProfile(UserID, reply =>
        {
            if (!reply.success) return;
            EndDoubt(RequestTypes.GetUser);
            // Screens show his trophies anew when the table comes.
            RequestScoreboardReload();
        });
    }

    /// <summary>Ends with <see cref="ClientEventType.BuySuccess"/> or <see cref="ClientEventType.BuyFail"/>.</summary>
    public int BuyItem(IMarketItem item, bool isSpecialOffer, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Submit(new BuyMarketItem(item, isSpecialOffer, handler, fwData));

    public int MarkTutorialComplete(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new TutorialComplete(handler, fwData));

    public int RequestAdReward(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new ClaimAdReward(handler, fwData));
}

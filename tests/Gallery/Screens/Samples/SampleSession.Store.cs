using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Core.Records.Possessions;

namespace Zendria.Gallery.Screens.Samples;

// Sells for real: the answer comes as the event that the hub passes on.
public sealed partial class SampleSession
{
    private IMarketItem? _wanted;

    /// <summary>How often something was to be bought.</summary>
    public int Purchases { get; private set; }

    /// <summary>Whether purchases wait for <see cref="FinishPurchase"/>.</summary>
    public bool HoldsPurchases { get; set; }

    /// <summary>Whether the last one was made as a special offer.</summary>
    public bool BoughtAsOffer { get; private set; }

    /// <summary>The store's catalogue has come.</summary>
    public void FillStore()
    {
        Store.ParseItems(SampleStore.Reply(this));
        IsStoreReady = true;
    }

    public int BuyItem(IMarketItem item, bool isSpecialOffer, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        (_wanted, BoughtAsOffer) = (item, isSpecialOffer);
        Purchases++;
        if (!HoldsPurchases) FinishPurchase();
        return Purchases;
    }

    public void FinishPurchase(string refusal = "")
    {
        if (refusal.Length == 0 && _wanted is { } item)
        {
            Inventory.ProcessNewPurchase(item, [.. item.Items
                .Where(static part => part.Item.Meta("type") != "Money")
                .Select(static part => new VorizaUserItem { ItemId = part.Item.Id, Item = part.Item, Count = part.Count })]);
        }
        var type = refusal.Length == 0 ? MasterClient.ClientEventType.BuySuccess : MasterClient.ClientEventType.BuyFail;
        StaticData.EnqeueueMasterClientEvent(new(type, refusal, Purchases));
    }
}

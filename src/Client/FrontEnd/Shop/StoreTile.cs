/*
 * Gives the store's tiles two views of one entry, as an offer or as a single item, and opens its
 * page. Setting either property replaces MyItem with a new wrapper.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>What all tiles of the store share: the entry, and the way to its page.</summary>
public abstract class StoreTile : QovListItem<MarketItemWrapper>
{
    public IMarketItem? MarketItem { get => MyItem.MarketItem; set => MyItem = new(Need(value)); }

    /// <summary>None for a package.</summary>
    public VorizaItem? SingleItem
    {
        // An offer with no items or with several yields null; JustItem counts only where there is
        // no offer.
        get => MarketItem is { } offer ? offer.Items is [var only] ? only.Item : null : MyItem.JustItem;
        set => MyItem = new(new VorizaItemCount { Item = Need(value), Count = 1 });
    }

    protected override void pullData()
    {
        if (MarketItem is { Items.Count: 0, Id: var id }) EngineLog.Warning($"Item '{id}' has no items?");
    }

    private protected void OpenOffer(IMarketItem offer)
    {
        UserReports.Log(QAEv.StoreItemView, "store.item.id", offer.Id);
        StoreItemPanelController.Open(MyItem, SingleItem);
    }
}

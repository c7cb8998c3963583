using Zendria.Client.Metagame;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

// The price's colour: green for what can be bought now, red for what can't, grey for what is owned or not for sale.
public sealed partial class StoreItemController
{
    private static IUserSession Session => Need(IUserSession.Current);

    /// <summary>After a purchase, or when the balance has changed.</summary>
    public void RecheckPurchase()
    {
        var canBuy = ShowOwned();
        if (!marksOwned) View.ShowStatus(null);
        var tag = View.Price;
        tag.Ground.Object.SetActive(MarketItem is not null);
        if (MarketItem is not { } offer) return;
        var price = StorePrice.Of(offer);
        tag.Offer(price);
        if (!canBuy) tag.Ground.Color = PriceTag.Closed;
        if (!canBuy || price is null || offer.PurchaseTerms?.TrueForAll(static term => term.Valid) != false) return;
        tag.Ground.Color = PriceTag.TooDear;
        View.ShowStatus(IconSet.Lock);
    }

    /// <returns>Whether there is something left to buy.</returns>
    private bool ShowOwned()
    {
        if (SingleItem is { Countable: true } item && Session.Inventory.GetOwnedCount(item) > 0)
        {
            View.ShowStatus(IconSet.Plus);
            return true;
        }
        var isOwned = MarketItem is { } offer && Session.Inventory.IsAllOwned(offer) || SingleItem is { } single && Session.Inventory.GetOwnedCount(single) > 0;
        View.ShowStatus(isOwned ? IconSet.Check : null);
        return !isOwned;
    }
}

using Zendria.Client.Metagame;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

// The price's colour: green for what can be bought now, red for what can't, grey for what is owned or not for sale.
public sealed partial class StoreItemController
{
    private static readonly Color s_yes = new(0, 1, 0), s_no = new(1, 0, 0), s_never = new(0.5f, 0.5f, 0.5f);

    private static IUserSession Session => Need(IUserSession.Current);

    /// <summary>After a purchase, or when the balance has changed.</summary>
    public void RecheckPurchase()
    {
        var canBuy = ShowOwned();
        if (!marksOwned) View.ShowStatus(null);
        var tag = View.Price;
        tag.Ground.Object.SetActive(MarketItem is not null);
        tag.Shade?.Enabled = true;
        if (MarketItem is not { } offer) return;
        if (StorePrice.Of(offer) is not { } price)
        {
            tag.ShowUnknown();
            tag.Ground.Color = s_never;
            return;
        }
        tag.Show(price);
        tag.Ground.Color = !canBuy ? s_never : price.IsAffordable(Session.Wallet) ? s_yes : s_no;
        if (!canBuy || offer.PurchaseTerms?.TrueForAll(static term => term.Valid) != false) return;
        tag.Ground.Color = s_no;
        View.ShowStatus(IconSet.Lock);
    }

    private void PulsePrice()
    {
        if (View.Price.Ground.Color is var color && (color == s_no || color == s_never)) return;
        View.Price.Ground.Color = Util.powerColor(App.Clock.RealTime);
        View.Price.Shade?.Enabled = false;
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

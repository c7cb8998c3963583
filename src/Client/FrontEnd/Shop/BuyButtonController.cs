/*
 * Ties a button to one store item at a time. SetItem starts afresh: it shows the price, then
 * either the first refusal found or the offer. OnClick looks at the wallet once more, starts the
 * spinner and keeps the number from BuyItem, by which IsAnswer knows the answering event. Only
 * SetItem stops the spinner here, so after an answer an item has to be set again before the button
 * can buy once more.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Buys a store item, or says why it can't be bought.</summary>
public sealed class BuyButtonController : Component
{
    private static readonly Color s_refused = new(1, 0.5f, 0.5f), s_owned = new(0.5f, 1, 0.5f);

    private MarketItemWrapper? _myItemWrapper;
    private IMarketItem? _myMarketItem;
    private bool _canBuy;
    /// <summary>
    /// Comes from BuyItem; -1, which IsAnswer never matches, until the item shown is bought.
    /// </summary>
    private int _purchase = -1;

    private static IUserSession Session => Need(IUserSession.Current);

    private BuyButtonView View => field ??= new(Object, OnClick);

    /// <summary>A purchase is under way.</summary>
    public bool IsBuying => View.Spinner.IsSpinning;

    public void SetItem(MarketItemWrapper? entry)
    {
        _myItemWrapper = entry;
        SetItem(entry?.MarketItem);
    }

    public void SetItem(IMarketItem? item)
    {
        // Forgets the purchase of the item before, so that a late answer to it no longer matches.
        View.Spinner.StopSpinning();
        (_myMarketItem, _purchase) = (item, -1);
        Object.SetActive(item is not null);
        if (item is null) return;
        var price = StorePrice.Of(item);
        View.ShowPrice(price);
        View.Button.Interactable = _canBuy = true;
        if (FindRefusal(item, price) is { } refusal) Refuse(refusal);
        else ShowOffer(item);
    }

    /// <summary>After the store has told what it sells now.</summary>
    public void RecheckOffer()
    {
        // A purchase under way is left alone, and an earlier refusal keeps its reason.
        if (_canBuy && !IsBuying && _myMarketItem is { } item && !Session.Store.Sells(item)) Refuse(LocMan.Get("BUYBTN_OFFER_OVER"));
    }

    /// <summary>Whether an event answers the purchase that this button has made for what it shows.</summary>
    public bool IsAnswer(MasterClient.ClientEventArgs args) => _purchase >= 0 && args.requestID == _purchase;

    public void OnClick()
    {
        if (_myMarketItem is not { } item || View.Spinner.IsSpinning) return;
        // The wallet may have changed since SetItem, so the price is compared again before
        // anything is bought.
        var (soft, hard) = (VorizaMoneyValue.GetCoinCount(item.Price), VorizaMoneyValue.GetHardCount(item.Price));
        var wallet = Session.Wallet;
        if (!_canBuy) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("BUYBTN_CANT_BUY_ANOTHER"));
        else if (wallet.Soft < soft) UIManager.DialogMgr.ShowMessageBox(LocMan.Format("BUYBTN_NOT_ENOUGH_SOFT", soft, wallet.Soft));
        else if (wallet.Hard < hard) UIManager.DialogMgr.ShowMessageBox(LocMan.Format("BUYBTN_NOT_ENOUGH_HARD", hard, wallet.Hard));
        else
        {
            View.Spinner.StartSpinning();
            _purchase = Session.BuyItem(item, _myItemWrapper?.IsSpecialOffer == true);
        }
    }

    private void Refuse(string reason)
    {
        View.Button.Interactable = _canBuy = false;
        View.ShowTexts(LocMan.Get("BUYBTN_BUY_EXC"), reason, s_refused);
    }

    // Of several reasons the first one counts.
    private static string? FindRefusal(IMarketItem item, StorePrice? price)
    {
        // The pattern takes exactly one entry: a pack of several isn't stopped here by a full
        // team.
        if (item.Items is [{ Item.CategoryId: "player" }] && StoreUtils.IsSquadFull(Session.TeamManager.Team, Session.ServerRules)) return LocMan.Get("BUYBTN_TEAM_FULL");
        if (item.Items is [{ Item: { Countable: false } single }] && Session.Inventory.GetOwnedCount(single) is > 0 and var owned)
            return LocMan.Format("BUYBTN_ALREADY_OWNED", owned);
        if (price is not { } cost) return LocMan.Get("BUYBTN_CANT_BUY_NOW");
        if (Session.Inventory.IsAllOwned(item)) return LocMan.Get("BUYBTN_PACK_OWNED");
        if (Session.Wallet.Soft < cost.Soft) return LocMan.Get("BUYBTN_INSUFFICIENT_SOFT");
        if (Session.Wallet.Hard < cost.Hard) return LocMan.Get("BUYBTN_INSUFFICIENT_HARD");
        // No terms, or only valid ones, give null, which lets the offer be shown.
        return item.PurchaseTerms?.Find(static term => !term.Valid)?.TermError;
    }

    private void ShowOffer(IMarketItem item)
    {
        // A pack of several goes on as null and 1 and gets the plain text without a status. Five
        // of a countable thing with three owned give BUYBTN_BUY_N_MORE with 5 and a status with 3.
        // Money gets the plain text whatever its count.
        var (single, count) = item.Items is [var only] ? (only.Item, only.Count) : (null, 1);
        var isMoney = single.Meta("type") == "Money";
        var owned = single is { Countable: true } && !isMoney ? Session.Inventory.GetOwnedCount(single) : 0;
        var text = (isMoney, owned > 0, count > 1) switch
        {
            (false, true, true) => LocMan.Format("BUYBTN_BUY_N_MORE", count),
            (false, true, false) => LocMan.Get("BUYBTN_BUY_ANOTHER"),
            (false, false, true) => LocMan.Format("BUYBTN_BUY_COUNT", count),
            _ => LocMan.Get("BUYBTN_BUY_EXC"),
        };
        View.ShowTexts(text, owned > 0 ? LocMan.Format("BUYBTN_STATUS_OWN_QUANTITY", owned) : "", s_owned);
    }
}

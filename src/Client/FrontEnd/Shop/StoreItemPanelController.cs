/*
 * Runs the page for a single item. Open packs the offer and the item under two keys, and
 * PrepareToShow reads them back, gives the offer to the buy button and lets ShowDetails switch on
 * and fill the view for the item's kind. The offer is kept in a field because answers to a
 * purchase arrive later, through HandleMasterClientEvent. Purchases.Report deals with those and
 * tells whether the page should close.
 */
using Zendria.Client.Backend;
using Zendria.Client.Customization.Editing;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>One thing in detail, with the button that buys it.</summary>
public sealed class StoreItemPanelController : PushedPanel
{
    public const string KEY_WrappedItem = "wrapped";
    public const string KEY_Item = "item";

    private MarketItemWrapper? _myWrappedItem;

    public BuyButtonController buyButton => View.Buy;

    public CustItemDisplayPanel custDisplay => View.Part;

    public PlayerDetailsPanel playerDisplay => View.Player;

    public StickerDetailsPanel stickerDisplay => View.Sticker;

    public MoneyDetailsPanel moneyDisplay => View.Money;

    /// <summary>
    /// Built at first use, so the controls exist whichever member asks for them first.
    /// </summary>
    private StoreItemPageView View => field ??= new(Object);

    /// <summary>Shows an offer of a single thing.</summary>
    public static bool Open(IMarketItem offer) => Open(new MarketItemWrapper(offer), offer.Items[0].Item);

    /// <param name="wrapped">None for what isn't for sale.</param>
    /// <param name="item">What the page is about.</param>
    public static bool Open(MarketItemWrapper? wrapped, VorizaItem? item) =>
        UIManager.PushPanel("store-item", new Dictionary<string, object?> { [KEY_WrappedItem] = wrapped, [KEY_Item] = item });

    public override void Initialize(bool initial, bool cold) => playerDisplay.initMatrix(13);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // A missing key and a null value both end as null here, which means that nothing is for
        // sale.
        _myWrappedItem = data.GetValueOrDefault(KEY_WrappedItem) as MarketItemWrapper;
        var offer = _myWrappedItem?.MarketItem;
        // A wrapper that holds no offer counts as none, so the button gets null then too.
        buyButton.SetItem(offer is null ? null : _myWrappedItem);
        ShowDetails(data.GetValueOrDefault(KEY_Item) as VorizaItem, offer);
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (Purchases.Report(args, buyButton, _myWrappedItem)) HandleBack();
        return false;
    }

    protected override void InternalAwake() => View.Frame.Back.Clicked += OnBack;

    private void ShowDetails(VorizaItem? item, IMarketItem? offer)
    {
        var kind = item.Meta("type");
        // All four are set each time, so a page that showed another kind before doesn't keep its
        // old view. A kind that matches none leaves them all hidden.
        custDisplay.Object.SetActive(kind == "SwitchableCustomization");
        playerDisplay.Object.SetActive(kind == "PlayerType");
        stickerDisplay.Object.SetActive(kind == "Sticker");
        moneyDisplay.Object.SetActive(kind == "Money");
        switch (kind)
        {
            case "SwitchableCustomization":
                // The kind was read from the item's own data, so an item exists in any case that
                // matches, hence the "!" here and below.
                View.ShowPart(item!);
                break;
            case "PlayerType":
                playerDisplay.SetPlayerType(item!);
                break;
            case "Sticker":
                stickerDisplay.SetItem(item);
                break;
            case "Money":
                // Without an offer the price passed on is null, and without a wrapper or its count
                // the amount is 0.
                var (soft, hard) = (VorizaMoneyValue.GetCoinCount(offer?.Price), VorizaMoneyValue.GetHardCount(offer?.Price));
                moneyDisplay.SetItem(item, _myWrappedItem?.ItemCount?.Count ?? 0, (int)soft, (int)hard);
                break;
        }
    }
}

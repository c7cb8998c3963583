/*
 * Shows one package offer: its title, a fitting room with its items, a tile for each and the
 * button that buys them all. PrepareToShow needs the wrapped offer under KEY_Package and fills the
 * view. Once the list raises itemsCreated, OnItemsCreated keeps the tiles, so that a successful
 * purchase can have them recheck.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Several things that are sold together, with the button that buys them all.</summary>
public sealed class StorePackageController : PushedPanel
{
    public const string KEY_Package = "package";

    private MarketItemWrapper? _packageItem;

    public BuyButtonController buyButton => View.Buy;

    /// <summary>The tiles of what is inside.</summary>
    public IReadOnlyList<StoreItemController> listItems { get; private set; } = [];

    private StorePackageView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        _packageItem = (MarketItemWrapper)Need(data[KEY_Package]);
        var package = Need(_packageItem.MarketItem);
        // Without a title, or with an empty one, the general STORE_PACKAGE text stands in.
        View.Frame.Title.Text = (package.Title is { Length: > 0 } title ? LocMan.Translate(title) : LocMan.Get("STORE_PACKAGE")).ToUpperInvariant();
        buyButton.SetItem(_packageItem);
        View.Fitting.Show(package.Items.Select(static part => part.Item));
        View.List.Set(StorePanel.WrapItems(package.Items));
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type == MasterClient.ClientEventType.BuySuccess)
        {
            // Runs after a purchase of anything, not just of this package.
            foreach (var tile in listItems) tile.RecheckPurchase();
        }
        if (Purchases.Report(args, buyButton, _packageItem)) HandleBack();
        return false;
    }

    public void OnClose() => HandleBack();

    public void OnItemsCreated()
    {
        listItems = [.. View.List.ItemControllers.Cast<StoreItemController>()];
        // The columns can only be set once the tiles exist.
        View.CenterLast();
        View.List.myScroller!.VerticalPosition = 1;
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnClose;
        View.List.itemsCreated += OnItemsCreated;
    }
}

/*
 * Shows a list of offers under a given title. Open wraps the offers, and PrepareToShow hands them
 * to the list, which raises itemsCreated when its tiles are there. OnItemsCreated then gathers the
 * tiles and restores the scroll position. After a purchase, HandleMasterClientEvent goes through
 * the gathered tiles.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Everything that the store has of one kind, or whatever list it is given.</summary>
public sealed class StoreListPanelController : PushedPanel
{
    public const string KEY_Title = "title";
    public const string KEY_Items = "items";

    private IReadOnlyList<MarketItemWrapper>? _displayedItems;
    private float _place = 1;

    /// <summary>The tiles that are shown.</summary>
    public IReadOnlyList<StoreItemController> listItems { get; private set; } = [];

    private StoreListView View => field ??= new(Object);

    public static bool Open(string title, IEnumerable<IMarketItem> offers) => UIManager.PushPanel("store-list", new Dictionary<string, object?>
    {
        [KEY_Title] = title, [KEY_Items] = StorePanel.WrapItems(offers),
    });

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Both entries are required. The lists are compared by reference below, so the same offers
        // wrapped anew start at 1 again.
        var items = (IReadOnlyList<MarketItemWrapper>)Need(data[KEY_Items]);
        // Back from one of the items, the list is where it was left.
        _place = items == _displayedItems ? View.List.myScroller!.VerticalPosition : 1;
        _displayedItems = items;
        View.Frame.Title.Text = (string)Need(data[KEY_Title]);
        // Comes after _place is set, since OnItemsCreated reads it once the tiles exist.
        View.List.Set(items);
        View.Empty.Enabled = items.Count == 0;
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.BuySuccess) return false;
        // One purchase can change what the user owns and what he can still afford, so each tile is
        // checked, not just the one bought.
        foreach (var tile in listItems) tile.RecheckPurchase();
        return false;
    }

    public void OnClose() => HandleBack();

    public void OnItemsCreated()
    {
        listItems = [.. View.List.ItemControllers.Cast<StoreItemController>()];
        View.List.myScroller!.VerticalPosition = _place;
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnClose;
        View.List.itemsCreated += OnItemsCreated;
    }
}

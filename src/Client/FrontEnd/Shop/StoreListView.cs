/*
 * Lays out the store's list page: the frame with the purse, the scrolling tiles and a label for an
 * empty list. AddTiles is static and takes the height, so that other pages can show the same
 * tiles, with or without room for a price.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Tiles side by side, and the purse in the heading.</summary>
internal sealed class StoreListView
{
    private const float Bar = 18, WideScale = 1.3f;

    public readonly ScreenFrame Frame;
    public readonly MarketItemList List;
    public readonly Label Empty;

    public StoreListView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("").Widen();
        List = AddTiles(Frame.Body, StoreItemView.Height);
        (List.fitsColumns, List.paddingRight) = (true, Bar);
        screen.WhenTurned(isWide => List.scale = isWide ? WideScale : 1);
        // Lies in the same body as the list. StoreListPanelController enables it only when there
        // are no items.
        Empty = Frame.Body.AddLabel("Empty", LocMan.Get("STORE_EMPTY"), Theme.Texts.Heading).Row(300, 120, 40, 40);
    }

    /// <summary>A list of tiles that fills its place.</summary>
    public static MarketItemList AddTiles(SceneObject body, float height) => body.AddList<MarketItemList, MarketItemWrapper>("Items", list =>
    {
        // StoreListPanelController casts each tile to StoreItemController, so a template of
        // another type would fail there.
        list.listItemTemplate = StoreItemController.Template;
        list.vSpacing = 16;
        (list.itemSize, list.trackVisiblity, list.neverDestroy) = (new Vector2(StoreItemView.Width, height), true, true);
        (list.paddingTop, list.paddingBottom) = (14, 24);
    });
}

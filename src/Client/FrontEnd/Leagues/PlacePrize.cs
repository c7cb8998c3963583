/*
 * Shows what one place wins: a cup with its number, the coins, and a strip of items. The
 * constructor builds the card and arranges it for an upright or a wide window whenever that turns.
 * Show fills in the coins and the items. Both ways end in FitItems, since the strip's width limit
 * depends on the number of items as well as on the window's shape.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>The cup and the coins for a place, and beside them the things that come with it; in a wide window below them.</summary>
internal sealed class PlacePrize
{
    public const float Height = 300, WideHeight = 820;

    private const float CupWidth = 330, WideCupScale = 1.6f, WideItemScale = 1.33f, ItemGap = 12, Margin = 12;

    private readonly Label _coins;
    private readonly MarketItemList _items;

    public PlacePrize(SceneObject rows, Icon cup, string place)
    {
        var card = rows.AddPanel(cup.Name, Theme.Panels.Card).Object;
        var win = card.AddGroup("Win");
        // The number is a child of the cup, so it moves with it.
        win.AddIcon(cup).At(Anchor.Top, 0, -22, 160, 160).Object
            .AddLabel("Place", place, Theme.Texts.Title with { Size = 58, LowerColor = null }).Fill(0, 58, 0, 22);
        win.AddIcon(IconSet.Coin).At(Anchor.BottomLeft, 92, 34, 62, 62);
        _coins = win.AddLabel("Coins", "", Theme.Texts.CardNumber with { Size = 42, Smallest = 20, MostLines = 1 }, TextAlign.Left).At(Anchor.BottomLeft, 162, 34, CupWidth - 162, 62);
        _items = card.AddStrip<MarketItemList, MarketItemWrapper>("Items", static list =>
        {
            (list.listItemTemplate, list.itemSize, list.hSpacing) = (StoreItemController.Template, new Vector2(StoreItemView.Width, StoreItemView.BareHeight), ItemGap);
            (list.paddingLeft, list.paddingRight, list.neverDestroy) = (Margin, Margin, true);
        });
        card.WhenTurned(isWide =>
        {
            card.Tall(isWide ? WideHeight : Height);
            // Wide, the group is drawn at 330 * 1.6 = 528 by 480; the coins and the number grow
            // with it.
            win.At(isWide ? Anchor.Top : Anchor.TopLeft, 0, 0, CupWidth, Height).Rect.LocalScale = new Vector3(isWide ? WideCupScale : 1);
            _items.scale = isWide ? WideItemScale : 1;
            // Leaves a strip just one enlarged tile high, 30 above the lower edge.
            if (isWide) _items.Fill(0, 30, 0, WideHeight - 30 - StoreItemView.BareHeight * WideItemScale);
            else _items.Fill(CupWidth - 4, 26, Margin, 16);
            FitItems();
        });
    }

    public void Show(string coins, List<MarketItemWrapper> items)
    {
        _coins.Text = coins;
        _items.Set(items);
        // Comes after Set, because it reads the new count.
        FitItems();
    }

    // Below the cup they stand in the middle, too.
    private void FitItems() => _items.Object.Rect.MostWidth = _items.App.Graphics.IsWide
        ? 2 * Margin + (_items.Count * (StoreItemView.Width + ItemGap) - ItemGap) * WideItemScale
        : float.PositiveInfinity;
}

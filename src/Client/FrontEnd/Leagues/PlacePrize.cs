using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>The cup and the coins for a place, and beside them the things that come with it.</summary>
internal sealed class PlacePrize
{
    public const float Height = 300;

    private const float CupWidth = 330;

    private readonly Label _coins;
    private readonly MarketItemList _items;

    public PlacePrize(SceneObject rows, Icon cup, string place)
    {
        var card = rows.AddPanel(cup.Name, Theme.Panels.Card).Tall(Height).Object;
        card.AddIcon(cup).At(Anchor.TopLeft, (CupWidth - 160) / 2, -22, 160, 160).Object
            .AddLabel("Place", place, Theme.Texts.Title with { Size = 58, LowerColor = null }).Fill(0, 58, 0, 22);
        card.AddIcon(IconSet.Coin).At(Anchor.BottomLeft, 92, 34, 62, 62);
        _coins = card.AddLabel("Coins", "", Theme.Texts.CardNumber with { Size = 42, Smallest = 20, MostLines = 1 }, TextAlign.Left).At(Anchor.BottomLeft, 162, 34, CupWidth - 162, 62);
        _items = card.AddStrip<MarketItemList, MarketItemWrapper>("Items", static list =>
        {
            (list.listItemTemplate, list.itemSize, list.hSpacing) = (StoreItemController.Template, new Vector2(StoreItemView.Width, StoreItemView.BareHeight), 12);
            (list.paddingLeft, list.paddingRight, list.neverDestroy) = (8, 12, true);
        }).Fill(CupWidth, 26, 12, 16);
    }

    public void Show(string coins, List<MarketItemWrapper> items)
    {
        _coins.Text = coins;
        _items.Set(items);
    }
}

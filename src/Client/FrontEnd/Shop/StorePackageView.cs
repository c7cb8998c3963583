/*
 * Builds the package screen and lays it out again whenever it turns. A wide screen shows the
 * fitting room's card and three columns of tiles; otherwise the card is hidden and two columns
 * stand at a larger scale. The owner calls CenterLast once the tiles exist.
 */
using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StorePackageView
{
    private const float Gap = 12;

    public readonly ScreenFrame Frame;
    public readonly FittingRoom Fitting;
    public readonly MarketItemList List;
    public readonly BuyButtonController Buy;

    public StorePackageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("");
        var goods = Frame.AddGoods();
        var card = goods.AddGroup("Worn");
        Fitting = new FittingRoom(new Showcase(card, BeamGround.Sky).Ground.Object);
        List = StoreListView.AddTiles(goods, StoreItemView.BareHeight);
        List.hSpacing = Gap;
        Buy = goods.AddBuyButton();
        screen.WhenTurned(isWide =>
        {
            card.SetActive(isWide);
            (List.columns, List.scale) = isWide ? (3, 0.955f) : (2, 1.5f);
            if (isWide) List.Row(118, 300, Showcase.WideSide + 22);
            else List.Row(0, PlayerDetailsView.Height);
            List.Object.Rect.MostWidth = isWide ? float.PositiveInfinity : List.columns * Step - Gap * List.scale;
            CenterLast();
        });
    }

    private float Step => (StoreItemView.Width + Gap) * List.scale;

    /// <summary>Whoever is alone in the last row stands in the middle.</summary>
    public void CenterLast()
    {
        foreach (var (i, tile) in List.ItemControllers.Index())
        {
            // With 3 columns and 7 tiles, tile 6 is alone in its row and gets column (3 - 1) / 2 =
            // 1; of 8 tiles, tiles 6 and 7 keep columns 0 and 1.
            var column = i % List.columns == 0 && i == List.Count - 1 ? (List.columns - 1) / 2f : i % List.columns;
            tile.Object.Rect.AnchoredPosition = tile.Object.Rect.AnchoredPosition with { X = column * Step };
        }
    }
}

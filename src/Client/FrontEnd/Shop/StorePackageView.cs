using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StorePackageView
{
    private const float Gap = 12;

    public readonly ScreenFrame Frame;
    public readonly MarketItemList List;
    public readonly BuyButtonController Buy;

    public StorePackageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("").Widen();
        List = StoreListView.AddTiles(Frame.Body, StoreItemView.BareHeight);
        List.hSpacing = Gap;
        Buy = Frame.AddBuyButton();
        screen.WhenTurned(isWide =>
        {
            (List.columns, List.scale) = isWide ? (3, 2.4f) : (2, 1.5f);
            List.Row(isWide ? 130 : 0, isWide ? StoreFraming.WideRoom - 130 : PlayerDetailsView.Height);
            List.Object.Rect.MostWidth = List.columns * Step - Gap * List.scale;
            CenterLast();
        });
    }

    private float Step => (StoreItemView.Width + Gap) * List.scale;

    /// <summary>Whoever is alone in the last row stands in the middle.</summary>
    public void CenterLast()
    {
        foreach (var (i, tile) in List.ItemControllers.Index())
        {
            var column = i % List.columns == 0 && i == List.Count - 1 ? (List.columns - 1) / 2f : i % List.columns;
            tile.Object.Rect.AnchoredPosition = tile.Object.Rect.AnchoredPosition with { X = column * Step };
        }
    }
}

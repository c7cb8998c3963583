using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StorePackageView
{
    private const int Columns = 2;
    private const float Scale = 1.5f, Gap = 12, Step = (StoreItemView.Width + Gap) * Scale;

    public readonly ScreenFrame Frame;
    public readonly MarketItemList List;
    public readonly BuyButtonController Buy;

    public StorePackageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("");
        List = StoreListView.AddTiles(Frame.Body, StoreItemView.BareHeight).Row(0, PlayerDetailsView.Height);
        (List.columns, List.scale, List.hSpacing, List.Object.Rect.MostWidth) = (Columns, Scale, Gap, Columns * Step - Gap * Scale);
        Buy = Frame.Body.AddGroup("Buy").AddComponent<BuyButtonController>().Row(PlayerDetailsView.Height + 36, BuyButtonView.Height);
    }

    /// <summary>Whoever is alone in the last row stands in the middle.</summary>
    public void CenterLast()
    {
        foreach (var (i, tile) in List.ItemControllers.Index())
        {
            var column = i % Columns == 0 && i == List.Count - 1 ? (Columns - 1) / 2f : i % Columns;
            tile.Object.Rect.AnchoredPosition = tile.Object.Rect.AnchoredPosition with { X = column * Step };
        }
    }
}

using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StorePackageView
{
    public readonly ScreenFrame Frame;
    public readonly MarketItemList List;
    public readonly BuyButtonController Buy;

    public StorePackageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("");
        List = StoreListView.AddTiles(Frame.Body, 2, StoreItemView.BareHeight).Row(0, PlayerDetailsView.Height);
        List.scale = 1.5f;
        Buy = Frame.Body.AddGroup("Buy").AddComponent<BuyButtonController>().Row(PlayerDetailsView.Height + 36, BuyButtonView.Height);
    }
}

using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StoreItemPageView
{
    public readonly ScreenFrame Frame;
    public readonly CustItemDisplayPanel Part;
    public readonly PlayerDetailsPanel Player;
    public readonly StickerDetailsPanel Sticker;
    public readonly MoneyDetailsPanel Money;
    public readonly BuyButtonController Buy;

    public StoreItemPageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("").Widen();
        var goods = Frame.Body.AddGroup("Goods").Row(0, StoreFraming.WideRoom);
        Part = AddPart(Showcase.AddPlace(goods, "Part"));
        Player = goods.AddGroup("Player").GrowInWideWindow(PlayerDetailsView.LyingSize.X, PlayerDetailsView.LyingSize.Y).AddComponent<PlayerDetailsPanel>();
        Player.LieInWideWindow();
        Sticker = StickerDetailsPanel.AddTo(Showcase.AddPlace(goods, "Sticker"));
        Money = MoneyDetailsPanel.AddTo(Showcase.AddPlace(goods, "Money"));
        foreach (var view in new Component[] { Part, Player, Sticker, Money }) view.Object.SetActive(false);
        Buy = Frame.AddBuyButton();
    }

    /// <summary>In the colours that the team wears.</summary>
    public void ShowPart(VorizaItem item)
    {
        var (first, second) = ItemPictures.ColorsOf(item.Meta("switchableType") ?? "");
        Part.defaultPreviewMaterial = PreviewMaterials.Remapped.In(first, second);
        Part.polyRemappedMaterial = PreviewMaterials.PolyRemapped.In(first, second);
        Part.SetItem(item);
    }

    private static CustItemDisplayPanel AddPart(SceneObject root) => root.AddComponent<CustItemDisplayPanel>(panel =>
    {
        var showcase = new Showcase(root, BeamGround.Sky);
        (panel.itemName, panel.itemType, panel.itemDescription) = (showcase.Name, showcase.Kind, showcase.Description);
        panel.mainImage = showcase.Ground.Object.AddImage("Picture", null).Centered(Anchor.Center, 0, 0, Showcase.PictureSize, Showcase.PictureSize);
    });
}

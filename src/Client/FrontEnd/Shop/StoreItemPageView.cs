/*
 * Builds the page for a single store item, with one details view for each of four kinds in the
 * same group and the buy button below or beside them. The constructor leaves all four views
 * switched off, so whoever owns the page has to switch on the one that fits. ShowPart fills the
 * view for customizations and also dresses the figure in the fitting room that AddPart places on
 * the same card.
 */
using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

internal sealed class StoreItemPageView
{
    // Beside whoever wears it.
    private const float SmallPicture = 150;

    public readonly ScreenFrame Frame;
    public readonly CustItemDisplayPanel Part;
    public readonly PlayerDetailsPanel Player;
    public readonly StickerDetailsPanel Sticker;
    public readonly MoneyDetailsPanel Money;
    public readonly BuyButtonController Buy;

    /// <summary>
    /// Set inside the callback of AddPart, not directly in the constructor, so it can't be readonly
    /// and is declared nullable.
    /// </summary>
    private FittingRoom? _fitting;

    public StoreItemPageView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame("");
        var goods = Frame.AddGoods();
        Part = AddPart(goods.AddGroup("Part"));
        Player = goods.AddGroup("Player").AddComponent<PlayerDetailsPanel>();
        Player.LieInWideWindow();
        Sticker = StickerDetailsPanel.AddTo(goods.AddGroup("Sticker"));
        Money = MoneyDetailsPanel.AddTo(goods.AddGroup("Money"));
        foreach (var view in new Component[] { Part, Player, Sticker, Money }) view.Object.SetActive(false);
        Buy = goods.AddBuyButton();
    }

    /// <summary>In the colours that the team wears.</summary>
    public void ShowPart(VorizaItem item)
    {
        // Both materials take the same pair of colours, found by the item's switchableType, and
        // are in place before SetItem shows the item.
        var (first, second) = ItemPictures.ColorsOf(item.Meta("switchableType") ?? "");
        Part.defaultPreviewMaterial = PreviewMaterials.Remapped.In(first, second);
        Part.polyRemappedMaterial = PreviewMaterials.PolyRemapped.In(first, second);
        Part.SetItem(item);
        _fitting?.Show(item);
    }

    private CustItemDisplayPanel AddPart(SceneObject root) => root.AddComponent<CustItemDisplayPanel>(panel =>
    {
        var showcase = new Showcase(root, BeamGround.Sky);
        (panel.itemName, panel.itemType, panel.itemDescription) = (showcase.Name, showcase.Kind, showcase.Description);
        var worn = showcase.Ground.Object.AddGroup("Worn");
        _fitting = new FittingRoom(worn);
        panel.mainImage = showcase.Ground.Object.AddImage("Picture", null);
        root.WhenTurned(isWide =>
        {
            // A wide window shows the item worn, with its picture at 150 in the corner. A tall one
            // hides the figure and gives the picture the full 440.
            worn.SetActive(isWide);
            if (isWide) panel.mainImage.At(Anchor.BottomRight, -16, 16, SmallPicture, SmallPicture);
            else panel.mainImage.Centered(Anchor.Center, 0, 0, Showcase.PictureSize, Showcase.PictureSize);
        });
    });
}

/*
 * Fills a tile from its ResourceNode and decides what a click on it does. pullData sets name and
 * picture, then RecheckAvailability asks the inventory and keeps the answer in _myItem and locked.
 * OnClick goes by that kept answer and doesn't ask again, so RecheckAvailability has to run after
 * the inventory changes. An owned item goes to the parent controller as a choice, a missing one
 * leads to the store.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Customization.Editing;

/// <summary>One thing that can be put into a slot, or bought for it.</summary>
public sealed class CustItemController : QovListItem<ResourceNode>
{
    // What could be owned shows its colours, only paler.
    private static readonly Color s_missing = Color.White.WithAlpha(0.5f);

    private VorizaUserItem? _myItem;

    public Image myIcon { get => Need(field); set; }

    public Label myText { get => Need(field); set; }

    /// <summary>Shown on what is chosen.</summary>
    public Graphic selectorImage { get => Need(field); set; }

    /// <summary>Shown on what isn't owned.</summary>
    public SceneObject lockImage { get => Need(field); set; }

    public SceneObject? newBadge { get; set; }

    public NuCustomizationController? parentController { get; set; }

    public Material defaultPreviewMaterial { get; set; } = PreviewMaterials.Remapped;

    public Material polyRemappedMaterial { get; set; } = PreviewMaterials.PolyRemapped;

    public bool locked { get; private set; }

    public bool selected
    {
        get => selectorImage.Enabled;
        set
        {
            // The graphic's Enabled is the only record of the choice. Setting the same value again
            // ends here, without a log line.
            if (selectorImage.Enabled == value) return;
            EngineLog.Info("UPDATING SELECTED!");
            selectorImage.Enabled = value;
        }
    }

    protected override void pullData()
    {
        myText.Text = LocMan.Translate(MyItem.Name);
        Util.SetCustomizationPreview(
            MyItem.SwitchableType, MyItem.Tag, false, myIcon, defaultPreviewMaterial, polyRemappedMaterial, IconSet.Info.Sprite);
        RecheckAvailability();
    }

    public void RecheckAvailability()
    {
        var inventory = IUserSession.Current?.Inventory;
        // Without a session this is null as well, and the item counts as locked.
        _myItem = inventory?.IsCustomizationAvailable(MyItem.SwitchableType, MyItem.Tag);
        locked = _myItem is null;
        myIcon.Color = locked ? s_missing : Color.White;
        lockImage.SetActive(locked);
        // The inventory can't be null here: an owned item could only come from it.
        newBadge?.SetActive(_myItem is { } owned && inventory!.IsItemNew(owned));
    }

    public void OnClick()
    {
        if (locked)
        {
            // The parent hears of the shop only if a store panel did open.
            if (OpenStore()) parentController?.OnCustItemShop(MyItem);
            return;
        }
        // The badge is hidden by hand below, since clearing the flag in the inventory doesn't run
        // RecheckAvailability here.
        if (_myItem is { } owned) IUserSession.Current?.Inventory.ClearNewFlag(owned);
        newBadge?.SetActive(false);
        parentController?.OnCustItemClick(MyItem);
    }

    /// <summary>Shows the item in the store, or what else there is of its kind.</summary>
    private bool OpenStore()
    {
        if (IUserSession.Current?.Store is not { } store) return false;
        if (store.FindCustomizationItem(MyItem.SwitchableType, MyItem.Tag) is { } offer) return StoreItemPanelController.Open(offer);
        // Without an offer for this very item, the store lists those of the same switchable type;
        // if there are none either, nothing opens and the click has no effect.
        var others = StoreUtils.FilterByCategory(store.MarketItems, MyItem.SwitchableType);
        return others.Count > 0 && StoreListPanelController.Open(LocMan.Get("STORE_BUY_UCASE"), others);
    }
}

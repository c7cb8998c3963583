/*
 * Fills a store tile and answers a press on it. pullData writes the name, the picture and the
 * count from MarketItem and SingleItem, then lets RecheckPurchase set the price and the status
 * mark. ShowPicture leaves a new picture switched off, and OnFrame switches it on when the tile's
 * turn comes, which all tiles settle through one static frame number. OnFrame also pulses the
 * price of a special offer. OnClick opens the page of the item, the offer or the package.
 */
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A tile of the store's lists: a store item with its price, or just an item.</summary>
public sealed partial class StoreItemController : StoreTile
{
    private static readonly Color s_gold = Color.Hex(0xFFDC00), s_lime = Color.Hex(0xB2FF00);

    public static Template Template { get; } = new("Store item", static tile => tile.AddComponent<StoreItemController>());

    // Pictures are read and painted when they are first seen. One at a time keeps a long list running smoothly.
    private const int FramesForPicture = 2;

    /// <summary>
    /// The frame in which a tile last switched its picture on. After frame 100, no other tile may
    /// do so before frame 102.
    /// </summary>
    private static int s_lastPicture;

    /// <summary>
    /// What ShowPicture showed last, so that filling the tile again with the same item doesn't hide
    /// its picture.
    /// </summary>
    private VorizaItem? _pictured;

    /// <summary>Cards of players and money instead of heads and coins.</summary>
    public bool useLargeStickers { get; set; } = true;

    /// <summary>Whether a mark tells what the user has already.</summary>
    public bool marksOwned { get; set; } = true;

    public bool IsSpecialOffer => MyItem.IsSpecialOffer;

    private StoreItemView View => field ??= new(Object, OnClick);

    /// <summary>Lets the tile fall into its place.</summary>
    public void Drop() => (Object.GetComponent<Dropper>() ?? Object.AddComponent<Dropper>(static dropper => dropper.initialOffset = 80)).Drop();

    public void OnClick()
    {
        if (MarketItem is not { } offer)
        {
            // An item without an offer still gets its page, with nothing to buy. Money without an
            // offer has none.
            if (SingleItem.Meta("type") != "Money") StoreItemPanelController.Open(null, SingleItem);
        }
        else if (SingleItem is not null)
        {
            OpenOffer(offer);
        }
        else
        {
            // An offer without a single item is shown as a package.
            UIManager.PushPanel("store-package", new Dictionary<string, object?> { [StorePackageController.KEY_Package] = MyItem });
            UserReports.Log(QAEv.StorePackageView, "store.package.id", offer.Id);
        }
    }

    protected override void pullData()
    {
        base.pullData();
        View.Name.Text = LocMan.Translate(MarketItem?.Title ?? SingleItem?.Name);
        View.Offer.SetActive(IsSpecialOffer);
        ShowPicture(SingleItem);
        // An offer with exactly one entry gives its own count, otherwise the tile's count is used,
        // and 1 if there is neither.
        ShowCount(SingleItem, (MarketItem is { Items: [var only] } ? only : MyItem.ItemCount)?.Count ?? 1);
        RecheckPurchase();
    }

    protected override void OnFrame()
    {
        if (IsSpecialOffer) PulsePrice();
        var frame = App.Clock.FrameCount;
        if (View.Main.Enabled || Math.Abs(frame - s_lastPicture) < FramesForPicture) return;
        (View.Main.Enabled, s_lastPicture) = (true, frame);
    }

    private void ShowPicture(VorizaItem? item)
    {
        var isCard = false;
        View.Main.ClearPortrait();
        if (item is null) (View.Main.Material, View.Main.Sprite) = (null, IconSet.KitBox.Sprite);
        else isCard = View.Main.ShowItem(item, useLargeStickers);
        if (item != _pictured) View.Main.Enabled = false;
        _pictured = item;
        // Cards fill their place, and so does everything when large stickers are off. Other
        // pictures, the box of a package among them, shrink to 0.7.
        View.Main.Object.Rect.LocalScale = new Vector3(isCard || !useLargeStickers ? 1 : 0.7f);

        // Stays null for items of other kinds and while there are no default rules. The ground,
        // the type sign and the power-up mark below all depend on it.
        var type = item?.Meta("type") is "PlayerType" or "Card" ? GameRules.DefaultRules?.GetPlayerType(item.Meta("tag") ?? "") : null;
        // The order matters: a special offer or a package is gold even if a player type was found.
        View.Ground.Texture = (IsSpecialOffer || item is null ? BeamGround.Gold
            : type is not null ? BeamGround.Behind(type) : item.Meta("type") == "Sticker" ? BeamGround.Grape : BeamGround.Sky).Small;
        View.TypeBack.Object.SetActive(type is not null);
        // The small mark is left out when the main picture is that same power-up icon already.
        View.Powerup.SetActive(type is { Powerup.IsPowerup: true } && View.Main.Sprite != PowerupIcons.Get(type.Powerup));
        if (type is null) return;
        (View.TypeName.Text, View.TypeBack.Color) = (LocMan.Get("PLAYER_SYM_" + type.SymbolicName), PlayerTypeColors.OfSymbol(type.SymbolicName));
        if (type.Powerup.IsPowerup) View.PowerupIcon.Sprite = PowerupIcons.Get(type.Powerup);
    }

    private void ShowCount(VorizaItem? item, int count)
    {
        // Money shows its amount even if that is 1, while other items show a count only from 2 on,
        // as in "x2".
        var isMoney = item?.Meta("type") == "Money";
        // Of money, the price says how much of it there is.
        if (isMoney && MarketItem is { } offer && StorePrice.Of(offer) is { Received: > 0 and var received }) count = received;
        View.Count.Enabled = isMoney || count > 1;
        (View.Count.Text, View.Count.Color) = isMoney ? ($"{count:#,##0}", s_gold) : ($"x{count}", s_lime);
    }
}

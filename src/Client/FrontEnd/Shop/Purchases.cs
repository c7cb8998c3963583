using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Tells the user what came of a purchase.</summary>
internal static class Purchases
{
    private const int Paper = 80;

    /// <returns>Whether the page's own item was bought, which closes the page, unless the user is on his way back already.</returns>
    public static bool Report(MasterClient.ClientEventArgs args, BuyButtonController button, MarketItemWrapper? shown)
    {
        // A purchase that failed asks for it: the offer may be over.
        if (args.type == MasterClient.ClientEventType.StoreLoaded) button.RecheckOffer();
        if (args.type is not (MasterClient.ClientEventType.BuySuccess or MasterClient.ClientEventType.BuyFail)) return false;
        var isOwn = button.IsAnswer(args);
        var isBought = args.type == MasterClient.ClientEventType.BuySuccess;
        if (isBought) Celebrate(isOwn ? shown?.MarketItem : null);
        else UIManager.DialogMgr.ShowMessageBox(ErrorText.Explain(LocMan.Get("STORE_PURCHASE_FAILED"), args.message), LocMan.Get("DLG_OK"));
        // Another item's answer leaves the button busy with its own.
        if (isOwn || !button.IsBuying) button.SetItem(shown);
        return isOwn && isBought && !UIManager.IsTransitioningPanels;
    }

    private static void Celebrate(IMarketItem? bought)
    {
        UIManager.GUIAudio?.PlayOnce(DataWrangler.GetSound("Sounds/purchase"));
        UIManager.DialogMgr.ShowPrizeBox(LocMan.Get("STORE_PURCHASE_SUCCESSFUL"), LocMan.Get("STORE_AWESOME"), emblem =>
        {
            if (bought is not { Items: [{ Item: var item }] }) emblem.Sprite = IconSet.Gift.Sprite;
            else if (item.Meta("type") == "PlayerType") ShowNewcomer(emblem.Object);
            else if (item.Meta("type") == "Money") emblem.Sprite = MoneyPictures.Find(item);
            else emblem.ShowItem(item, useCards: true);
        });
        if (UIManager.instance?.Object.GetComponentInParent<Canvas>()?.Object is not { } canvas) return;
        Fire(canvas, -1, 62);
        Fire(canvas, 1, 118);
    }

    // Himself, in his new shirt.
    private static void ShowNewcomer(SceneObject emblem)
    {
        if (IUserSession.Current?.TeamManager.Team.Players is [.., var player])
            PortraitGround.Add(emblem).Object.AddImage("Newcomer", null).ShowHead(player);
    }

    // The page closes meanwhile, so the paper flies over all screens.
    private static void Fire(SceneObject canvas, int side, float direction)
    {
        var name = $"Cannon {side}";
        var cannon = canvas.Children.FirstOrDefault(child => child.Name == name)?.GetComponent<Confetti>() ?? canvas.AddConfetti(name, made =>
        {
            ConfettiLooks.Cannon(made, direction);
            made.emissionCenter = new Vector2(side * 340, -600);
        });
        cannon.RestartEmission(Paper);
    }
}

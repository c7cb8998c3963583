/*
 * Builds the store's hub on a filled sample session and plays a purchase in it. The script goes
 * from the store to the shirts, opens one and buys it, and waits for each screen before it touches
 * anything there. It ends when a dialog is open over the list.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Team;

/// <summary>Looks round the store, and buys a shirt.</summary>
internal sealed class StorePage : IGalleryScene
{
    public string Name => "Screens/Store";

    private static StorePanel Store => Find<StorePanel>();

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        SampleSession.Open(scene).FillStore();
        StoreScreens.Build(scene, "store");
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        script.Until("the store is open", static () => UIManager.IsAt("store"));
        script.Do("to the shirts", static () => StorePanel.OnShirts());
        script.Until("they hang there", static () => UIManager.IsAt("store-list"));
        script.Click("the sixth", static () => Find<StoreListPanelController>().listItems[5].Object);
        script.Until("it is shown", static () => UIManager.IsAt("store-item"));
        // Aims at the middle of the button's first child, not of the button itself.
        script.Click("buy", static () => Find<StoreItemPanelController>().buyButton.Object.Children[0]);
        script.Until("it is bought", static () => UIManager.DialogMgr.DialogActive && UIManager.IsAt("store-list"));
    }

    /// <summary>
    /// Needs a living UIManager, so it is called inside the steps and not while they are queued.
    /// </summary>
    private static T Find<T>() where T : ManagedPanel => UIManager.instance!.Object.GetComponentInChildren<T>(true)!;
}

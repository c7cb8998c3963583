using Zendria.Client.FrontEnd.Shop;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Team;

/// <summary>The store's screens in a hub of their own.</summary>
public static class StoreScreens
{
    /// <param name="scene">Has a session already.</param>
    /// <param name="first">The screen to begin with.</param>
    /// <param name="data">What it is opened with.</param>
    /// <param name="addOthers">Adds what else the hub needs.</param>
    public static void Build(Scene scene, string first, IReadOnlyDictionary<string, object?>? data = null, Action<UIManager>? addOthers = null)
    {
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            Entrance.AddTo(hub, first, data);
            hub.AddMain<StorePanel>("store", IconSet.Store);
            hub.AddScreen<StoreListPanelController>("store-list", layer: 1);
            hub.AddScreen<StorePackageController>("store-package", layer: 2);
            hub.AddScreen<StoreItemPanelController>("store-item", layer: 3);
            addOthers?.Invoke(hub);
        });
    }
}

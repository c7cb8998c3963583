/*
 * Opens one store screen directly, each nested class giving a page its name, its screen and its
 * data. Build opens a sample session, fills the store and only then calls choose, which picks the
 * goods from it. The result goes to StoreScreens.Build as the data that the first screen is opened
 * with.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Team;

/// <summary>One page of the store, opened at once.</summary>
internal abstract class StoreGoodsPage(string name, string screen, Func<StoreInventory, Dictionary<string, object?>> choose) : IGalleryScene
{
    public string Name => "Screens/Store " + name;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        var session = SampleSession.Open(scene);
        // Has to come before choose, whose lookups throw when nothing matches.
        session.FillStore();
        StoreScreens.Build(scene, screen, choose(session.Store));
    }

    public void Script(GalleryScript script) { }

    /// <summary>
    /// Makes the data for the store-item screen from the offer with this id and the first item in
    /// it. The offer must exist and hold at least one item.
    /// </summary>
    private static Dictionary<string, object?> ShowItem(StoreInventory store, string id)
    {
        var offer = store.MarketItems.First(item => item.Id == id);
        return new() { ["wrapped"] = new MarketItemWrapper(offer), ["item"] = offer.Items[0].Item };
    }

    internal sealed class Everything() : StoreGoodsPage("all", "store-list", static store =>
        new() { ["title"] = "Everything", ["items"] = StorePanel.WrapItems(store.MarketItems) });

    /// <summary>
    /// Needs at least one featured offer.
    /// </summary>
    internal sealed class Package() : StoreGoodsPage("package", "store-package", static store => new() { ["package"] = new MarketItemWrapper(store.FeaturedList[0]) });

    /// <summary>
    /// Finds the id by category, so that the page doesn't depend on a certain crest.
    /// </summary>
    internal sealed class Crest() : StoreGoodsPage("crest", "store-item", static store => ShowItem(store, store.MarketItems.First(static item => item.CategoryId == "team-crests").Id));

    internal sealed class Socks() : StoreGoodsPage("socks", "store-item", static store => ShowItem(store, store.MarketItems.First(static item => item.CategoryId == "jersey-socks").Id));

    /// <summary>
    /// This id is fixed, so the filled store must contain it.
    /// </summary>
    internal sealed class Sticker() : StoreGoodsPage("sticker", "store-item", static store => ShowItem(store, "notbad-sticker"));

    internal sealed class Money() : StoreGoodsPage("money", "store-item", static store => ShowItem(store, "chest"));

    internal sealed class Player() : StoreGoodsPage("player", "store-item", static store => ShowItem(store, "offer-mid2-0-0"));

    internal sealed class AnotherPlayer() : StoreGoodsPage("player like others", "store-item", static store => ShowItem(store, "offer-mid0-0-0"));
}

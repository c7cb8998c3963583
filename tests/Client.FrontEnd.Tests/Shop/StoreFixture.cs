/*
 * Sets up a signed-in user in front of the store and gives tests short ways to read it. The
 * session is filled before the screens are built, and the constructor then lets them settle, so a
 * test starts with a screen at rest. The static readers look their panel up anew at each call, so
 * they follow whatever is open.
 */
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Team;

namespace Zendria.Client.FrontEnd.Tests.Shop;

/// <summary>The store of a user with 12480 coins and 36 gems.</summary>
internal sealed class StoreFixture : SignedInFixture
{
    public StoreFixture(bool hasCatalogue = true) : base((scene, session) =>
    {
        if (hasCatalogue) session.FillStore();
        else session.IsStoreReady = false;
        // The play and crest screens are added so that ways out of the store have somewhere to
        // lead.
        StoreScreens.Build(scene, "store", addOthers: static hub =>
        {
            hub.AddScreen<TestScreen>("play", index: 2);
            hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
        });
    }) => Settle();

    public static StorePanel Front => Find<StorePanel>();

    public static StoreItemPanelController Page => Find<StoreItemPanelController>();

    public static IReadOnlyList<StoreItemController> Tiles => Find<StoreListPanelController>().listItems;

    public static string Button => TextOf(Page.buyButton, "Text");

    public static string Status => TextOf(Page.buyButton, "Status");

    public static string TextOf(Component place, string name) => Labels(place, name)[0].Text;

    /// <summary>What the price tag says, coins first.</summary>
    public static string PriceOf(Component place) => string.Join(" + ", Labels(place, "Amount").Where(static label => label.Enabled).Select(static label => label.Text));

    public IMarketItem Offer(string id) => Session.Store.MarketItems.First(item => item.Id == id);

    public void Open(IMarketItem offer)
    {
        // The page gets the whole offer and also its first item, so an offer without items can't
        // be opened this way.
        UIManager.PushPanel("store-item", new Dictionary<string, object?> { ["wrapped"] = new MarketItemWrapper(offer), ["item"] = offer.Items[0].Item });
        Settle();
    }

    public void Settle() => Host.Step(150);

    private static List<Label> Labels(Component place, string name) =>
        place.Object.GetComponentsInChildren<Label>(includeInactive: true).FindAll(label => label.Object.Name == name);
}

/*
 * Opens the store's lists by kind of goods. Each handler passes a title key and a category to
 * GoToList, which logs the visit, picks from the session's market items and opens the list panel.
 * StorePanel pairs the handlers with the doors by position.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

public sealed partial class StorePanel
{
    public static void OnShirts() => GoToCustCategory("STORE_CAT_SHIRTS", "jersey-shirts");

    public static void OnShorts() => GoToCustCategory("STORE_CAT_SHORTS", "jersey-shorts");

    public static void OnSocks() => GoToCustCategory("STORE_CAT_SOCKS", "jersey-socks");

    public static void OnCleats() => GoToCustCategory("STORE_CAT_CLEATS", "jersey-cleats");

    public static void OnCrestLogos() => GoToCustCategory("STORE_CAT_CREST_LOGOS", "team-crests");

    public static void OnCrestBacks() => GoToCustCategory("STORE_CAT_CREST_STRIPES", "team-crest-backgrounds");

    public static void OnStickers() => GoToCustCategory("STORE_CAT_STICKERS", "stickers");

    /// <summary>
    /// The session's server rules are consulted only while GameRules.DefaultRules is null.
    /// </summary>
    public static void OnPlayers() =>
        GoToList("STORE_CAT_PLAYERS", "players", items => StoreUtils.GetPlayerItems(items, true, true, GameRules.DefaultRules ?? Need(Session).ServerRules));

    private static void GoToCustCategory(string title, string category) =>
        GoToList(title, category, items => StoreUtils.FilterByCategory(items, category));

    /// <summary>
    /// The category is only logged here; what the list holds is up to select.
    /// </summary>
    private static void GoToList(string title, string category, Func<IEnumerable<IMarketItem>, List<IMarketItem>> select)
    {
        UserReports.Log(QAEv.StoreCategoryView, "store.category", category);
        StoreListPanelController.Open(LocMan.Get(title), select(Need(Session).Store.MarketItems));
    }
}

/*
 * Sends an analytics event with the user, platform, build and one pair from the caller.
 */
using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.TeamStore.Shop;

/// <summary>Tells what users look at in the store.</summary>
internal static class StoreReports
{
    /// <summary>
    /// Without a session, name and ID are empty; a key equal to a fixed one replaces its value.
    /// </summary>
    public static void Log(QAEv what, string key, string value) => Qovlytics.Log(what, new OrderedDictionary<string, object>
    {
        ["client.username"] = IStoreSession.Current?.Username ?? "",
        ["client.userId"] = IStoreSession.Current?.UserID ?? "",
        ["client.platform"] = UIManager.Platform,
        ["client.buildNumber"] = UIManager.BuildID,
        [key] = value,
    });
}

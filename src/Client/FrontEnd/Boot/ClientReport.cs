/*
 * Builds the data sent along with logged events: With puts one entry beside platform and build
 * number, and OfUser extends that by the session's user.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>What reports about the start of the game have in common.</summary>
internal static class ClientReport
{
    /// <summary>
    /// A new dictionary at each call, so callers may add entries of their own.
    /// </summary>
    public static Dictionary<string, object> With(string key, object value) => new()
    {
        [key] = value, ["client.platform"] = UIManager.Platform, ["client.buildNumber"] = UIManager.BuildID,
    };

    public static Dictionary<string, object> OfUser(MasterClient session)
    {
        var report = With("user.username", session.Username);
        report["user.userId"] = session.UserID;
        return report;
    }
}

using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Tells what users do on the screens, and who did it.</summary>
internal static class UserReports
{
    public static void Log(QAEv what, string key, string value) => Qovlytics.Log(what, new OrderedDictionary<string, object>
    {
        ["client.username"] = IUserSession.Current?.Username ?? "",
        ["client.userId"] = IUserSession.Current?.UserID ?? "",
        ["client.platform"] = UIManager.Platform,
        ["client.buildNumber"] = UIManager.BuildID,
        [key] = value,
    });
}

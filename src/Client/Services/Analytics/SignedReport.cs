using Zendria.Client.Metagame;

namespace Zendria.Client.Services.Analytics;

/// <summary>A report that begins with who sends it, and from which build.</summary>
internal static class SignedReport
{
    /// <param name="user">None for whoever plays without a session.</param>
    /// <param name="entries">What is reported.</param>
    public static OrderedDictionary<string, object> By(IUserSession? user, params ReadOnlySpan<(string Key, object Value)> entries)
    {
        var report = new OrderedDictionary<string, object>
        {
            ["client.username"] = user?.Username ?? "",
            ["client.userId"] = user?.UserID ?? "",
            ["client.platform"] = BuildInfo.Current.Platform,
            ["client.buildNumber"] = BuildInfo.Current.BuildID,
        };
        foreach (var (key, value) in entries) report.Add(key, value);
        return report;
    }
}

using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.FrontEnd.Boot;

// The backends that one can play on, as known since an earlier start or from the network.
public sealed partial class BootPanel
{
    internal const string ServerListAddress = "http://zendria.localhost/server-list.json";
    private const float LongestDownload = 15;

    private List<VorizaServerInfo>? announcedServers = [];

    private static SettingsManager.Preference ServersCache => Settings["login.servers-cache"];

    /// <summary>Entries that can't be read are left out. None for what isn't a list at all.</summary>
    public static List<VorizaServerInfo>? ParseAnnouncerResponse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : [.. JsonText.ParseObject(text).Properties().Select(TryRead).OfType<VorizaServerInfo>()];
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static VorizaServerInfo? TryRead(JProperty entry)
    {
        try
        {
            return VorizaServerInfo.FromJSON(entry.Name, entry.Value);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private IEnumerator FindServers()
    {
        EngineLog.Info("Checking for servers...");
        announcedServers = ParseAnnouncerResponse(ServersCache.AsString);
        if (announcedServers is { Count: > 0 }) EngineLog.Info($"Found {announcedServers.Count} saved server (s)");
        else yield return DownloadServers();
    }

    private IEnumerator DownloadServers()
    {
        EngineLog.Info("Trying to fetch servers...");
        announcedServers = null;
        using var end = new CancellationTokenSource();
        var reply = NetWrapper.Transport.Send(new HttpCall(ServerListAddress, post: false, form: null, accessToken: ""), end.Token);
        var start = App.Clock.RealTime;
        while (!reply.IsCompleted && App.Clock.RealTime - start < LongestDownload) yield return null;
        if (reply.IsCompletedSuccessfully) TakeServers(reply.Result.Body);
        else end.Cancel();
    }

    // The next start takes the list as it came.
    private void TakeServers(string text)
    {
        if (ParseAnnouncerResponse(text) is not { } servers) return;
        EngineLog.Info($"List parsed, server count = {servers.Count}");
        if (servers.Count == 0) return;
        (announcedServers, ServersCache.AsString) = (servers, text);
        EngineLog.Info($"Fetched {servers.Count} server(s)");
    }
}

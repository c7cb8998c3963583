using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>
/// The backends that one can play on, as known since an earlier start or from the network, and the one chosen among them. Who
/// has named a server knows only that one, and asks it anew each time: another one may have its address by now.
/// </summary>
internal static class ServerDirectory
{
    private const string Home = "http://zendria.localhost/";
    private const string UsualTarget = "dev";

    /// <summary>Settings are named by a server's tag, and keep the rest: what it sends for them mustn't fill the disk.</summary>
    private const int LongestText = 100;

    /// <summary>For those who have never had a list from the network. All of them are played on this machine.</summary>
    private const string Shipped =
        """
        {
          "develop-eu-central-1": { "prefix": "develop", "url": "http://zendria.localhost/", "region": "eu-central-1", "display-name": "develop" },
          "master-eu-central-1": { "prefix": "master", "url": "http://zendria.localhost/", "region": "eu-central-1", "display-name": "master" },
          "staging-eu-west-1": { "prefix": "staging", "url": "http://zendria.localhost/", "region": "eu-west-1", "display-name": "staging" }
        }
        """;

    private static readonly Dictionary<string, string> s_targets = new()
    {
        ["polish"] = "develop", ["staging"] = "staging", ["dev"] = "develop", ["master"] = "master",
    };

    /// <summary>The chosen server's tag; blank before the first choice.</summary>
    public static SettingsManager.Preference Saved => SettingsManager.Instance["login.saved-server"];

    private static SettingsManager.Preference Cache => SettingsManager.Instance["login.servers-cache"];

    /// <summary>Entries that can't be read are left out. None for what isn't a list at all.</summary>
    public static List<VorizaServerInfo>? Parse(string? text)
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

    /// <summary>As last heard; none before that.</summary>
    public static List<VorizaServerInfo>? Recall()
    {
        if (NamedServer.Address is not null || Cache.AsString is not { Length: > 0 } text) return null;
        var known = Parse(text);
        if (known is null) EngineLog.Error("Error loading cached server list : it can't be read.");
        return known;
    }

    /// <summary>As last heard, or as shipped.</summary>
    public static List<VorizaServerInfo> RecallOrShipped()
    {
        if (Recall() is { Count: > 0 } known) return known;
        if (NamedServer.Address is not null) return [];
        EngineLog.Info("No online server info yet, using locally stored defaults");
        return Parse(Shipped)!;
    }

    /// <summary>The next start asks the network again.</summary>
    public static void Forget() => Cache.AsString = "";

    /// <summary>The reply's body is for <see cref="Take"/>.</summary>
    public static Task<HttpReply> Download(CancellationToken end = default) =>
        NetWrapper.Transport.Send(new HttpCall($"{NamedServer.Address?.AbsoluteUri ?? Home}server-list.json", post: false, form: null, accessToken: ""), end);

    /// <summary>Reads a downloaded list, and keeps it for the next start. None if it has no server.</summary>
    public static List<VorizaServerInfo>? Take(string text)
    {
        if (Parse(text) is not { } servers)
        {
            EngineLog.Warning("The downloaded server list can't be read.");
            return null;
        }
        EngineLog.Info($"List parsed, server count = {servers.Count}");
        if (servers.Count == 0) return null;
        if (NamedServer.Address is { } address)
        {
            // It only knows how it is called at its own side of a router.
            servers[0].url = address.AbsoluteUri;
            return servers[..1];
        }
        Cache.AsString = text;
        EngineLog.Info($"Fetched {servers.Count} server(s)");
        return servers;
    }

    /// <summary>How the tags of the servers begin that a build of this branch belongs to.</summary>
    public static string TargetOf(string branch)
    {
        if (s_targets.TryGetValue(branch, out var target)) return target;
        EngineLog.Warning($"Defaulting server target to '{UsualTarget}'");
        return UsualTarget;
    }

    private static VorizaServerInfo? TryRead(JProperty entry)
    {
        try
        {
            var server = VorizaServerInfo.FromJSON(entry.Name, entry.Value);
            return Array.TrueForAll([server.tag, server.displayName, server.prefix, server.region], static text => text.Length <= LongestText) ? server : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

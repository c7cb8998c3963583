using Newtonsoft.Json;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Client.FrontEnd.Accounts;

// The form has a list of backends of its own, which stays fresh until the first log-in.
public sealed partial class LoginPanel
{
    private const float SecondsPerDownload = 10;
    private const string UsualTarget = "dev";

    /// <summary>For those who have never had a list from the network. All of them are played on this machine.</summary>
    private const string SERVER_DEFAULT_CACHE =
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

    private List<VorizaServerInfo> announcedServers = [];
    private bool listChanged;
    private float lastRefresh = float.MinValue;
    private Task<HttpReply>? _download;

    private static SettingsManager.Preference ServersCache => Settings["login.servers-cache"];

    private static SettingsManager.Preference SavedServer => Settings["login.saved-server"];

    public void OnChangeServer()
    {
        if (announcedServers.ElementAtOrDefault(View.Servers.Value) is not { } server)
        {
            EngineLog.Error($"Server combobox selection out of range! {View.Servers.Value} / {announcedServers.Count}");
            return;
        }
        StaticData.selectedServer = server;
        SaveSelectedServer();
    }

    public static void SaveSelectedServer()
    {
        if (StaticData.selectedServer is not { } server) return;
        EngineLog.Info($"Saving selected server : {server.tag}");
        SavedServer.AsString = server.tag;
        Settings["login.save-stamp"].AsLong = Util.BuildNumberFromTime();
        Settings.Save();
    }

    /// <summary>None for an empty text. Anything that isn't a list of servers is a failure.</summary>
    private static List<VorizaServerInfo>? parseAnnouncerResponse(string text) =>
        text.Length == 0 ? null : [.. JsonText.ParseObject(text).Properties().Select(static entry => VorizaServerInfo.FromJSON(entry.Name, entry.Value))];

    // A new build may belong to another server.
    private static void ForgetOutdatedServer()
    {
        var known = Settings["login.build-number"];
        if (known.AsLong == UIManager.BuildID) return;
        known.AsLong = UIManager.BuildID;
        EngineLog.Info("Server preference outdated, resetting to default.");
        SavedServer.AsString = "";
        Settings["login.save-stamp"].AsLong = Util.BuildNumberFromTime();
    }

    private void LoadServers()
    {
        if (ServersCache.AsString.Length == 0)
        {
            EngineLog.Info("No online server info yet, using locally stored defaults");
            ServersCache.AsString = SERVER_DEFAULT_CACHE;
        }
        try
        {
            announcedServers = parseAnnouncerResponse(ServersCache.AsString) ?? announcedServers;
        }
        catch (JsonException failure)
        {
            EngineLog.Error($"Error loading cached server list : {failure.Message}");
            ServersCache.AsString = "";
        }
        listChanged = true;
    }

    private void FollowDownload()
    {
        if (_download is { IsCompleted: true } finished)
        {
            (_download, lastRefresh) = (null, App.Clock.RealTime);
            if (finished.IsCompletedSuccessfully) TakeServers(finished.Result.Body);
            else EngineLog.Error($"Error fetching server list : {finished.Exception?.InnerException?.Message}");
        }
        else if (_download is null && StaticData.masterClient is null && App.Clock.RealTime - lastRefresh > SecondsPerDownload)
        {
            lastRefresh = App.Clock.RealTime;
            _download = NetWrapper.Transport.Send(new HttpCall(BootPanel.ServerListAddress, post: false, form: null, accessToken: ""), default);
        }
    }

    private void TakeServers(string text)
    {
        try
        {
            if (parseAnnouncerResponse(text) is not { } servers) return;
            EngineLog.Info($"List parsed, server count = {servers.Count}");
            (announcedServers, listChanged, ServersCache.AsString) = (servers, true, text);
        }
        catch (JsonException failure)
        {
            EngineLog.Warning($"The downloaded server list can't be read : {failure.Message}");
        }
    }

    private void ChooseServer()
    {
        listChanged = false;
        if (SavedServer.AsString.Trim().Length == 0) SavedServer.AsString = FindTarget(UIManager.Branch);
        var tag = SavedServer.AsString;
        var index = announcedServers.FindIndex(server => server.tag == tag);
        if (index < 0) EngineLog.Warning($"Default server ({tag}) wasn't found.");
        index = Math.Max(0, index);
        if (index < announcedServers.Count) StaticData.selectedServer = announcedServers[index];
        View.Servers.SetOptions(announcedServers.Select(static server => server.displayName));
        View.Servers.SetWithoutNotify(index);
        View.Servers.Interactable = true;
        View.ShowServers(Settings["debug.log-viewer"].AsBool);
    }

    private string FindTarget(string branch)
    {
        var target = s_targets.GetValueOrDefault(branch, UsualTarget);
        if (!s_targets.ContainsKey(branch)) EngineLog.Warning($"Defaulting server target to '{target}'");
        if (announcedServers.Find(server => server.tag.StartsWith(target, StringComparison.Ordinal)) is { } server) return server.tag;
        if (announcedServers is not [var first, ..])
        {
            EngineLog.Warning("There are no cached servers, using master default");
            return "master-eu-central-1";
        }
        EngineLog.Warning($"Couldn't find a server for target '{target}', first one on the list : {first.tag}");
        return first.tag;
    }
}

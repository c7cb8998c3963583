/*
 * Keeps the list of servers and the choice among them. LoadServers begins with the recalled or
 * shipped list, and FollowDownload replaces it whenever a download brings a usable one. Both only
 * set _listChanged; ChooseServer, called from OnFrame, then brings the dropdown and
 * StaticData.selectedServer in line. The choice outlives the program as a tag, not as a position,
 * because the order of the list can change.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Accounts;

// The form has a list of backends of its own, which stays fresh until the first log-in.
public sealed partial class LoginPanel
{
    private const float SecondsPerDownload = 10;

    private List<VorizaServerInfo> _announcedServers = [];
    private bool _listChanged;
    /// <summary>
    /// So low that the first download starts without a wait.
    /// </summary>
    private float _lastRefresh = float.MinValue;
    private Task<HttpReply>? _download;

    public void OnChangeServer()
    {
        // Gives null for an index outside the list, also for -1, when nothing is chosen.
        if (_announcedServers.ElementAtOrDefault(View.Servers.Value) is not { } server)
        {
            EngineLog.Error($"Server combobox selection out of range! {View.Servers.Value} / {_announcedServers.Count}");
            return;
        }
        StaticData.selectedServer = server;
        SaveSelectedServer();
    }

    public static void SaveSelectedServer()
    {
        if (StaticData.selectedServer is not { } server) return;
        EngineLog.Info($"Saving selected server : {server.tag}");
        ServerDirectory.Saved.AsString = server.tag;
        Settings["login.save-stamp"].AsLong = Util.BuildNumberFromTime();
        Settings.Save();
    }

    // A new build may belong to another server.
    private static void ForgetOutdatedServer()
    {
        // Must run before ChooseServer, which takes the emptied tag as no choice and looks for the
        // branch's server. Storing the new number first makes this happen once for each build.
        var known = Settings["login.build-number"];
        if (known.AsLong == UIManager.BuildID) return;
        known.AsLong = UIManager.BuildID;
        EngineLog.Info("Server preference outdated, resetting to default.");
        ServerDirectory.Saved.AsString = "";
        Settings["login.save-stamp"].AsLong = Util.BuildNumberFromTime();
    }

    private void LoadServers()
    {
        _announcedServers = ServerDirectory.RecallOrShipped();
        _listChanged = true;
    }

    /// <summary>
    /// Called each frame and never blocks: the result is read only once the task has completed. The
    /// ten seconds count from the end of a download, and no new one starts while a session exists.
    /// </summary>
    private void FollowDownload()
    {
        if (_download is { IsCompleted: true } finished)
        {
            (_download, _lastRefresh) = (null, App.Clock.RealTime);
            if (finished.IsCompletedSuccessfully) TakeServers(finished.Result.Body);
            else EngineLog.Error($"Error fetching server list : {finished.Exception?.InnerException?.Message}");
        }
        else if (_download is null && StaticData.masterClient is null && App.Clock.RealTime - _lastRefresh > SecondsPerDownload)
        {
            _lastRefresh = App.Clock.RealTime;
            _download = ServerDirectory.Download();
        }
    }

    private void TakeServers(string text)
    {
        // An unusable answer leaves the present list in place.
        if (ServerDirectory.Take(text) is not { } servers) return;
        (_announcedServers, _listChanged) = (servers, true);
    }

    private void ChooseServer()
    {
        _listChanged = false;
        if (ServerDirectory.Saved.AsString.Trim().Length == 0) ServerDirectory.Saved.AsString = FindTarget(UIManager.Branch);
        var tag = ServerDirectory.Saved.AsString;
        var index = _announcedServers.FindIndex(server => server.tag == tag);
        if (index < 0) EngineLog.Warning($"Default server ({tag}) wasn't found.");
        // A missing tag gives -1 and so becomes 0, the first server. With an empty list, 0 < 0
        // fails and the selected server stays as it was.
        index = Math.Max(0, index);
        if (index < _announcedServers.Count) StaticData.selectedServer = _announcedServers[index];
        View.Servers.SetOptions(_announcedServers.Select(static server => server.displayName));
        // Without notifying, because OnChangeServer would save the fallback over a tag that a
        // later list may contain again.
        View.Servers.SetWithoutNotify(index);
        View.Servers.Interactable = true;
        View.ShowServers(Settings["debug.log-viewer"].AsBool);
    }

    /// <summary>
    /// The target is only the beginning of a tag, so the first server whose tag starts with it is
    /// taken. If none does, the first on the list serves.
    /// </summary>
    private string FindTarget(string branch)
    {
        var target = ServerDirectory.TargetOf(branch);
        if (_announcedServers.Find(server => server.tag.StartsWith(target, StringComparison.Ordinal)) is { } server) return server.tag;
        if (_announcedServers is not [var first, ..])
        {
            EngineLog.Warning("There are no cached servers, using master default");
            return "master-eu-central-1";
        }
        EngineLog.Warning($"Couldn't find a server for target '{target}', first one on the list : {first.tag}");
        return first.tag;
    }
}

using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Failures;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Boot;

public sealed partial class BootPanel
{
    private const float LongestDownload = 15;

    private List<VorizaServerInfo>? _announcedServers = [];
    private int _listFault;

    private IEnumerator FindServers()
    {
        EngineLog.Info("Checking for servers...");
        _announcedServers = ServerDirectory.Recall();
        if (_announcedServers is { Count: > 0 }) EngineLog.Info($"Found {_announcedServers.Count} saved server (s)");
        else yield return DownloadServers();
    }

    private IEnumerator DownloadServers()
    {
        EngineLog.Info("Trying to fetch servers...");
        _announcedServers = null;
        using var end = new CancellationTokenSource();
        var reply = ServerDirectory.Download(end.Token);
        var start = App.Clock.RealTime;
        while (!reply.IsCompleted && App.Clock.RealTime - start < LongestDownload) yield return null;
        if (reply.IsCompletedSuccessfully)
        {
            _announcedServers = ServerDirectory.Take(reply.Result.Body);
            // A proxy answers also while the server behind it is away.
            _listFault = NamedServer.Address is null || reply.Result.Status is 429 or >= 500 ? ConnectionFault.NoConnection : ConnectionFault.NoServer;
        }
        else
        {
            _listFault = ConnectionFault.CodeOf(reply.Exception);
            EngineLog.Warning($"There is no server list: {reply.Exception?.GetBaseException().Message ?? "no answer in time"}");
            end.Cancel();
        }
    }
}

/*
 * Gets the list of servers for BootRoutine, from what was stored earlier or by a download. The
 * result stays in _announcedServers; null there means failure, and then _listFault holds the code
 * that BootRoutine hands to OnFailure.
 */
using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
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
        // A stored list with entries is used without asking the network; OnRetry has it forgotten
        // first, to force a download.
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
        if (reply.IsCompletedSuccessfully) _announcedServers = ServerDirectory.Take(reply.Result.Body);
        else EngineLog.Warning($"There is no server list: {reply.Exception?.GetBaseException().Message ?? "no answer in time"}");
        // An answer without a usable list ends here too: with a named server, a 404 gives
        // NoServer, while a 503 or 429 is left to ConnectionFault.
        if (_announcedServers is null) _listFault = FaultOf(reply);
        // Ends a download that has outlasted the wait; disposing the source alone wouldn't cancel
        // it.
        end.Cancel();
    }

    // A proxy answers also while the server behind it is away.
    private static int FaultOf(Task<HttpReply> reply) =>
        NamedServer.Address is not null && reply is { IsCompletedSuccessfully: true, Result.Status: not (429 or >= 500) }
            ? RefusalCode.NoServer
            : ConnectionFault.CodeOf(reply.Exception);
}

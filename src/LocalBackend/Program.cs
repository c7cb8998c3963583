using Zendria.LocalBackend;
using Zendria.LocalBackend.Service;

// The game names nothing but its folder, by the full path.
if (args is not [var folder] || !Path.IsPathFullyQualified(folder)) return await OpenServer.Run(args);

Terminal.Outlive();
try
{
    using var own = OwnFolder.TryTake(folder);
    if (own is null) return 0;

    var options = BackendOptions.FromEnvironment(folder);
    Log.Sink = new LogFile(options.Log, TimeProvider.System);
    using var backend = new Backend(options, new WakingTime(TimeProvider.System));
    await BackendHost.Run(backend, options);
    return 0;
}
catch (Exception failure)
{
    Log.Error($"The backend has failed: {failure}");
    // The game tells the player.
    return (int?)StoreFaults.Of(failure) ?? (int)BackendFault.NotStarting;
}

namespace Zendria.LocalBackend.Service;

/// <summary>The backend as a service for games at other computers. ASP.NET Core's usual settings say where it listens and what it logs.</summary>
internal static class OpenServer
{
    /// <returns>The program's exit code.</returns>
    public static async Task<int> Run(string[] args)
    {
        try
        {
            bool isDamaged;
            // A new start mends the store, and nobody else would see to that.
            do isDamaged = await Serve(args);
            while (isDamaged);
            return 0;
        }
        catch (Exception failure)
        {
            // A port that is taken, a wrong address or certificate: the host needs no more than a line for it.
            Log.Info($"{failure}");
            await Console.Error.WriteLineAsync(failure.Message);
            return 1;
        }
    }

    /// <returns>Whether the store was found damaged.</returns>
    private static async Task<bool> Serve(string[] args)
    {
        // Settings lie beside the program, and not in whatever folder it was started from.
        var builder = WebApplication.CreateBuilder(new WebApplicationOptions { Args = args, ContentRootPath = AppContext.BaseDirectory });
        // Whoever has said where it listens may want a proxy before it, and nobody past that.
        if (builder.Configuration["urls"] is null or "") builder.Configuration["urls"] = $"http://*:{VorizaServerInfo.UsualPort}";
        ConnectionLimits.Add(builder);
        builder.Services.AddRateLimiter(_ => { });
        // What was packed can be guessed by who makes a browser ask again and again. Nobody can make a game do so.
        builder.Services.AddResponseCompression(static packing => packing.EnableForHttps = true);
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(3));
        await using var app = builder.Build();
        Log.Sink = new ServiceLog(app.Logger);

        var folder = Path.GetFullPath(app.Configuration["data"] ?? app.Configuration["STATE_DIRECTORY"] ?? Path.Combine(OwnFolder.OfUser, "server"));
        using var own = OwnFolder.TryTake(folder) ?? throw new IOException($"Another server is running with the data in {folder}.");
        using var backend = Open(folder);
        // The store and the ranking are so large that a slow line wouldn't bring them in time.
        app.UseResponseCompression();
        CallerLimits.Use(app, backend);
        await BackendHost.Run(app, backend, request => ServerList.Of(backend.Tag, request), async end =>
        {
            Invitation.Print(app.Urls, folder);
            await Task.Delay(Timeout.Infinite, end).ContinueWith(_ => { }, TaskScheduler.Default);
        });
        backend.KeepCopy();
        return backend.IsDamaged;
    }

    private static Backend Open(string folder)
    {
        try
        {
            return new Backend(BackendOptions.FromEnvironment(folder) with { IsOpen = true }, new WakingTime(TimeProvider.System));
        }
        catch (Exception failure) when (StoreFaults.Of(failure) == BackendFault.StoreInUse)
        {
            throw new IOException($"{StoreFaults.Describe(failure, folder)} Close that program, then start the server again.", failure);
        }
    }
}

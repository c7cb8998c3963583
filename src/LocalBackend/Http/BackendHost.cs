using Microsoft.AspNetCore.Http.Features;
using ListenOptions = Microsoft.AspNetCore.Server.Kestrel.Core.ListenOptions;

namespace Zendria.LocalBackend.Http;

/// <summary>Brings requests to the backend, and keeps its matches going meanwhile.</summary>
internal static class BackendHost
{
    private const string Api = "/api/v1/";
    private const int LongestBody = 256 << 10;
    private const int LongestReport = 16 << 20;

    private static readonly TimeSpan s_matchStep = TimeSpan.FromMilliseconds(250);
    private static readonly TimeSpan s_betweenCopies = TimeSpan.FromMinutes(2);

    /// <summary>Serves the games on this machine, until none needs it any more.</summary>
    public static async Task Run(Backend backend, BackendOptions options)
    {
        var address = new BackendAddress(options.Folder);
        if (address.Pipe is null) address.Choose();
        var visitors = new Visitors(new WakingTime(TimeProvider.System));
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = LongestReport;
            if (address.Pipe is { } pipe) server.ListenNamedPipe(pipe, Receive);
            else server.ListenUnixSocket(address.Socket, Receive);
        });
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(1));
        await using var app = builder.Build();
        app.Use((context, next) =>
        {
            visitors.Note(context.Connection.Id);
            return next(context);
        });
        await Run(app, backend, _ => ServerList.ThisMachine, end => visitors.WaitForEnd(Console.OpenStandardInput(), end));
        Log.Info("Nobody is here any more.");
        backend.Close();

        void Receive(ListenOptions listen) => listen.Use(visitors.Receive);
    }

    /// <param name="app">Where requests come in.</param>
    /// <param name="backend">Who answers them.</param>
    /// <param name="serverList">What the caller can play on.</param>
    /// <param name="wait">Ends when the app shall, at the latest by its token.</param>
    public static async Task Run(WebApplication app, Backend backend, Func<HttpRequest, string> serverList, Func<CancellationToken, Task> wait)
    {
        app.Run(async context =>
        {
            await (context.Request.Path == ServerList.Path ? context.Response.WriteAsync(serverList(context.Request)) : Answer(backend, context));
            // Only a new start mends the store.
            if (backend.IsDamaged) app.Lifetime.StopApplication();
        });
        await app.StartAsync();
        Log.Info("Ready.");
        // Its last step ends before the backend is closed.
        await using (new Timer(_ => backend.KeepCopy(), null, TimeSpan.Zero, s_betweenCopies))
        await using (new Timer(_ => backend.Update(), null, s_matchStep, s_matchStep))
        {
            await wait(app.Lifetime.ApplicationStopping);
        }
        await app.StopAsync();
    }

    private static async Task Answer(Backend backend, HttpContext context)
    {
        var answer = await Ask(backend, context);
        context.Response.StatusCode = answer.HttpStatus;
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.Body, context.RequestAborted);
        await context.Response.CompleteAsync();
        if (!context.RequestAborted.IsCancellationRequested) answer.Delivered?.Invoke();
    }

    private static async Task<HttpAnswer> Ask(Backend backend, HttpContext context)
    {
        try
        {
            return backend.Handle(await Read(context));
        }
        catch (Exception failure) when (failure is BadHttpRequestException or InvalidDataException)
        {
            return backend.Refuse("unreadable request", StatusCodes.Status413PayloadTooLarge, "This request is too large.");
        }
    }

    private static async Task<ClientRequest> Read(HttpContext context)
    {
        var request = context.Request;
        var path = request.Path.StartsWithSegments(Api.TrimEnd('/'), out var rest) ? rest.Value!.TrimStart('/') : "";
        var values = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
        if (request.HasFormContentType)
        {
            var longest = path == "instrumentation/send-logs" ? LongestReport : LongestBody;
            context.Features.Get<IHttpMaxRequestBodySizeFeature>()!.MaxRequestBodySize = longest;
            var form = await request.ReadFormAsync(new FormOptions { ValueLengthLimit = longest, BufferBodyLengthLimit = longest });
            foreach (var (name, value) in form) values[name] = value.ToString();
        }
        return new(request.Method, path, values, request.Headers.Authorization.ToString().Replace("Bearer ", ""));
    }
}

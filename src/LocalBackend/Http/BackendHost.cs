using Microsoft.AspNetCore.Http.Features;
using ListenOptions = Microsoft.AspNetCore.Server.Kestrel.Core.ListenOptions;

namespace Zendria.LocalBackend.Http;

/// <summary>Brings requests from the socket to the backend, until nobody needs it any more.</summary>
internal static class BackendHost
{
    private const string Api = "/api/v1/";
    private const int LongestBody = 256 << 10;
    private const int LongestReport = 16 << 20;

    private static readonly TimeSpan s_matchStep = TimeSpan.FromMilliseconds(250);
    private static readonly TimeSpan s_betweenCopies = TimeSpan.FromMinutes(2);

    public static async Task Run(Backend backend, BackendOptions options)
    {
        var address = new BackendAddress(options.Folder);
        // Left by a backend that was killed: its folder is ours now.
        if (address.Pipe is null) File.Delete(address.Socket);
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
        app.Run(async context =>
        {
            visitors.Note(context.Connection.Id);
            await (context.Request.Path == "/server-list.json" ? context.Response.WriteAsync(ServerList.Text) : Answer(backend, context));
            // The game starts this program again, which mends the store.
            if (backend.IsDamaged) app.Lifetime.StopApplication();
        });
        await app.StartAsync();
        Log.Info("Ready.");
        using var end = CancellationTokenSource.CreateLinkedTokenSource(app.Lifetime.ApplicationStopping);
        // Its last step ends before the backend is closed.
        await using (new Timer(_ => backend.KeepCopy(), null, TimeSpan.Zero, s_betweenCopies))
        await using (new Timer(_ => backend.Update(), null, s_matchStep, s_matchStep))
        {
            await visitors.WaitForEnd(Console.OpenStandardInput(), end.Token);
        }
        Log.Info("Nobody is here any more.");
        await app.StopAsync();
        backend.Close();

        void Receive(ListenOptions listen) => listen.Use(visitors.Receive);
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

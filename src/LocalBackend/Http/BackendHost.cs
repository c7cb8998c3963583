using ListenOptions = Microsoft.AspNetCore.Server.Kestrel.Core.ListenOptions;

namespace Zendria.LocalBackend.Http;

/// <summary>Brings requests to the backend, and keeps its matches going meanwhile.</summary>
internal static class BackendHost
{
    /// <summary>In bytes. The longest that games send are problem reports, with the ends of two logs.</summary>
    public const int LongestBody = 512 << 10;

    private const string Api = "/api/v1";
    private const string Form = "application/x-www-form-urlencoded";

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
            server.Limits.MaxRequestBodySize = LongestBody;
            if (address.Pipe is { } pipe) server.ListenNamedPipe(pipe, Receive);
            else server.ListenUnixSocket(address.Socket, Receive);
        });
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(1));
        builder.Services.AddSingleton<IHostLifetime, LastToLeave>();
        await using var app = builder.Build();
        app.Use((context, next) =>
        {
            visitors.Note(context.Connection.Id);
            return next(context);
        });
        await Run(app, backend, _ => ServerList.ThisMachine, end => visitors.WaitForEnd(Console.OpenStandardInput(), () => backend.CanAnybodyReturn, end));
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
            try
            {
                await (context.Request.Path == ServerList.Path ? context.Response.WriteAsync(serverList(context.Request)) : Write(context, await Ask(backend, context)));
            }
            catch (Exception failure) when (failure is IOException || context.RequestAborted.IsCancellationRequested)
            {
                // His line has broken, or he is gone. An answer would be a refusal of something that the backend doesn't know.
                context.Abort();
            }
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

    /// <returns>Below the programming interface; the empty text elsewhere. Whoever asks for a path has to read it by this, or it can be written past him.</returns>
    public static string PathOf(HttpRequest request) =>
        request.Path.StartsWithSegments(Api, out var rest) ? rest.Value!.TrimStart('/') : "";

    /// <summary>For a request that the backend needn't see.</summary>
    public static HttpAnswer Refuse(Backend backend, HttpContext context, int httpStatus, string text) =>
        backend.Refuse(context.Request.Method, PathOf(context.Request), Caller.Of(context.Connection.RemoteIpAddress), httpStatus, text);

    public static async Task Write(HttpContext context, HttpAnswer answer)
    {
        context.Response.StatusCode = answer.HttpStatus;
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.Body, context.RequestAborted);
        await context.Response.CompleteAsync();
        if (!context.RequestAborted.IsCancellationRequested) answer.Delivered?.Invoke();
    }

    /// <summary>Goes on when the body is there. What is wrong with it is told in its turn.</summary>
    public static async Task Receive(HttpContext context, RequestDelegate next)
    {
        if (HasForm(context.Request)) await Task.WhenAny(context.Request.ReadFormAsync());
        await next(context);
    }

    private static async Task<HttpAnswer> Ask(Backend backend, HttpContext context)
    {
        try
        {
            var request = context.Request;
            var token = request.Headers.Authorization.ToString().Replace("Bearer ", "");
            return backend.Handle(new(request.Method, PathOf(request), await Read(request), token, Caller.Of(context.Connection.RemoteIpAddress)));
        }
        catch (Exception failure) when (failure is InvalidDataException or BadHttpRequestException { StatusCode: StatusCodes.Status413PayloadTooLarge })
        {
            return Refuse(backend, context, StatusCodes.Status413PayloadTooLarge, "This request is too large.");
        }
    }

    private static async Task<Dictionary<string, string>> Read(HttpRequest request)
    {
        var values = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
        if (!HasForm(request)) return values;
        foreach (var (name, value) in await request.ReadFormAsync()) values[name] = value.ToString();
        return values;
    }

    // Forms in parts, which games don't send, would take much memory for each of their thousand parts.
    private static bool HasForm(HttpRequest request) => request.ContentType?.StartsWith(Form, StringComparison.OrdinalIgnoreCase) == true;
}

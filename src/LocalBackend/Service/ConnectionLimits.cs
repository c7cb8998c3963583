using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Zendria.LocalBackend.Service;

/// <summary>How many connections may be open, and how much may come through one. They cost memory even when nobody asks anything.</summary>
internal static class ConnectionLimits
{
    private const int Most = 5000;
    private const int MostOfOne = 100;

    public static void Add(WebApplicationBuilder builder)
    {
        // All connections of a proxy come from one address.
        var isDirect = !builder.Configuration.GetValue<bool>("FORWARDEDHEADERS_ENABLED");
        var callers = PartitionedRateLimiter.Create<EndPoint?, string>(static end => RateLimitPartition.GetConcurrencyLimiter(
            Caller.Of((end as IPEndPoint)?.Address), static _ => new() { PermitLimit = MostOfOne, QueueLimit = 0 }));
        var log = new HostLog(TimeProvider.System, Log.Notice);
        builder.WebHost.ConfigureKestrel(server =>
        {
            server.Limits.MaxConcurrentConnections = Most;
            server.Limits.MaxRequestBodySize = BackendHost.LongestBody;
            // A line may stand still in the middle of a request or its answer, and games wait that long.
            server.Limits.MinRequestBodyDataRate = server.Limits.MinResponseDataRate = new(bytesPerSecond: 240, gracePeriod: TimeSpan.FromSeconds(30));
            if (isDirect) server.ConfigureEndpointDefaults(listen => listen.Use(Limit));
        });

        ConnectionDelegate Limit(ConnectionDelegate next) => async connection =>
        {
            using var place = callers.AttemptAcquire(connection.RemoteEndPoint);
            if (place.IsAcquired) await next(connection);
            else log.TellRefusal(Caller.Of((connection.RemoteEndPoint as IPEndPoint)?.Address), "a connection", $"{MostOfOne} are open already.");
        };
    }
}

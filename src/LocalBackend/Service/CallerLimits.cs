/*
 * Sets up two rate limiters around the receiving of request bodies, both counting by the caller's
 * address. The first bounds what a caller may send and have under way, the second how many
 * received requests are worked on at once. The order of the middleware matters.
 */
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.RateLimiting;

namespace Zendria.LocalBackend.Service;

/// <summary>How much may come from one address, so that nobody can keep all others waiting.</summary>
internal static class CallerLimits
{
    public static void Use(WebApplication app, Backend backend)
    {
        app.UseRateLimiter(Create(
            backend,
            // Each body that is on its way takes memory.
            Limit(static caller => Places(caller, most: 100, waiting: 0)),
            Limit(static caller => Bucket(caller, size: 200, perMinute: 3000)),
            Limit(static caller => Bucket(caller, size: 30, perMinute: 10), TakesLong)));
        // Bodies may come as slowly as they like: nobody who shares their address waits for them.
        app.Use(BackendHost.Receive);
        // A request keeps its place in the first limiter until it is answered. So of one caller's
        // 100 at most, 4 run and 96 wait here.
        app.UseRateLimiter(Create(backend, Limit(static caller => Places(caller, most: 4, waiting: 100))));

        bool TakesLong(HttpContext context) => backend.CostOf(context.Request.Method, BackendHost.PathOf(context.Request)) == RequestCost.TakesLong;
    }

    private static RateLimiterOptions Create(Backend backend, params PartitionedRateLimiter<HttpContext>[] limits) => new()
    {
        GlobalLimiter = PartitionedRateLimiter.CreateChained(limits),
        OnRejected = (refused, _) => new(BackendHost.Write(refused.HttpContext, BackendHost.Refuse(backend, refused.HttpContext, 429, Backend.TooMany))),
    };

    /// <summary>
    /// Each call makes a limiter with its own counts, even for the same caller. Without a condition
    /// it concerns every request.
    /// </summary>
    private static PartitionedRateLimiter<HttpContext> Limit(Func<string, RateLimitPartition<string>> create, Func<HttpContext, bool>? concerns = null) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => concerns?.Invoke(context) ?? true
            ? create(Caller.Of(context.Connection.RemoteIpAddress))
            : RateLimitPartition.GetNoLimiter("others"));

    private static RateLimitPartition<string> Places(string caller, int most, int waiting) =>
        RateLimitPartition.GetConcurrencyLimiter(caller, _ => new() { PermitLimit = most, QueueLimit = waiting });

    /// <summary>
    /// Tokens come back singly: 3000 a minute is one every 20 ms, 10 a minute one every 6 seconds.
    /// </summary>
    private static RateLimitPartition<string> Bucket(string caller, int size, int perMinute) => RateLimitPartition.GetTokenBucketLimiter(
        caller, _ => new() { TokenLimit = size, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromMinutes(1) / perMinute });
}

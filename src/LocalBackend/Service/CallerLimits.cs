using System.Threading.RateLimiting;
using Microsoft.AspNetCore.RateLimiting;

namespace Zendria.LocalBackend.Service;

/// <summary>How much may come from one address, so that nobody can keep all others waiting.</summary>
internal static class CallerLimits
{
    /// <summary>Log-ins make accounts or compare secrets, which takes long by intent.</summary>
    private static readonly string[] s_costly = ["auth/", "league/join"];

    /// <summary>Everybody who plays needs this one each hour, and all at once after a new start.</summary>
    private const string Refresh = "auth/token/refresh";

    public static RateLimiterOptions Create(Backend backend) => new()
    {
        GlobalLimiter = PartitionedRateLimiter.CreateChained(
            // First, so that what waits here has cost nothing yet.
            Limit(static caller => RateLimitPartition.GetConcurrencyLimiter(caller, static _ => new() { PermitLimit = 4, QueueLimit = 100 })),
            Limit(static caller => Bucket(caller, size: 200, perMinute: 3000)),
            Limit(static caller => Bucket(caller, size: 30, perMinute: 10), IsCostly)),
        OnRejected = (refused, _) => new(BackendHost.Write(refused.HttpContext, backend.Refuse("refused request", 429, Backend.TooMany))),
    };

    private static bool IsCostly(HttpContext context)
    {
        var path = BackendHost.PathOf(context.Request);
        return path != Refresh && s_costly.Any(start => path.StartsWith(start, StringComparison.Ordinal));
    }

    private static PartitionedRateLimiter<HttpContext> Limit(Func<string, RateLimitPartition<string>> create, Func<HttpContext, bool>? concerns = null) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => concerns?.Invoke(context) ?? true
            ? create(Caller.Of(context.Connection.RemoteIpAddress))
            : RateLimitPartition.GetNoLimiter("others"));

    private static RateLimitPartition<string> Bucket(string caller, int size, int perMinute) => RateLimitPartition.GetTokenBucketLimiter(
        caller, _ => new() { TokenLimit = size, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromMinutes(1) / perMinute });
}

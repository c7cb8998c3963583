using System.Threading.RateLimiting;

namespace Zendria.LocalBackend.Service;

/// <summary>Nobody talks to others, asks them or accepts faster than a person would.</summary>
internal sealed class ContactLimits : IDisposable
{
    private readonly PartitionedRateLimiter<string> _accounts = PartitionedRateLimiter.Create<string, string>(static account =>
        RateLimitPartition.GetTokenBucketLimiter(account, static _ => new() { TokenLimit = 10, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(1) }));

    public bool Allow(string account)
    {
        using var lease = _accounts.AttemptAcquire(account);
        return lease.IsAcquired;
    }

    public void Dispose() => _accounts.Dispose();
}

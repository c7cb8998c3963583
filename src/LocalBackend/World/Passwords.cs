using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Identity;

namespace Zendria.LocalBackend.World;

/// <summary>Keeps passwords as slow hashes, and stops who only guesses.</summary>
public sealed class Passwords : IDisposable
{
    private readonly PasswordHasher<string> _hasher = new();

    private readonly PartitionedRateLimiter<string> _failures = PartitionedRateLimiter.Create<string, string>(
        static caller => RateLimitPartition.GetFixedWindowLimiter(caller, static _ => new() { PermitLimit = 10, Window = TimeSpan.FromMinutes(1) }));

    public string Hash(string password) => _hasher.HashPassword("", password);

    /// <summary>Whether a secret is right. After a caller's ten wrong ones within a minute every further one is refused.</summary>
    public bool Check(string caller, Func<bool> isRight)
    {
        using var room = _failures.AttemptAcquire(caller, 0);
        if (!room.IsAcquired) throw new RefusedException("Too many attempts. Please wait a minute.");
        if (isRight()) return true;
        _failures.AttemptAcquire(caller).Dispose();
        return false;
    }

    public bool Matches(string hash, string password) => _hasher.VerifyHashedPassword("", hash, password) != PasswordVerificationResult.Failed;

    public void Dispose() => _failures.Dispose();
}

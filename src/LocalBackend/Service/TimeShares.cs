namespace Zendria.LocalBackend.Service;

/// <summary>
/// While one request has the world all others wait. Whoever has had it for long, with whatever requests, leaves it to them for a while.
/// </summary>
internal sealed class TimeShares(TimeProvider clock)
{
    /// <summary>For each moment that somebody has the world the others get four. A hundred who play at one address need less.</summary>
    private const int Parts = 5;

    /// <summary>
    /// How far in advance he may have it: a log-in asks for much at once, and the first one after a server's start takes a slow computer seconds.
    /// </summary>
    private const int MostSeconds = 20;

    /// <summary>When those who have had it lately will be even with the others.</summary>
    private readonly Dictionary<string, long> _evenAt = [];

    public bool MayTake(string caller) => _evenAt.GetValueOrDefault(caller) - clock.GetTimestamp() < MostSeconds * clock.TimestampFrequency;

    /// <param name="caller">Who has had the world.</param>
    /// <param name="start">The clock's timestamp from when on.</param>
    public void Note(string caller, long start)
    {
        var now = clock.GetTimestamp();
        foreach (var (other, time) in _evenAt)
            if (time <= now) _evenAt.Remove(other);
        _evenAt[caller] = Math.Max(now, _evenAt.GetValueOrDefault(caller)) + (Parts * (now - start));
    }
}

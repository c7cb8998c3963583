namespace Zendria.LocalBackend.Service;

/// <summary>
/// While one request has the world all others wait. Whoever has had it for long, with whatever requests, leaves it to them for a while.
/// </summary>
internal sealed class TimeShares(TimeProvider clock)
{
    /// <summary>For each moment that somebody has the world the others get four. A hundred who play at one address need less.</summary>
    private const int Parts = 5;

    /// <summary>How far in advance he may have it: a log-in asks for much at once, and takes a slow computer seconds.</summary>
    private const int MostSeconds = 20;

    /// <summary>When those who have had it lately will be even with the others.</summary>
    private readonly Dictionary<string, long> _evenAt = [];

    /// <summary>Who had it last, and who was the last one before him.</summary>
    private (string Caller, long Time)? _latest, _other;

    public bool MayTake(string caller) => _evenAt.GetValueOrDefault(caller) - clock.GetTimestamp() < MostSeconds * clock.TimestampFrequency;

    /// <param name="caller">Who has had the world.</param>
    /// <param name="start">The clock's timestamp from when on.</param>
    public void Note(string caller, long start)
    {
        var now = clock.GetTimestamp();
        if (_latest?.Caller != caller) _other = _latest;
        _latest = (caller, now);
        // Whoever is alone keeps nobody waiting, however slow the server is.
        if (_other is not { } other || clock.GetElapsedTime(other.Time, now).TotalMinutes > 1) return;
        foreach (var (known, time) in _evenAt)
            if (time <= now) _evenAt.Remove(known);
        _evenAt[caller] = Math.Max(now, _evenAt.GetValueOrDefault(caller)) + (Parts * (now - start));
    }
}

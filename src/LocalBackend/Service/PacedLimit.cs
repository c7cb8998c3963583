namespace Zendria.LocalBackend.Service;

/// <summary>Something may happen some times at once, and then again each time that a while has passed. Counted for each key on its own.</summary>
internal sealed class PacedLimit(TimeProvider clock, int mostAtOnce, int minutesForOne)
{
    /// <summary>When each may have it as often at once as at first.</summary>
    private readonly Dictionary<string, long> _evenAt = [];

    private long TimeForOne => minutesForOne * 60 * clock.TimestampFrequency;

    /// <returns>The minutes until the next time; 0 when it may be now.</returns>
    public int MinutesLeft(string key)
    {
        var wait = _evenAt.GetValueOrDefault(key) - clock.GetTimestamp() - ((mostAtOnce - 1) * TimeForOne);
        return wait <= 0 ? 0 : (int)Math.Ceiling(wait / 60.0 / clock.TimestampFrequency);
    }

    /// <summary>It has happened.</summary>
    public void Note(string key)
    {
        var now = clock.GetTimestamp();
        foreach (var (other, time) in _evenAt)
            if (time <= now) _evenAt.Remove(other);
        _evenAt[key] = Math.Max(now, _evenAt.GetValueOrDefault(key)) + TimeForOne;
    }
}

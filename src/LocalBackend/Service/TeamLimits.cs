namespace Zendria.LocalBackend.Service;

/// <summary>New teams cost nobody anything and stay for ever, so no address makes more of them than a group of friends needs.</summary>
internal sealed class TeamLimits(TimeProvider clock)
{
    private const int MostAtOnce = 30;

    /// <summary>After these, one more comes free so often.</summary>
    private const int MinutesForOne = 30;

    /// <summary>When each address may make as many at once as at first.</summary>
    private readonly Dictionary<string, long> _evenAt = [];

    private long TimeForOne => MinutesForOne * 60 * clock.TimestampFrequency;

    /// <summary>Refused while too many have come from there, with the time until the next one.</summary>
    public void Check(string caller)
    {
        var wait = _evenAt.GetValueOrDefault(caller) - clock.GetTimestamp() - ((MostAtOnce - 1) * TimeForOne);
        if (wait <= 0) return;
        var minutes = Math.Ceiling(wait / 60.0 / clock.TimestampFrequency);
        throw new RefusedException($"Many new teams have come from your network lately. You can start yours in {minutes} min. [{RefusalCode.ManyTeams}]") { HttpStatus = 429 };
    }

    /// <summary>One was made.</summary>
    public void Note(string caller)
    {
        var now = clock.GetTimestamp();
        foreach (var (other, time) in _evenAt)
            if (time <= now) _evenAt.Remove(other);
        _evenAt[caller] = Math.Max(now, _evenAt.GetValueOrDefault(caller)) + TimeForOne;
    }
}

namespace Zendria.Core.Foundation.Machine;

/// <summary>
/// Time stands still while the computer sleeps or the program is held: nobody can play then, so nobody's time in a match
/// may run out, and nobody counts as gone. Only the wall clock goes on.
/// </summary>
/// <param name="source">What goes on meanwhile. Whoever waits by this time reads it several times a second.</param>
public sealed class WakingTime(TimeProvider source) : TimeProvider
{
    /// <summary>A busy computer lets programs wait, too, but not for so long.</summary>
    private const int LongestStep = 3;

    private readonly Lock _gate = new();
    private long _last = source.GetTimestamp();
    private long _slept;

    public override long TimestampFrequency => source.TimestampFrequency;

    public override DateTimeOffset GetUtcNow() => source.GetUtcNow();

    public override long GetTimestamp()
    {
        lock (_gate)
        {
            var now = source.GetTimestamp();
            if (now - _last > LongestStep * TimestampFrequency) _slept += now - _last;
            _last = now;
            return now - _slept;
        }
    }
}

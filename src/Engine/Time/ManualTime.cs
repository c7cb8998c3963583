namespace Zendria.Engine.Time;

/// <summary>A clock that stands still until it is moved. Timers made with it run on the system's clock.</summary>
public sealed class ManualTime(DateTimeOffset start) : TimeProvider
{
    private TimeSpan _elapsed;

    public ManualTime() : this(new DateTimeOffset(2024, 5, 1, 12, 0, 0, TimeSpan.Zero))
    {
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Advance(TimeSpan time) => _elapsed += time;

    /// <summary>Somebody sets the computer's clock: no time passes.</summary>
    public void Correct(TimeSpan by) => start += by;

    public override DateTimeOffset GetUtcNow() => start + _elapsed;

    public override long GetTimestamp() => _elapsed.Ticks;
}

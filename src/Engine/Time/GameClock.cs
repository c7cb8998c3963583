namespace Zendria.Engine.Time;

/// <summary>
/// Every kind of time the game uses. Frame time moves with the steps; real time and UTC come from the source,
/// which is the system's clock in a window and a <see cref="ManualTime"/> in tests.
/// </summary>
public sealed class GameClock(TimeProvider source) : TimeProvider
{
    private readonly long _start = source.GetTimestamp();
    private double _time;

    /// <summary>Seconds since the last step, scaled.</summary>
    public float Delta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public float Time => (float)_time;

    /// <summary>Unscaled seconds since the start; goes on inside a step.</summary>
    public float RealTime => (float)source.GetElapsedTime(_start).TotalSeconds;

    public DateTime UtcNow => source.GetUtcNow().UtcDateTime;

    public float TimeScale { get; set; } = 1;

    /// <summary>Steps since the start.</summary>
    public int FrameCount { get; private set; }

    /// <summary>The share of what is left of a way that something goes in this step, fast at first and ever slower.</summary>
    public float Ease(float speed) => 1 - MathF.Exp(-speed * Delta);

    /// <summary>What eases to a goal: where it is after this step. Between 0 and 1, it arrives when nobody sees the rest.</summary>
    public float Approach(float from, float goal, float speed) =>
        float.Lerp(from, goal, Ease(speed)) is var next && MathF.Abs(goal - next) < 0.005f ? goal : next;

    public override TimeZoneInfo LocalTimeZone => source.LocalTimeZone;

    public override long TimestampFrequency => source.TimestampFrequency;

    public override DateTimeOffset GetUtcNow() => source.GetUtcNow();

    public override long GetTimestamp() => source.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        source.CreateTimer(callback, state, dueTime, period);

    internal void Advance(float seconds)
    {
        (source as ManualTime)?.Advance(TimeSpan.FromSeconds(seconds));
        Delta = seconds * TimeScale;
        _time += Delta;
        FrameCount++;
    }
}

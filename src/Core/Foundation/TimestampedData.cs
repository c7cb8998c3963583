namespace Zendria.Core.Foundation;

/// <summary>A value and the UTC moment at which it was set; the minimum date means never.</summary>
public sealed class TimestampedData<T>(T data, DateTime timestamp) : IComparable<TimestampedData<T>>
{
    private T _data = data;

    public TimestampedData(T data) : this(data, DateTime.MinValue)
    {
    }

    public T Data
    {
        get => _data;
        set => Set(value, CoreClock.UtcNow);
    }

    public DateTime Timestamp { get; private set; } = timestamp;

    public static implicit operator T(TimestampedData<T> stamped) => stamped._data;

    public void Set(T data, DateTime timestamp) => (_data, Timestamp) = (data, timestamp);

    public void SetIfNewer(T data, DateTime timestamp)
    {
        if (timestamp > Timestamp)
            Set(data, timestamp);
    }

    public void Touch() => Touch(CoreClock.UtcNow);

    public void Touch(DateTime newStamp) => Timestamp = newStamp;

    public bool NewerThan(TimestampedData<T> other) => NewerThan(other.Timestamp);
    public bool NewerThan(DateTime moment) => Timestamp > moment;
    public bool NewerThanSeconds(double seconds) => IsWithin(TimeSpan.FromSeconds(seconds));
    public bool NewerThanMinutes(double minutes) => IsWithin(TimeSpan.FromMinutes(minutes));
    public bool NewerThanHours(double hours) => IsWithin(TimeSpan.FromHours(hours));
    public bool NewerThanDays(double days) => IsWithin(TimeSpan.FromDays(days));

    public int CompareTo(TimestampedData<T>? other) => other is null ? 1 : Timestamp.CompareTo(other.Timestamp);

    /// <summary>What lies ahead was set by a clock that was wrong, and may be as old as anything.</summary>
    private bool IsWithin(TimeSpan span) => (CoreClock.UtcNow - Timestamp).Duration() < span;
}

namespace Zendria.Client.MatchNetwork;

/// <summary>Something that happened at its creation. Sorts the newest first.</summary>
public abstract class TimestampedEvent : IComparable<TimestampedEvent>
{
    public DateTime timestamp { get; } = CoreClock.UtcNow;

    public int CompareTo(TimestampedEvent? other) => other == null ? -1 : other.timestamp.CompareTo(timestamp);
}

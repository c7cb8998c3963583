namespace Zendria.Engine.Platform;

/// <summary>Where the device shows no reminders, the running app still knows which of its own have come due.</summary>
public sealed class InnerReminders(TimeProvider clock) : ILocalNotifications
{
    private readonly Dictionary<int, DateTimeOffset> _dueTimes = [];

    /// <summary>When each reminder comes due, or has come.</summary>
    public IReadOnlyDictionary<int, DateTimeOffset> DueTimes => _dueTimes;

    public void Schedule(LocalNotification notification) => _dueTimes[notification.Id] = clock.GetUtcNow() + notification.Delay;

    public void Cancel(int id) => _dueTimes.Remove(id);

    public bool IsPending(int id) => _dueTimes.TryGetValue(id, out var due) && clock.GetUtcNow() < due;

    public void ClearShown() { }
}

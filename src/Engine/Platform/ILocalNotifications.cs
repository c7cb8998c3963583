namespace Zendria.Engine.Platform;

/// <summary>Reminders that the device shows later, even if the app has ended.</summary>
public interface ILocalNotifications
{
    void Schedule(LocalNotification notification);

    void Cancel(int id);

    /// <summary>True while the reminder waits to be shown.</summary>
    bool IsPending(int id);

    /// <summary>Takes away those that are being shown.</summary>
    void ClearShown();
}

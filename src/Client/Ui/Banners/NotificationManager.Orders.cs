namespace Zendria.Client.Ui;

public sealed partial class NotificationManager
{
    private int _notificationUID;

    public delegate void NotificationActionHandler(int notificationID, object? data);

    /// <param name="message">Has the usual heading.</param>
    /// <param name="timeout">Seconds; 0 for the usual ones.</param>
    public int ShowNotification(string message, float timeout = 0) => ShowNotification(LocMan.Get("GENUI_NOTIFICATION"), message, timeout: timeout);

    /// <param name="title">The upper, stronger line.</param>
    /// <param name="message">The lower line.</param>
    /// <param name="icon">None shows the default icon.</param>
    /// <param name="actionHandler">Gives the banner a button.</param>
    /// <param name="timeout">Seconds; 0 for the usual ones.</param>
    /// <param name="notificationID">The caller's tag, for the handler.</param>
    /// <param name="data">The caller's data, for the handler.</param>
    /// <param name="talk">The user whose conversation tells the same: while it is shown, the banner isn't.</param>
    /// <param name="isOnLeft">Beside a match's left board instead of the right one.</param>
    public int ShowNotification(
        string title,
        string message,
        Sprite? icon = null,
        NotificationActionHandler? actionHandler = null,
        float timeout = 0,
        int notificationID = -1,
        object? data = null,
        string? talk = null,
        bool isOnLeft = false) => ShowNotification(new NotificationEntry(title, message)
        {
            Icon = icon, ActionHandler = actionHandler,
            Duration = timeout == 0 ? defaultDuration : timeout, NotificationID = notificationID, Data = data, Talk = talk, IsOnLeft = isOnLeft,
        });

    internal int ShowNotification(NotificationEntry entry)
    {
        // Whoever comes back to the window finds the others in the conversation.
        if (App.IsPaused && entry.Talk is { } talk) _notificationQueue.RemoveAll(waiting => waiting.Talk == talk);
        _notificationQueue.Add(entry with { UID = ++_notificationUID });
        return _notificationUID;
    }

    /// <summary>Closes the shown banner, or drops a waiting one.</summary>
    public bool CancelNotification(int uid)
    {
        var waited = _notificationQueue.RemoveAll(entry => entry.UID == uid) > 0;
        if (_currentNotification?.UID != uid) return waited;
        return _fadingOut = _isDone = true;
    }

    /// <summary>The banner's button was pressed, maybe while it already left.</summary>
    public void OnActivateNotification()
    {
        if (_currentNotification is not { } shown || _isDone) return;
        _fadingOut = _isDone = true;
        shown.ActionHandler?.Invoke(shown.NotificationID, shown.Data);
    }
}

using Zendria.Client.Metagame;
using Zendria.Engine.Platform;

namespace Zendria.Client.Ui;

// Reminders for the time in which the game is minimised or closed. They outlive the scene.
public sealed partial class NotificationManager
{
    public const int freeCardPackNotifId = 1;
    public const int unfinishedTutorialNotifId = 2;
    public const int noMatchesPlayedNotifId = 3;
    public const int forgotCardPackNotifId = 4;
    public const int groupRemainingHourNotifId = 5;
    public const int groupRemainingDayNotifId = 6;
    public const int leagueFirstNotifId = 7;

    /// <summary>The first card slot's; the others follow.</summary>
    public const int OpenedSlotFirstNotifId = 100;

    public const int bigPriority = 1;
    public const int mediumPriority = 2;
    public const int smallPriority = 3;

    /// <summary>Each league may have a reminder of its last day and one of its last hour.</summary>
    private const int LeagueIDs = 2 * PrivateLeaguesManager.PrivateLeaguesLimit;

    private static ReminderList s_reminders = new();

    /// <summary>The user hasn't seen the last reminder of a forgotten pack yet.</summary>
    internal static bool forbidForgotPackNotifications { get; private set; }

    private static ILocalNotifications Device => GameApp.Current.Platform.Notifications;

    /// <summary>Plans everything that the user may want to come back for.</summary>
    public static void ScheduleNotifications()
    {
        if (StaticData.masterClient is not { IsConnected: true } session) return;
        s_reminders.DropPast();
        new ReminderPlan(s_reminders, session).Make();
        SendAllNotifications();
    }

    /// <summary>Adds a reminder of a screen's own, unless its day has enough of them.</summary>
    public static void SendNotification(int id, TimeSpan delay, string title, string message, int priority)
    {
        s_reminders.DropPast();
        if (!s_reminders.HasRoom(delay)) return;
        CancelAllNotifications();
        s_reminders.Insert(new Notification(id, delay, title, message, priority));
        SendAllNotifications();
    }

    public static void CancelAllNotifications()
    {
        EngineLog.Info("Canceling all notifications");
        for (var id = 1; id < leagueFirstNotifId + LeagueIDs; id++) Device.Cancel(id);
        for (var slot = 0; slot < CardSlotManager.SlotCount; slot++) Device.Cancel(OpenedSlotFirstNotifId + slot);
    }

    private static void SendAllNotifications()
    {
        foreach (var reminder in s_reminders.Reminders)
        {
            var left = reminder.TimeLeft;
            EngineLog.Info($"Sending notification with id: {reminder.id} and title: {reminder.title} in min: {left.TotalMinutes}");
            Device.Schedule(new LocalNotification(reminder.id, left, reminder.title, reminder.body)
            {
                Background = Color.Black, Lights = true, Icon = "app_icon", Channel = "default",
            });
        }
    }

    protected override void OnFirstFrame() => CancelAllNotifications();

    protected override void OnAppPause(bool paused)
    {
        if (paused)
        {
            if (IsAtHome) ScheduleNotifications();
            return;
        }
        // Nobody was called by one: a desktop doesn't show them. So the user goes on where he was.
        if (IsAtHome) forbidForgotPackNotifications = Device.IsPending(forgotCardPackNotifId);
        Device.ClearShown();
        CancelAllNotifications();
        s_reminders = new();
    }

    /// <summary>The user is in the front end, and may be called back there.</summary>
    private static bool IsAtHome =>
        UIManager.instance is { gameplayMode: false, CurrentPanel: null or { AllowNotifications: true } } && StaticData.masterClient is { IsConnected: true };
}

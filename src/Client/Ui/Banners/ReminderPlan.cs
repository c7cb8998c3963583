/*
 * Turns the packs, group, leagues and play record of a session into entries of the given
 * ReminderList. Make runs its checks in order of claim: a day has limited room, and what is added
 * first takes it from what comes later. Insert doesn't refuse a full day, so the checks ask for
 * room themselves, except the one for the group.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records.Competition;
using Notification = Zendria.Client.Ui.NotificationManager.Notification;

namespace Zendria.Client.Ui;

/// <summary>Finds what a user who leaves the game may want to come back for.</summary>
internal sealed class ReminderPlan(ReminderList list, MasterClient session)
{
    /// <summary>Of leagues: shorter ones have no need of a reminder.</summary>
    private const int ShortestLeague = 3;

    private static readonly TimeSpan s_hour = TimeSpan.FromHours(1);
    private static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    /// <summary>
    /// Read once, so that the delays of one plan share the same starting point.
    /// </summary>
    private readonly DateTime _now = CoreClock.UtcNow;
    private int _leagueCount;

    public void Make()
    {
        RemindOfPacks();
        if (session.MyGroup is { } group) RemindOfGroup(group.ClosingTime - _now);
        foreach (var league in session.PrivateLeagues.MyLeagues) RemindOfLeague(league);
        RemindOfPlaying();
    }

    private void RemindOfPacks()
    {
        // DateTime.MaxValue gives no reminder, as its delay would be thousands of years.
        if (!session.FreeCardPackReady && session.NextFreeCardPackTime != DateTime.MaxValue && list.HasRoomToday)
            Add(NotificationManager.freeCardPackNotifId, session.NextFreeCardPackTime - _now, "NOTIFICATION_FREE_CARD_PACK_UNLOCKED_", NotificationManager.mediumPriority);
        if ((session.FreeCardPackReady || session.WinnerCardPackReady) && !NotificationManager.forbidForgotPackNotifications && list.HasRoomToday)
            Add(NotificationManager.forgotCardPackNotifId, TimeSpan.FromMinutes(5), "NOTIFICATION_CARD_PACK_UNLOCKED_REMINDER_", NotificationManager.smallPriority);
    }

    // Of the hours only those beside the whole days count, here as for leagues.
    private void RemindOfGroup(TimeSpan left)
    {
        // With 2 days 5 hours left, the reminders are due in 2 days 4 hours and in 1 day 5 hours.
        // With 1 day 30 minutes left, Hours is 0 and only the day's reminder is added, due in 30
        // minutes. A closing time in the past adds nothing.
        if (left.Hours >= 1) Add(NotificationManager.groupRemainingHourNotifId, left - s_hour, "NOTIFICATION_GROUP_HOUR_LEFT_", NotificationManager.bigPriority);
        if (left.Days >= 1) Add(NotificationManager.groupRemainingDayNotifId, left - s_day, "NOTIFICATION_GROUP_DAY_LEFT_", NotificationManager.bigPriority);
    }

    private void RemindOfLeague(SimplePrivateLeague league)
    {
        var (left, length) = (league.OpenedTo - _now, league.OpenedTo - league.OpenedFrom);
        // Room is needed on the day the reminder falls due: with 2 days 5 hours left that is in 1
        // day 5 hours, so tomorrow's count decides.
        if (length.Days >= ShortestLeague && left.Days is 1 or 2 && list.HasRoom(left - s_day)) AddLeague(left - s_day, "NOTIFICATION_LEAGUE_DAY_LEFT_");
        if (length.Hours >= ShortestLeague && left.Hours >= 1 && list.HasRoomToday) AddLeague(left - s_hour, "NOTIFICATION_LEAGUE_HOUR_LEFT_");

        // The counter runs on through both kinds of reminder, because Insert ignores an id it
        // already has.
        void AddLeague(TimeSpan delay, string key) =>
            Add(NotificationManager.leagueFirstNotifId + _leagueCount++, delay, key, NotificationManager.mediumPriority, LocMan.Translate(league.LeagueName));
    }

    private void RemindOfPlaying()
    {
        if (!list.HasRoomToday) return;
        // At most one of the two is added, and a missing score adds none.
        if (StaticData.introMode) Add(NotificationManager.unfinishedTutorialNotifId, s_hour, "NOTIFICATION_UNFINISHED_TUTORIAL_", NotificationManager.smallPriority);
        else if (session.MyGlobalScore is { MatchesPlayed: <= 1 }) Add(NotificationManager.noMatchesPlayedNotifId, s_hour, "NOTIFICATION_NO_MATCHES_PLAYED_", NotificationManager.smallPriority);
    }

    /// <summary>
    /// The delay is only a wish unless the priority is bigPriority: the list may move it later to
    /// keep its gap.
    /// </summary>
    private void Add(int id, TimeSpan delay, string key, int priority, params object[] names) => list.Insert(new Notification(
        id, delay, LocMan.Format(key + "TITLE", names), LocMan.Format(key + "TEXT", names), priority));
}

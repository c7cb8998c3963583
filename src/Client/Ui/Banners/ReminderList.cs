using Notification = Zendria.Client.Ui.NotificationManager.Notification;

namespace Zendria.Client.Ui;

/// <summary>Reminders by time. A quarter of an hour lies between two of them, and no day has too many.</summary>
internal sealed class ReminderList
{
    /// <summary>How far ahead days are counted.</summary>
    private const int DayCount = 3;

    private const int MostPerDay = 5;

    private static readonly TimeSpan s_gap = TimeSpan.FromMinutes(15);

    private readonly List<Notification> _reminders = [];
    private readonly int[] _perDay = new int[DayCount];

    public IReadOnlyList<Notification> Reminders => _reminders;

    public bool HasRoomToday => HasRoom(TimeSpan.Zero);

    /// <summary>Whether the day may have another reminder. Days too far ahead may have none.</summary>
    public bool HasRoom(TimeSpan delay) => IsCounted(delay) && _perDay[delay.Days] < MostPerDay;

    public void Insert(Notification added)
    {
        if (_reminders.Exists(known => known.id == added.id)) return;
        var place = _reminders.FindIndex(later => later.delay > added.delay);
        if (place < 0) place = _reminders.Count;
        else if (place > 0 && !IsFixed(added) && _reminders[place - 1].delay + s_gap is var earliest && earliest > added.delay) added.delay = earliest;
        Count(added, 1);
        _reminders.Insert(place, added);
        Spread(IsFixed(added) ? Math.Max(0, place - 1) : place);
    }

    /// <summary>Forgets what has come due: the user was there himself.</summary>
    public void DropPast()
    {
        foreach (var past in _reminders.Where(static reminder => reminder.TimeLeft <= TimeSpan.Zero).ToList()) Drop(past);
    }

    private static bool IsFixed(Notification reminder) => reminder.priority == NotificationManager.bigPriority;

    private static bool IsCounted(TimeSpan delay) => delay >= TimeSpan.Zero && delay.Days < DayCount;

    private void Drop(Notification reminder)
    {
        Count(reminder, -1);
        _reminders.Remove(reminder);
    }

    private void Count(Notification reminder, int change)
    {
        if (IsCounted(reminder.delay)) _perDay[reminder.delay.Days] += change;
    }

    /// <summary>Moves those that follow too closely, until one is far enough away or more important.</summary>
    private void Spread(int first)
    {
        for (var i = first; i + 1 < _reminders.Count; i++)
        {
            var (earlier, later) = (_reminders[i], _reminders[i + 1]);
            if (earlier.delay + s_gap <= later.delay) return;
            if (later.priority < earlier.priority)
            {
                Drop(earlier);
                return;
            }
            if (!IsFixed(later)) later.delay = earlier.delay + s_gap;
        }
    }
}

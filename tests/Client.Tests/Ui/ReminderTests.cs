/*
 * Checks when reminders fall due on the device: how NotificationManager spaces or drops them, and
 * which ones the app plans while it is paused. The app gets InnerReminders as its notification
 * device, built on a manual clock, so a test decides how much time passes there. Plan writes the
 * due times as text such as "1:10 3:25", id and minutes from the device's now, and the tests
 * compare that text.
 */
using System.Globalization;
using Zendria.Core.Records.Possessions;
using Zendria.Engine;
using Zendria.Engine.Platform;
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.Ui;

public sealed class ReminderTests
{
    private readonly ManualTime _deviceTime = new();
    private readonly InnerReminders _device;

    public ReminderTests() => _device = new(_deviceTime);

    // Id, minutes and importance of each reminder; what is planned then.
    [Theory]
    [InlineData("1:10:2 2:60:2 3:15:2", "1:10 3:25 2:60")]
    [InlineData("1:10:2 2:30:1 3:15:2", "1:10 2:30")]
    [InlineData("1:10:2 2:20:2 3:5:1", "3:5 1:20 2:35")]
    [InlineData("1:10:2 3:20:1", "3:20")]
    [InlineData("1:10:2 2:12:3 2:40:1", "1:10 2:12")]
    [InlineData("1:20:2 2:40:2 3:60:2 4:80:2 5:100:2 6:120:2 7:1500:2 8:5000:2", "1:20 2:40 3:60 4:80 5:100 7:1500")]
    public void Reminders_keep_their_distance_and_give_way_to_important_ones(string sent, string planned)
    {
        using var hub = new HubFixture();
        hub.Host.App.Platform.Notifications = _device;
        // The reminders are sent in the order written, which need not be the order of time. In the
        // first row 3 asks for minute 15 after 1 has taken minute 10, and ends up at 25, 15
        // minutes behind it. In the fourth, 1 at minute 10 is dropped for 3 at minute 20, whose
        // importance is 1.
        foreach (var reminder in sent.Split(' ').Select(static text => text.Split(':').Select(static number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray()))
            NotificationManager.SendNotification(reminder[0], TimeSpan.FromMinutes(reminder[1]), "", "", reminder[2]);
        Assert.Equal(planned, Plan());
        Restore(hub.Host.App);
    }

    [Fact]
    public void Whoever_comes_back_goes_on_where_he_was()
    {
        using var live = new LiveFixture();
        var hub = new HubFixture(host: live.Host).Opened("team");
        live.Host.App.Platform.Notifications = _device;
        var (me, now) = (live.Session, CoreClock.UtcNow);
        // One day and 20 minutes ahead, so a reminder one day before the closing falls at minute
        // 20, the "6:20" below.
        me.MyGroup!.ClosingTime = now + TimeSpan.FromMinutes(24 * 60 + 20);
        me.MyGlobalScore!.MatchesPlayed = 2;
        var freePack = me.CardSlots.Packs.Single(static pack => pack is { SlotPack: false, Origin: CardPackOriginEnum.FreePack });
        (freePack.UnlockStartTime, freePack.UnlockLengthMs) = (now.AddHours(8), 0);
        foreach (var id in (ReadOnlySpan<string>)["a", "b"])
            me.PrivateLeagues.MyLeagues.Add(new() { Id = id, LeagueName = id, OpenedFrom = now.AddDays(-3), OpenedTo = now.AddDays(2) });

        // Minute 19 is just before the first reminder and 21 just after it. Either way the return
        // must leave the device without reminders and the user on his panel, and the next pause
        // must plan the same four again.
        foreach (var minutes in (ReadOnlySpan<int>)[19, 21])
        {
            live.Host.App.SetPaused(true);
            Assert.Equal("6:20 1:480 7:1440 8:1440", Plan());
            _deviceTime.Advance(TimeSpan.FromMinutes(minutes));
            Restore(live.Host.App);
            live.Host.Step(40);
            Assert.Same(hub["team"], hub.Hub.CurrentPanel);
            Assert.Empty(_device.DueTimes);
        }
    }

    private static void Restore(GameApp app)
    {
        app.SetPaused(true);
        app.SetPaused(false);
    }

    /// <summary>
    /// Reminders due at the same moment are ordered by id, which keeps the text stable.
    /// </summary>
    private string Plan() => string.Join(' ', _device.DueTimes
        .OrderBy(static reminder => (reminder.Value, reminder.Key))
        .Select(reminder => $"{reminder.Key}:{Math.Round((reminder.Value - _deviceTime.GetUtcNow()).TotalMinutes)}"));
}

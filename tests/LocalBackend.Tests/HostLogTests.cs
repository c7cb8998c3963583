/*
 * Tests that the host's log stays short and readable whatever callers send. HostLog writes its
 * lines into a list here, and a manual clock decides when an hour is over. Refusals and arrivals
 * have separate room, so a crowd of one kind can't push out the other.
 */
using Zendria.Engine.Time;
using Zendria.LocalBackend.Service;

namespace Zendria.LocalBackend.Tests;

public sealed class HostLogTests
{
    [Fact]
    public void AFloodHidesNobodyElseAndIsReadInAnEvening()
    {
        var (clock, lines) = (new ManualTime(), new List<string>());
        var log = new HostLog(clock, lines.Add);
        // The text has a line break and a forged second line in it, which must not appear as a
        // line of its own.
        for (var i = 0; i < 100_000; i++) log.TellRefusal("1.1.1.1", $"request {i % 1000}", "Too many.\n2.2.2.2 has come");
        for (var i = 0; i < 5; i++) log.TellRefusal("2.2.2.2", "auth/login", "Wrong.");
        Assert.Equal((31, "2.2.2.2 was refused auth/login: Wrong."), (lines.Count, lines[^1]));
        Assert.DoesNotContain(lines, static line => line.Contains('\n'));

        for (var i = 0; i < 1000; i++) log.TellRefusal($"3.3.3.{i}", "auth/login", "Wrong.");
        // A thousand new addresses fill the log up to 200 lines, and an hour later there is room
        // again.
        Assert.Equal(200, lines.Count);
        clock.Advance(TimeSpan.FromHours(1));
        log.TellRefusal("2.2.2.2", "auth/login", "Wrong.");
        Assert.Equal(201, lines.Count);
    }

    [Fact]
    public void FriendsWhoShareAnAddressLeaveRoomForWhatWasRefused()
    {
        var lines = new List<string>();
        var log = new HostLog(new ManualTime(), lines.Add);
        for (var i = 0; i < 1000; i++) log.TellArrival(i < 500 ? "1.1.1.1" : $"2.2.2.{i}", $"Guest {i}");
        Assert.Equal(200, lines.Count);

        // These 60 refusals differ in nothing but the number of minutes, so they count as one and
        // leave a single line.
        for (var minutes = 60; minutes > 0; minutes--) log.TellRefusal("1.1.1.1", "auth/register-guest", $"You can start yours in {minutes} min.");
        log.TellRefusal("1.1.1.1", "auth/login", "Wrong.");
        Assert.Equal(
            ["1.1.1.1 was refused auth/register-guest: You can start yours in 60 min.", "1.1.1.1 was refused auth/login: Wrong."], lines.Skip(200));
    }
}

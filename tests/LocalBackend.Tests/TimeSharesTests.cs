/*
 * Checks on a hand-moved clock how TimeShares divides request time among callers: a test asks
 * MayTake, lets the clock run for the length of the request and books it with Note.
 */
using Zendria.Engine.Time;
using Zendria.LocalBackend.Service;

namespace Zendria.LocalBackend.Tests;

public sealed class TimeSharesTests
{
    /// <summary>
    /// A round lasts 100 ms, or 200 ms when the flood gets its 100 ms too. Its 12 seconds of share
    /// and 4 in advance make 160 slow requests at most, and one is left for rounding.
    /// </summary>
    [Fact]
    public void WhoseRequestsTakeLongLeavesTheWorldToOthers()
    {
        var clock = new ManualTime();
        var shares = new TimeShares(clock);
        var slow = 0;
        for (var start = clock.GetTimestamp(); clock.GetElapsedTime(start).TotalSeconds < 60;)
        {
            Assert.True(shares.MayTake("player"));
            Ask("player", milliseconds: 10);
            clock.Advance(TimeSpan.FromMilliseconds(90));
            if (!shares.MayTake("flood")) continue;
            Ask("flood", milliseconds: 100);
            slow++;
        }
        // A fifth of the minute, and four seconds in advance.
        Assert.InRange(slow, 150, 161);

        void Ask(string caller, int milliseconds) => Take(shares, clock, caller, milliseconds);
    }

    [Fact]
    public void WhoeverIsAloneMayTakeAnyTime()
    {
        var clock = new ManualTime();
        var shares = new TimeShares(clock);
        for (var i = 0; i < 10; i++) TakeLong();
        // Ten milliseconds of somebody else end the freedom: one more long request passes, the
        // next is refused until two minutes have gone by.
        Take(shares, clock, "friend", milliseconds: 10);
        TakeLong();
        Assert.False(shares.MayTake("player"));
        clock.Advance(TimeSpan.FromMinutes(2));
        for (var i = 0; i < 10; i++) TakeLong();

        void TakeLong()
        {
            Assert.True(shares.MayTake("player"));
            Take(shares, clock, "player", milliseconds: 5000);
        }
    }

    private static void Take(TimeShares shares, ManualTime clock, string caller, int milliseconds)
    {
        var start = clock.GetTimestamp();
        clock.Advance(TimeSpan.FromMilliseconds(milliseconds));
        shares.Note(caller, start);
    }
}

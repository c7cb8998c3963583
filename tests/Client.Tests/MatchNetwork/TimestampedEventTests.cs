/*
 * Checks that events derived from TimestampedEvent sort by the time they were made, newest first,
 * with a clock moved by hand.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.MatchNetwork;

public sealed class TimestampedEventTests
{
    [Fact]
    public void The_newest_event_sorts_first()
    {
        var time = new ManualTime();
        // The provider is static, so the finally block has to put the system clock back.
        CoreClock.Provider = time;
        try
        {
            var first = new Happening();
            time.Advance(TimeSpan.FromSeconds(1));
            var second = new Happening();
            Assert.Equal([second, first], new[] { first, second }.Order());
        }
        finally
        {
            CoreClock.Provider = TimeProvider.System;
        }
    }

    private sealed class Happening : TimestampedEvent;
}

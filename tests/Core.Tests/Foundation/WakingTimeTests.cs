/*
 * Shows that a 600-second gap between two readings adds nothing to WakingTime's timestamps, so 1 +
 * 2 + 1 = 4 seconds elapse, while its UTC clock moves the full 604.
 */
using Zendria.Engine.Time;

namespace Zendria.Core.Tests.Foundation;

public sealed class WakingTimeTests
{
    [Fact]
    public void SleepTakesNobodysTime()
    {
        var clock = new ManualTime();
        var time = new WakingTime(clock);
        var start = time.GetTimestamp();
        foreach (var seconds in new[] { 1, 2, 600, 1 })
        {
            clock.Advance(TimeSpan.FromSeconds(seconds));
            time.GetTimestamp();
        }
        Assert.Equal((4, 604), (time.GetElapsedTime(start).TotalSeconds, (time.GetUtcNow() - new ManualTime().GetUtcNow()).TotalSeconds));
    }
}

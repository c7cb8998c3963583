/*
 * Drives WakingTime with a hand-moved clock, once alone and once as the time of a whole backend.
 */
using Zendria.Engine.Time;

namespace Zendria.LocalBackend.Tests;

public sealed class WakingTimeTests
{
    [Fact]
    public void SleepTakesNobodysTime()
    {
        var clock = new ManualTime();
        var time = new WakingTime(clock);
        var start = time.GetTimestamp();
        // Read after each step, so that each gap lies between two readings. The 600 seconds count
        // as sleep: 1 + 2 + 0 + 1 = 4 elapsed, while the wall clock moves on by 604.
        foreach (var seconds in new[] { 1, 2, 600, 1 })
        {
            clock.Advance(TimeSpan.FromSeconds(seconds));
            time.GetTimestamp();
        }
        Assert.Equal((4, 604), (time.GetElapsedTime(start).TotalSeconds, (time.GetUtcNow() - new ManualTime().GetUtcNow()).TotalSeconds));
    }

    [Fact]
    public void TimeGoesOnWhileNobodyPlays()
    {
        using var folder = new TempFolder();
        var clock = new ManualTime();
        using var backend = new Backend(new BackendOptions(folder.Path), new WakingTime(clock));
        var start = backend.World.Elapsed;
        // Sixteen steps of 250 ms are the 4000 ms expected below.
        for (var i = 0; i < 16; i++)
        {
            clock.Advance(TimeSpan.FromMilliseconds(250));
            backend.Update();
        }
        Assert.Equal(4000, backend.World.Elapsed - start);
    }
}

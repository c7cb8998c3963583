/*
 * Checks a countdown of whole seconds against a clock that the tests move by hand. Time reaches
 * the ticker through update, so UpdateAfter advances the clock and updates in one step, and
 * returns true just for the update in which the ticker expires. The cases cover carried fractions,
 * grace, pausing, rushing and a wall clock that jumps.
 */
using Zendria.Core.Referee;
using Zendria.Engine.Time;

namespace Zendria.Core.Tests.Referee;

public sealed class TickerTests
{
    private readonly ManualTime _time = new();

    [Fact]
    public void Counts_whole_seconds_and_carries_the_rest()
    {
        var ticker = new Ticker(10, _time);
        ticker.start();
        // 2.7 seconds take off 2 and carry 0.7. With 0.4 more that makes 1.1, so one more second
        // goes and 7 remain.
        Assert.False(UpdateAfter(ticker, 2.7));
        Assert.Equal(8, ticker.RemainingTime);
        UpdateAfter(ticker, 0.4);
        Assert.Equal(7, ticker.RemainingTime);
        Assert.True(UpdateAfter(ticker, 20));
        Assert.False(UpdateAfter(ticker, 20));
        Assert.True(ticker is { Expired: true, IsRunning: false, RemainingTime: 0 });
    }

    [Fact]
    public void Grace_is_counted_after_the_visible_time()
    {
        var ticker = new Ticker(3, _time) { GraceTime = 2 };
        ticker.start();
        // Expiry comes after 3 + 2 = 5 seconds, though the shown time is 0 from the third on.
        Assert.False(UpdateAfter(ticker, 3));
        Assert.Equal(0, ticker.RemainingTime);
        Assert.False(UpdateAfter(ticker, 1));
        Assert.True(UpdateAfter(ticker, 1));
    }

    [Fact]
    public void Pause_drops_the_begun_second()
    {
        var ticker = new Ticker(10, _time);
        ticker.start();
        UpdateAfter(ticker, 1.6);
        // The 0.6 seconds begun are lost here. Had they been kept, 0.9 after resuming would make
        // 1.5 and already show 8.
        ticker.pause();
        UpdateAfter(ticker, 100);
        ticker.resume();
        UpdateAfter(ticker, 0.9);
        Assert.Equal(9, ticker.RemainingTime);
        UpdateAfter(ticker, 0.1);
        Assert.Equal(8, ticker.RemainingTime);
    }

    [Fact]
    public void Rush_expires_a_running_ticker_and_a_new_time_revives_it()
    {
        var ticker = new Ticker(10, _time);
        ticker.start();
        ticker.rush();
        Assert.True(ticker.update());
        // Setting a time clears the expiry but starts nothing, so resume has to follow.
        ticker.RemainingTime = 30;
        Assert.True(ticker is { Expired: false, IsRunning: false });
        ticker.resume();
        UpdateAfter(ticker, 1);
        Assert.Equal(29, ticker.RemainingTime);
    }

    [Fact]
    public void A_changed_wall_clock_moves_no_countdown()
    {
        var clock = new JumpingWallClock(_time);
        var ticker = new Ticker(10, clock);
        ticker.start();
        clock.Jump = TimeSpan.FromHours(1);
        Assert.False(UpdateAfter(ticker, 1));
        Assert.Equal(9, ticker.RemainingTime);
    }

    private bool UpdateAfter(Ticker ticker, double seconds)
    {
        _time.Advance(TimeSpan.FromSeconds(seconds));
        return ticker.update();
    }

    private sealed class JumpingWallClock(TimeProvider source) : TimeProvider
    {
        public TimeSpan Jump { get; set; }

        public override long TimestampFrequency => source.TimestampFrequency;

        /// <summary>
        /// Timestamps pass through without the jump, and the countdown must rest on these.
        /// </summary>
        public override long GetTimestamp() => source.GetTimestamp();

        public override DateTimeOffset GetUtcNow() => source.GetUtcNow() + Jump;
    }
}

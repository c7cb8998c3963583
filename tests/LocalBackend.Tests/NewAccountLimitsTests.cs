/*
 * Tests, on a clock moved by hand, how many new teams one address may make: thirty at once, then
 * one for each half hour that passes.
 */
using Zendria.Engine.Time;
using Zendria.LocalBackend.Service;

namespace Zendria.LocalBackend.Tests;

public sealed class NewAccountLimitsTests
{
    [Fact]
    public void AnAddressMakesThirtyTeamsAtOnceThenOneEveryHalfHour()
    {
        var clock = new ManualTime();
        var limits = new NewAccountLimits(clock);
        Assert.Equal(30, Make());
        Assert.Contains(" in 30 min.", Refusal());
        clock.Advance(TimeSpan.FromMinutes(12.5));
        // 17.5 minutes are left and are rounded up to 18.
        Assert.Contains(" in 18 min.", Refusal());
        limits.Check("others");
        clock.Advance(TimeSpan.FromMinutes(17.5));
        Assert.Equal(1, Make());
        clock.Advance(TimeSpan.FromHours(3));
        Assert.Equal(6, Make());
        clock.Advance(TimeSpan.FromDays(30));
        // Thirty days would earn 1440 teams, but no more than thirty are saved up.
        Assert.Equal(30, Make());

        int Make()
        {
            var count = 0;
            for (; Refusal() == ""; count++) limits.Note("home");
            return count;
        }

        string Refusal() => Record.Exception(() => limits.Check("home"))?.Message ?? "";
    }
}

using Zendria.Client.Backend.Http;
using Zendria.Engine.Time;

namespace Zendria.Client.Backend.Tests;

public sealed class ServerTimeTests
{
    /// <summary>Servers tell whole seconds, and replies take a while.</summary>
    [Theory]
    [InlineData(-240, -240)]
    [InlineData(86_400, 86_400)]
    [InlineData(-2, 0)]
    public void A_clock_that_is_minutes_off_is_the_servers(int lead, int kept)
    {
        var own = new ManualTime();
        var time = new ServerTime(own);
        for (var i = 0; i < 3; i++, own.Advance(TimeSpan.FromMinutes(1)))
        {
            time.Note(own.GetUtcNow().AddSeconds(lead));
            Assert.Equal(own.GetUtcNow().AddSeconds(kept), time.GetUtcNow());
            // With this one nobody could reckon any more.
            time.Note(DateTimeOffset.MaxValue);
            Assert.Equal(own.GetUtcNow().AddSeconds(kept), time.GetUtcNow());
        }
    }
}

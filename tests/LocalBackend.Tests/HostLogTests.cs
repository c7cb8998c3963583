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
        for (var i = 0; i < 100_000; i++) log.TellRefusal("1.1.1.1", $"request {i % 1000}", "Too many.\n2.2.2.2 has come");
        for (var i = 0; i < 5; i++) log.TellRefusal("2.2.2.2", "auth/login", "Wrong.");
        Assert.Equal((31, "2.2.2.2 was refused auth/login: Wrong."), (lines.Count, lines[^1]));
        Assert.DoesNotContain(lines, static line => line.Contains('\n'));

        for (var i = 0; i < 1000; i++) log.Tell($"3.3.3.{i}", "has come");
        Assert.Equal(200, lines.Count);
        clock.Advance(TimeSpan.FromHours(1));
        log.TellRefusal("2.2.2.2", "auth/login", "Wrong.");
        Assert.Equal(201, lines.Count);
    }
}

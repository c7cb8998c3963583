namespace Zendria.LocalBackend.Tests;

public sealed class SessionTests : IDisposable
{
    private readonly TestBackend _backend = new();

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void RepliesAreNeverOfTheSameTime()
    {
        var player = _backend.LogIn();
        var times = Enumerable.Range(0, 5).Select(_ => player.Get("user/events").Json().StrValue("timestamp")).ToList();
        Assert.Equal(times.Distinct().Order(StringComparer.Ordinal), times);
        Assert.All(times, time => Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{7}Z$", time));
    }

    [Fact]
    public void TheFirstMatchIsPaidOnce()
    {
        var player = _backend.LogIn();
        var rewards = RecordJson.Read<VorizaMatchRewards>(player.Post("user/finish-tutorial").Data()["match-rewards"]!);
        Assert.Equal((1, 30L, true), (rewards.Outcome, rewards.RewardExp, rewards.CardPack!.SlotPack));
        Assert.False(player.Post("user/finish-tutorial").Data().HasKey("match-rewards"));
    }

    [Fact]
    public void OnlyAGuestKeepsHisKeyWhenHeLogsOut()
    {
        var guest = _backend.LogIn();
        _backend.Clock.Advance(TimeSpan.FromMinutes(30));
        Assert.Equal("", guest.Get("user/logout").Error());
        var refresh = _backend.Post(
            "auth/token/refresh?client-v=23", "", ("old_token", guest.AccessToken), ("refresh_token", guest.RefreshToken));
        Assert.Equal("", refresh.Error());
    }

    [Fact]
    public void OnlyTheNewestReportsAreKept()
    {
        var player = _backend.LogIn();
        for (var i = 0; i < 22; i++)
        {
            _backend.Clock.Advance(TimeSpan.FromSeconds(1));
            player.Post("instrumentation/send-logs", ("bugInfo", $"Report {i}"), ("currentLog", "a"), ("previousLog", "b"));
        }
        var reports = Directory.GetFiles(Path.Combine(_backend.Folder, "reports")).Order().ToList();
        Assert.Equal(20, reports.Count);
        Assert.Contains("Report 2", File.ReadAllText(reports[0]));
    }
}

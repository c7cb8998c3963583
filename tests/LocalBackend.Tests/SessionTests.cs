/*
 * Follows a player from login to farewell against a backend in the same process, whose clock and
 * world the tests can reach. Most of them put events into the world and look at what the next
 * replies bring, or use an old token after a newer login. An event stays waiting until its reply
 * is marked as delivered or the game names it in "heard", so the order of these steps decides what
 * comes again.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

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
        // Equal only if no time occurs twice and each is later than the one before. Sorting them
        // as text works because the format has a fixed width, which the next line checks.
        Assert.Equal(times.Distinct().Order(StringComparer.Ordinal), times);
        Assert.All(times, time => Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{7}Z$", time));
    }

    [Fact]
    public void EventsWaitUntilTheirReplyHasArrived()
    {
        var player = _backend.LogIn();
        var friend = ((JObject)player.LoginData["user"]!["Friends"]!).Properties().First().Name;
        for (var i = 0; i < 250; i++) _backend.Backend.World.Events.Tell(player.Id, "new-message", friend, $"{i}");

        // Delivered isn't called for this answer, so the next one has to bring the same events.
        var lost = player.Get("user/events");
        var answer = player.Get("user/events");
        Assert.Equal(lost.Data()["events"], answer.Data()["events"]);
        var messages = RecordJson.ReadList<VorizaMessage>(answer.Data()["events"]);
        // Two hundred wait, and each answer brings as many as a slow line can carry.
        Assert.Equal(Numbers(50, 50), Texts(answer));
        Assert.Equal(friend, messages[0].Sender!.UserID);
        answer.Delivered!();

        // What has left may still get lost. A game that says what it has heard gets the rest until then.
        answer = player.Get("user/events?heard=0");
        // Must not remove anything, as this request says by "heard" what has arrived. The loop
        // below starts from 0 again and still gets 100.
        answer.Delivered?.Invoke();
        _backend.Backend.World.Events.Tell(player.Id, "join-match", text: "later");
        List<string> heard = [];
        // Each round confirms the last event of the round before and goes on while the answer says
        // that there is more. It collects 100 to 249 and then "later".
        for (var (last, hasMore) = (0L, true); hasMore; hasMore = answer.Data().BoolValue("more"))
        {
            answer = player.Get($"user/events?heard={last}");
            last = answer.Data()["last"]!.LongValue();
            heard.AddRange(Texts(answer));
        }
        Assert.Equal([.. Numbers(100, 150), "later"], heard);
        Assert.Empty(Texts(player.Get($"user/events?heard={answer.Data()["last"]}")));

        static IEnumerable<string> Numbers(int first, int count) => Enumerable.Range(first, count).Select(static i => $"{i}");
    }

    [Fact]
    public void NewsAreKeptUntilTheyAreRead()
    {
        var player = _backend.LogIn();
        _backend.Backend.World.Events.Tell(player.Id, "news", text: "You have won");
        _backend.Backend.World.Events.Tell(player.Id, "join-match", text: "other");
        _backend.Backend.World.Events.Tell(player.Id, "news", text: "Your league is over");
        var last = Hear("heard=0", "You have won", "other", "Your league is over");
        // Nothing new has come, and the two unread news aren't sent again to a game that has heard
        // them.
        Hear($"heard={last}&unread=2");
        _backend.Backend.World.Events.Tell(player.Id, "join-match", text: "later");
        last = Hear($"heard={last}&unread=2", "later");
        // One of the two news is still unread, so the older is dropped. Asking from 0 then brings
        // only the newer, and no other events that were heard.
        player.Get($"user/leave?heard={last}&unread=1").Data();
        last = Hear("heard=0", "Your league is over");
        player.Get($"user/leave?heard={last}&unread=0").Data();
        Hear("heard=0");

        // Checks that exactly these texts come, in this order, and returns the number to confirm
        // with the next request.
        long Hear(string query, params string[] news)
        {
            var answer = player.Get($"user/events?{query}");
            Assert.Equal(news, Texts(answer));
            return answer.Data()["last"]!.LongValue();
        }
    }

    [Fact]
    public void TheFirstMatchIsPaidOnce()
    {
        var player = _backend.LogIn();
        var rewards = RecordJson.Read<VorizaMatchRewards>(player.Post("user/finish-tutorial").Data()["match-rewards"]!);
        Assert.Equal((1, 30L, true), (rewards.Outcome, rewards.RewardExp, rewards.CardPack!.SlotPack));
        // The account has nothing but this reward, so its total must equal it.
        Assert.Equal(rewards.RewardXp, player.Get($"user/{player.Id}").Data()["user-score"]!["XP"]!.LongValue());
        // The second call succeeds, but pays nothing.
        Assert.False(player.Post("user/finish-tutorial").Data().HasKey("match-rewards"));
    }

    [Fact]
    public void AfterALogOutOnlyAGuestsRefreshTokenIsWorthAnything()
    {
        var guest = _backend.LogIn();
        _backend.Clock.Advance(TimeSpan.FromMinutes(30));
        Assert.Equal("", guest.Get("user/logout").Error());
        // Goes out without a token, as the guest is logged out. It has to bring a new access
        // token, while the old one is refused both for requests and for a login.
        var refresh = _backend.Post(
            "auth/token/refresh", "", ("old_token", guest.AccessToken), ("refresh_token", guest.RefreshToken));
        Assert.Equal("", refresh.Error());
        Assert.Equal(401, guest.Get("user/events").HttpStatus);
        Assert.NotEqual("", _backend.Post("auth/login/tokens", "", ("access_token", guest.AccessToken)).Error());
        guest.AccessToken = refresh.Data().StrValue("access_token");
        Assert.Equal(200, guest.Get("user/events").HttpStatus);
    }

    [Theory]
    [InlineData("user/leave")]
    [InlineData("user/logout")]
    public void AFarewellThatComesLateEndsOnlyItsOwnSession(string farewell)
    {
        var closed = _backend.LogIn();
        _backend.Wait(2);
        // The same account in a new session, while "closed" keeps the token of the old one. Its
        // farewell must leave the player present.
        var player = _backend.LogIn(closed);
        closed.Get(farewell).Data();
        Assert.Equal([player.Id], _backend.Backend.World.Presence.Users);
        // Another login, whose own farewell then does end the presence.
        player = _backend.LogIn(player);
        player.Get(farewell).Data();
        Assert.Empty(_backend.Backend.World.Presence.Users);
    }

    private static IEnumerable<string> Texts(HttpAnswer answer) =>
        RecordJson.ReadList<VorizaMessage>(answer.Data()["events"]).Select(static message => message.Message);

    [Fact]
    public void OnlyTheNewestReportsOfEachKindAreKept()
    {
        var player = _backend.LogIn();
        for (var i = 0; i < 22; i++)
        {
            _backend.Clock.Advance(TimeSpan.FromSeconds(1));
            player.Post("instrumentation/send-logs", ("bugInfo", $"Report {i}"), ("currentLog", "a"), ("previousLog", "b"));
            player.Post("match/record-logs", ("matchId", $"{i}"), ("logs", "a"));
        }
        var reports = Directory.GetFiles(Path.Combine(_backend.Folder, "reports")).Order().ToList();
        // Of 22 reports the newest 20 stay, so 0 and 1 are gone. The first file by name has to be
        // the oldest that is left, Report 2.
        Assert.Equal(20, reports.Count);
        Assert.Contains("Report 2", File.ReadAllText(reports[0]));
    }
}

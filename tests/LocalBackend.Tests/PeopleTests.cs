/*
 * Tests what accounts see and do with each other: friendships, search, profiles, groups and the
 * world ranking. Each test gets a backend of its own with two logged in players, who send requests
 * as a client would and hear of each other through events. Where a case would be slow or
 * impossible to reach by requests, the test writes to the store or calls the world directly and
 * then looks at the answers. An empty error text means that a request was accepted.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.LocalBackend.Tests;

public sealed class PeopleTests : IDisposable
{
    private readonly TestBackend _backend = new();
    private readonly TestPlayer _one;
    private readonly TestPlayer _two;

    public PeopleTests() => (_one, _two) = (_backend.LogIn(), _backend.LogIn());

    private GameWorld World => _backend.Backend.World;

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void AFriendshipIsAskedForAcceptedAndEnded()
    {
        Assert.Equal(_two.Id, _one.Get($"user/friends/add/{_two.Id}").Data()["user"]!["UserID"]!.StrValue());
        // Asking the same person a second time is refused while the first request waits.
        Assert.NotEqual("", _one.Get($"user/friends/add/{_two.Id}").Error());
        Assert.Equal(_one.Id, _two.Hear("new-friend-request").Sender!.UserID);

        // The query names the sender and the receiver for approval and withdrawal alike, so the
        // backend has to tell by the caller who may do what. The sender can't approve his own
        // request, and a third account can't cancel it.
        var request = $"?senderId={_one.Id}&receiverId={_two.Id}";
        Assert.NotEqual("", _one.Get("user/friends/approve-request" + request).Error());
        Assert.NotEqual("", _backend.LogIn().Get("user/friends/cancel-request" + request).Error());
        Assert.Equal(_one.Id, _two.Get("user/friends/approve-request" + request).Data()["user"]!["UserID"]!.StrValue());
        Assert.Equal(_two.Id, _one.Hear("friend-request-confirmed").Sender!.UserID);
        Assert.Contains(_two.Id, Friends(_one));
        Assert.Contains(_one.Id, Friends(_two));

        _two.Get($"user/friends/remove/{_one.Id}");
        Assert.Equal(_two.Id, _one.Hear("friend-removed").Sender!.UserID);
        Assert.DoesNotContain(_two.Id, Friends(_one));
        Assert.DoesNotContain(_one.Id, Friends(_two));
    }

    [Fact]
    public void WhoAskEachOtherAreFriendsAtOnce()
    {
        // The second request meets the first one coming the other way and acts as its acceptance,
        // so both sides hear a confirmation and nobody has to approve anything.
        _one.Get($"user/friends/add/{_two.Id}");
        _two.Get($"user/friends/add/{_one.Id}");
        Assert.Equal(_two.Id, _one.Hear("friend-request-confirmed").Sender!.UserID);
        Assert.Equal(_one.Id, _two.Hear("friend-request-confirmed").Sender!.UserID);
        Assert.Contains(_two.Id, Friends(_one));
    }

    [Fact]
    public void OnlyTheNewestOfMoreThanAHundredRequestsWait()
    {
        var bots = World.Store.List<string>("SELECT id FROM accounts WHERE person > 0 AND id NOT IN (SELECT sender FROM requests) LIMIT 120");
        // Bots who know the player already are left out, as they have no reason to ask. Enough of
        // the 120 must remain to go over the limit of 100.
        var strangers = bots.Where(bot => !World.Friends.Know(bot, _two.Id)).ToList();
        foreach (var stranger in strangers) World.Friends.Ask(stranger, _two.Id);
        // The order is compared too: with 117 requests the first 17 are dropped and the rest stay
        // in the order in which they were asked.
        Assert.Equal(strangers.TakeLast(100), World.Friends.Asking(_two.Id).Keys);
    }

    [Fact]
    public void AWithdrawnRequestCannotBeAccepted()
    {
        _one.Get($"user/friends/add/{_two.Id}");
        var request = $"?senderId={_one.Id}&receiverId={_two.Id}";
        _one.Get("user/friends/cancel-request" + request);
        Assert.NotEqual("", _two.Get("user/friends/approve-request" + request).Error());
        Assert.DoesNotContain(_one.Id, Friends(_two));
    }

    [Fact]
    public void WhoeverWithdrawsHisRequestJustAsItIsAcceptedLearnsThat()
    {
        _one.Get($"user/friends/add/{_two.Id}");
        var request = $"?senderId={_one.Id}&receiverId={_two.Id}";
        // The first answer may have got lost.
        for (var i = 0; i < 2; i++) Assert.Equal("", _two.Get("user/friends/approve-request" + request).Error());
        Assert.Equal("You are friends already.", _one.Get("user/friends/cancel-request" + request).Error());
        Assert.Single(_one.Events(), static message => message.Type == "friend-request-confirmed");
        // Whoever has parted since has nothing to withdraw.
        _two.Get($"user/friends/remove/{_one.Id}");
        Assert.Equal("", _one.Get("user/friends/cancel-request" + request).Error());
    }

    [Fact]
    public void BotsAcceptFriendsAfterAMomentAndAskThoseWhoPlayMuch()
    {
        var bot = World.Store.One<string>("SELECT id FROM accounts WHERE person = 200");
        _one.Get($"user/friends/add/{bot}");
        _one.Events();
        // The clock hasn't moved yet, so the bot's answer is still due. It comes after the wait of
        // six seconds.
        Assert.DoesNotContain(bot, Friends(_one));
        _backend.Wait(6);
        Assert.Equal(bot, _one.Hear("friend-request-confirmed").Sender!.UserID);

        World.Store.Execute("UPDATE accounts SET wins = 10 WHERE id = @Id", new { _one.Id });
        Assert.Single(_one.Events(), message => message.Type == "new-friend-request");
        // The request was delivered by the call before, and asking for events again brings no
        // second one.
        Assert.DoesNotContain(_one.Events(), message => message.Type == "new-friend-request");
    }

    [Theory]
    [InlineData("%")]
    [InlineData("_")]
    [InlineData("' OR 1=1 --")]
    public void SearchTakesEverySignAsWritten(string text)
    {
        // Taken as a pattern, the percent sign or the underscore would match nearly everybody, and
        // the quote would end the text of a query put together by hand. An empty result shows that
        // the signs are plain text.
        Assert.Empty(Search(text));
        World.Store.Execute("UPDATE accounts SET name = @name WHERE id = @Id", new { name = $"Mr {text} X", _two.Id });
        Assert.Equal(_two.Id, Assert.Single(Search(text)).UserID);
    }

    [Fact]
    public void SearchFindsOthersByPartsOfTheirNames()
    {
        World.Store.Execute("UPDATE accounts SET name = 'Zaz' WHERE id = @Id", new { _two.Id });
        var found = Search("a");
        // At most 30 are found. The player comes first although "Zaz" would be late in the
        // alphabet.
        Assert.Equal((30, _two.Id), (found.Count, found[0].UserID));
        // Names of our own: by chance others bear a part of the given ones.
        World.Store.Execute("UPDATE accounts SET name = 'Izzyxq One' WHERE id = @Id", new { _one.Id });
        World.Store.Execute("UPDATE accounts SET name = 'Izzyxq Two' WHERE id = @Id", new { _two.Id });
        // Both players bear the searched part, but the one who searches isn't in his own result.
        // Upper and lower case make no difference.
        Assert.Equal(_two.Id, Assert.Single(Search("ZYXQ")).UserID);
        // The team's name lies inside the stored JSON, not in a column, and is searched as well.
        World.Store.Execute("UPDATE accounts SET team = json_set(team, '$.name', 'Lake Quokkas') WHERE id = @Id", new { _two.Id });
        Assert.Equal(_two.Id, Assert.Single(Search("quokka")).UserID);
    }

    [Fact]
    public void AProfileShowsEverythingButWhatIsPrivate()
    {
        World.Store.Execute("UPDATE accounts SET email = 'secret@example.com' WHERE id = @Id", new { _two.Id });
        var answer = _one.Get($"user/{_two.Id}");
        Assert.DoesNotContain("secret@example.com", answer.Body);
        var user = RecordJson.Read<VorizaUser>(answer.Data()["user"]!);
        // Friends and packs of somebody else come back empty. The own profile below has three
        // friends, so a new account does have some to hide.
        Assert.Equal((0, 0), (user.Friends!.Count, user.CardPacks.Count));
        Assert.Equal(_two.LoginData["user"]!["UserTeam"], answer.Data()["user"]!["UserTeam"]);

        var own = RecordJson.Read<VorizaUser>(_one.Get($"user/{_one.Id}").Data()["user"]!);
        Assert.Equal(3, own.Friends!.Count);
        Assert.NotEqual("", _one.Get("user/nobody").Error());
    }

    /// <summary>The store tells it in a column of another name. Were it not read, every bot would be a user, with money.</summary>
    [Fact]
    public void TheStoreKnowsWhoIsABot()
    {
        Assert.False(World.Accounts.Get(_one.Id).IsBot);
        Assert.Equal(200, World.Accounts.Get(World.Store.One<string>("SELECT id FROM accounts WHERE person = 200")).BotNumber);
    }

    [Fact]
    public void EverybodyCanSeeWhoIsABot()
    {
        World.Store.Execute("UPDATE accounts SET name = 'Izzyxq' WHERE person = 200 OR id = @Id", new { _two.Id });
        // The friendship puts the second player into the friend list next to the bots, so that the
        // list has both kinds to tell apart.
        World.Friends.Connect(_one.Id, _two.Id);
        var found = Search("Izzyxq");
        Assert.Equal(2, found.Count);
        Assert.All(found, user => Assert.Equal(user.UserID != _two.Id, user.Bot));
        Assert.All(found, user => Assert.Equal(user.Bot, RecordJson.Read<VorizaUser>(_one.Get($"user/{user.UserID}").Data()["user"]!).Bot));
        var friends = RecordJson.ReadMap<FriendSimpleUser>(_one.Get("user/friends").Data()["friends"]);
        Assert.All(friends.Values, user => Assert.Equal(user.UserID != _two.Id, user.Bot));
        // A record without the field reads as a human.
        Assert.False(RecordJson.Read<SimpleUser>("{}").Bot);
    }

    /// <summary>Also of those who aren't in an account's group.</summary>
    [Fact]
    public void EveryBotHasAGroup() =>
        Assert.All(World.Store.List<string>("SELECT id FROM accounts WHERE person > 0 AND division = 0"), bot =>
        {
            var data = _one.Get($"user/{bot}").Data();
            var group = RecordJson.Read<Group>(data["group"]!);
            // Counting distinct ids and distinct team names shows that the group is filled with 30
            // different members, not with repeated ones.
            Assert.Equal(30, group.UserScores!.DistinctBy(score => score.UserId).Count());
            Assert.Equal(30, group.UserScores!.DistinctBy(score => score.TeamName).Count());
            Assert.Contains(group.UserScores!, score => score.UserId == bot);
            Assert.Equal(group.Id, data["user"]!["GroupId"]!.StrValue());
        });

    [Fact]
    public void TheScoreboardKnowsTheBestAndOnesOwnPlace()
    {
        var data = _one.Get("game/score").Data();
        var top = RecordJson.ReadList<VorizaUserScore>(data["top-scores"]);
        Assert.Equal(100, top.Count);
        // Just the ratings are compared, so this doesn't settle the order of accounts with equal
        // ratings. The test of the places below does.
        Assert.Equal(top.OrderByDescending(score => score.Rating).Select(score => score.Rating), top.Select(score => score.Rating));
        // A new account starts below the hundred best, so its place has to be worked out apart
        // from the list.
        Assert.InRange(data["user-position"]!.IntValue(), 101, 242);
        Assert.Equal(_one.Id, data["user-score"]!["UserId"]!.StrValue());
    }

    [Fact]
    public void EverybodyHasHisOwnPlaceAmongThousands()
    {
        var like = World.Accounts.Get(_one.Id);
        World.Store.InTransaction(() =>
        {
            for (var i = 0; i < 300; i++)
                World.Accounts.Add(new() { Name = "User", Team = like.Team, Formation = like.Formation, Look = like.Look, Rating = i % 30 * 20, Wins = i % 7, Losses = i % 5 });
        });
        // This ranks the whole table in memory as the yardstick. The scoreboard has to give the
        // same places and the same first hundred, whatever way it finds them.
        var all = World.Store.List<Account>("SELECT * FROM accounts").ConvertAll(World.Accounts.Score);
        VorizaUserScore.Rank(all);
        // Every tenth human is enough, as each check asks for a whole scoreboard.
        foreach (var score in all.Where(score => World.Accounts.Get(score.UserId) is { IsBot: false }).Where((_, i) => i % 10 == 0))
        {
            var (top, own) = World.Scores.Of(score.UserId);
            Assert.Equal((score.UserId, score.Ordinal), (own.UserId, own.Ordinal));
            Assert.Equal(all.Take(100).Select(static line => line.UserId), top.Select(static line => line.UserId));
        }
    }

    [Fact]
    public void TheWorldRankingIsNeverWonForGood()
    {
        World.Store.Execute("UPDATE accounts SET rating = 20_000 WHERE id = @Id", new { _one.Id });
        Sleep();
        // After a day somebody is ahead of 20,000 again, yet the player stays among the first ten.
        Assert.InRange(Place(), 2, 10);
        // A good evening brings the first place, also after a new start of the game.
        World.Store.Execute("UPDATE accounts SET rating = 20_200 WHERE id = @Id", new { _one.Id });
        Assert.Equal(1, Place());
        _backend.Restart();
        Assert.Equal(1, Place());
        Sleep();
        Assert.InRange(Place(), 2, 10);
        // The ratings stored for bots stay at 2000 or less, so the lead over the player isn't
        // written to their accounts.
        Assert.InRange(World.Store.One<int>("SELECT max(rating) FROM accounts WHERE person > 0"), 1000, 2000);

        void Sleep()
        {
            _backend.Wait(86_400);
            // A day has gone by on the clock, so a new token keeps the age of the old one out of
            // the test.
            _one.AccessToken = World.Tokens.Create(_one.Id);
        }

        int Place() => _one.Get("game/score").Data()["user-position"]!.IntValue();
    }

    private List<SimpleUser> Search(string text) => RecordJson.ReadList<SimpleUser>(_one.Post("user/search", ("username", text)).Data()["users"]);

    /// <summary>
    /// The friends come as an object whose property names are the user ids.
    /// </summary>
    private static IEnumerable<string> Friends(TestPlayer player) => player.Get("user/friends").Data().ObjectValue("friends").Properties().Select(friend => friend.Name);
}

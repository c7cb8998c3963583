/*
 * Tests leagues from their creation or their daily and hourly opening to prizes and deletion, with
 * users, bots and money. The helpers at the end send requests as a user and return the answer or
 * the part of it that is compared; Play alone goes straight to the world. Nothing runs by itself:
 * a test advances the manual clock, and the requests that follow show what became due. Each test
 * begins with one user who has exactly 10,000 coins, so the sums can be checked to the coin.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Tests;

public sealed class LeagueTests : IDisposable
{
    /// <summary>
    /// The clock runs ahead by days and weeks in here, and the users' tokens must outlive that.
    /// </summary>
    private readonly TestBackend _backend = new(tokenDays: 60);
    private readonly TestPlayer _player;

    public LeagueTests()
    {
        _player = _backend.LogIn();
        // Books the difference to what a new guest has, so that he owns 10,000 whatever he starts
        // with.
        World.Accounts.Book(_player.Id, 10_000 - Coins(_player));
    }

    private GameWorld World => _backend.Backend.World;

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void ThereIsAlwaysOneToJoinOneToPlayAndOneThatIsOver()
    {
        for (var day = 0; day < 3; day++)
        {
            var now = _backend.Clock.GetUtcNow().UtcDateTime;
            var leagues = Leagues();
            Assert.Contains(leagues, league => league.RegistrationAvailableTo > now && league.AvailablePlaces > 0);
            Assert.Contains(leagues, league => league.OpenedFrom < now && league.OpenedTo > now);
            // A third winner is there only once the league has been settled, so this also shows
            // that leagues end by themselves.
            Assert.All(leagues.Where(league => league.OpenedTo < now), league => Assert.NotNull(Whole(league.Id).WinnerThird));
            Assert.InRange(leagues.Count, 5, 7);
            _backend.Clock.Advance(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void AQuickOneAlwaysBeginsWithinTenMinutes()
    {
        // The test relies on the quick league standing first in the list.
        var shown = Leagues()[0];
        // The steps run from 0 to 12 minutes. The longest are wider than the ten minutes before a
        // start, so a beginning can fall between two looks.
        for (var i = 0; i < 200; i++, _backend.Clock.Advance(TimeSpan.FromMinutes(i % 13)))
        {
            AssertSoon(_player);
            // It begins when it said, also without users. Then another one takes its place.
            var (later, isDue) = (Leagues()[0], _backend.Clock.GetUtcNow() >= shown.OpenedFrom);
            // Opening time and name must both change if the shown league was due, and both stay if
            // it wasn't. A league that was put off, or replaced too early, fails here.
            Assert.Equal((isDue, isDue), (later.OpenedFrom != shown.OpenedFrom, later.LeagueName != shown.LeagueName));
            shown = later;
        }
        // After some 200 steps there may be no pile of old quick leagues in the store.
        Assert.InRange(CountQuick(), 1, 2);
        var first = AssertSoon(_player);

        Assert.Equal("", Join(_player, first).Error());
        Assert.Equal(10_000 - 20, Coins(_player));
        // With the first user these 15 fill the 16 places.
        for (var i = 0; i < 15; i++) Assert.Equal("", Join(_backend.LogIn(), first).Error());
        // Now no bot is left to make way.
        var late = _backend.LogIn();
        var next = AssertSoon(late);
        Assert.NotEqual(first, next);
        Assert.StartsWith("You are in a one-hour league already.", Join(_player, next).Error());
        // AssertSoon has promised a start within ten minutes, so the league is running now.
        // Whoever isn't in it no longer finds it in his list.
        _backend.Clock.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal("", Play(_player, first));
        Assert.DoesNotContain(Leagues(late), league => league.Id == first);
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        Assert.True(Whole(first).IsFinished);
        // The rule of one quick league at a time ends with the league, so he may join the next.
        Assert.Equal("", Join(_player, AssertSoon(_player)).Error());
        Assert.Equal(2, CountQuick());

        int CountQuick() => World.Store.One<int>("SELECT count(*) FROM leagues WHERE quick = 1");
    }

    [Fact]
    public void ALeagueGoesFromItsCreationToItsPrizes()
    {
        var league = RecordJson.Read<VorizaPrivateLeague>(Create().Data()["league"]!);
        // 100 of his own, 16 for what he may earn, 3.84 for players and hours.
        Assert.Equal(10_000 - 120, Coins(_player));
        var member = _backend.LogIn();
        Assert.Equal("", Join(member, league.Id).Error());
        // The member had 150 coins and pays the fee of 100. The creator pays nothing more when
        // others join.
        Assert.Equal((50, 10_000 - 120), (Coins(member), Coins(_player)));
        Assert.NotEqual("", Join(member, league.Id).Error());
        // Joined, but still in registration: matches don't count before the league has begun.
        Assert.NotEqual("", Play(member, league.Id));
        // By his computer's wrong clock it was over, and he wasn't told of the fee.
        Assert.NotEqual("", member.Get($"league/leave?leagueId={league.Id}&onlyIfOver=True").Error());

        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // Bots fill 70 % of the places.
        Assert.Equal(8 - 2 - 5, Whole(league.Id).AvailablePlaces);
        // Once the league is running, nobody can leave it.
        Assert.NotEqual("", _player.Get($"league/leave?leagueId={league.Id}").Error());
        for (var match = 0; match < 20; match++) Assert.Equal("", Play(member, league.Id));
        // 20 wins at 3 points each. The table is sorted, so the leader is at index 0.
        Assert.Equal(60, Scores(league.Id)[0].Rating);
        Assert.NotEqual("", Collect(member, league.Id).Error());

        _backend.Clock.Advance(TimeSpan.FromDays(2));
        league = Whole(league.Id);
        Assert.Equal(member.Id, league.WinnerFirst!.UserID);
        Assert.Contains(World.Events.Waiting(member.Id).Messages, news => news.Message.StartsWith($"\"{league.LeagueName}\" is over", StringComparison.Ordinal));
        // Seven members have paid. 10 % of the pot for the creator, 54 % for the winner.
        Assert.Equal(700, VorizaMoneyValue.GetCoinCount(league.WinnerMoneyRewards));
        Assert.Equal(10_000 - 120 + 70, Coins(_player));
        // The winner can't leave while his prize is waiting, or he would lose it. After he has
        // collected it the same request succeeds.
        Assert.NotEqual("", member.Get($"league/leave?leagueId={league.Id}").Error());
        var prize = Collect(member, league.Id).Data();
        Assert.Equal(5, RecordJson.ReadList<VorizaUserItem>(prize["rewards-items"]).Single().Count);
        Assert.Equal(378, RecordJson.ReadList<VorizaMoneyValue>(prize["rewards-money"]).Single().Value);
        // 50 coins were left after the fee, and 378 is 54 % of the 700.
        Assert.Equal(428, Coins(member));
        Assert.NotEqual("", Collect(member, league.Id).Error());
        Assert.True(Whole(league.Id).RewardsCollectedFirst);
        Assert.Equal("", member.Get($"league/leave?leagueId={league.Id}").Error());
        // Having left, he still stands in the table that the others see.
        Assert.Contains(Scores(league.Id), score => score.UserId == member.Id);
    }

    [Fact]
    public void BotsCanNotBeMilked()
    {
        // However many leagues there are, and however much the organiser keeps.
        for (var week = 1; week <= 2; week++)
        {
            // Ten leagues of 50 places, in which the organiser keeps 0, 10 and so on up to 90 %.
            var ids = Enumerable.Range(0, 10).Select(i => IdOf(Create(wish => (wish.MaxPlayers, wish.OrganizerProfitPercentage) = (50, 10 * i)))).ToList();
            _backend.Clock.Advance(TimeSpan.FromHours(1));
            // His ten fees of 100 make 1000, and the bots add 3000 in all, however many leagues
            // share them. Eight days later they have as much again, but no more.
            Assert.Equal((10 * 100) + 3000, ids.Sum(Pot));
            _backend.Clock.Advance(TimeSpan.FromDays(8));
            // Collecting frees him from the old leagues, of which he may be in ten at most. The
            // booking below pays for the next round.
            foreach (var league in Leagues().Where(league => league.LeagueName == "The Cup")) Collect(_player, league.Id);
            World.Accounts.Book(_player.Id, 10_000);
        }
        var greedy = IdOf(Create(wish => wish.OrganizerProfitPercentage = 100));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // If the organiser keeps everything, nobody could win anything, so no bot joins and the
        // creator is alone in the table.
        Assert.Single(Scores(greedy));
    }

    [Fact]
    public void NobodyLosesByWinning()
    {
        // Here bots have spent all that they had.
        IdOf(Create(wish => (wish.MaxPlayers, wish.OrganizerProfitPercentage, wish.ParticipationFee) = (10, 0, [VorizaMoneyValue.MakeCoins(5000)])));
        var coins = Coins(_player);
        var id = IdOf(Create(wish => (wish.OrganizerProfitPercentage, wish.ParticipationFee) = (0, [VorizaMoneyValue.MakeCoins(1000)])));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        for (var match = 0; match < 20; match++) Assert.Equal("", Play(_player, id));
        _backend.Clock.Advance(TimeSpan.FromDays(2));
        // The pot holds nothing but his own fee of 1000, since the league before has used up the
        // bots' money.
        Assert.Equal((1000, _player.Id), (Pot(id), Whole(id).WinnerFirst!.UserID));
        Assert.Equal(1000, RecordJson.ReadList<VorizaMoneyValue>(Collect(_player, id).Data()["rewards-money"]).Single().Value);
        // He gets the whole pot, not the winner's usual share, which would be less than he has
        // paid. What he is short of, 1 to 10 coins, is the price of creating the league.
        Assert.InRange(Coins(_player), coins - 10, coins - 1);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(48)]
    public void BotsPlayInALeagueOfAnyLengthAllTheTime(int hours)
    {
        // Each draws the times of its matches. In one of hundreds, a quarter has a few less than it should; three together are steady.
        var ids = Enumerable.Range(0, 3).Select(_ => IdOf(Create(wish => (wish.MaxPlayers, wish.LeagueDurationMs) = (50, hours * 3_600_000)))).ToList();
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        List<int> played = [];
        // Reads first and advances then, so the five values are from the start, the three quarters
        // and the end of the league.
        for (var part = 0; part <= 4; part++, _backend.Clock.Advance(TimeSpan.FromHours(hours / 4.0))) played.Add(Bots().Sum(score => score.MatchesPlayed));
        Assert.All(Bots(), score => Assert.InRange(score.MatchesPlayed, 2, hours < 48 ? 3 : 13));
        Assert.Equal(0, played[0]);
        // An even spread would put a quarter of the matches into each part. Between a tenth and a
        // half is allowed, as the times are drawn at random.
        Assert.All(played.Zip(played.Skip(1)), part => Assert.InRange(part.Second - part.First, played[^1] / 10, played[^1] / 2));
        // Whatever one has won or drawn, somebody else has lost or drawn.
        Assert.Equal((Bots().Sum(score => score.Wins), 0), (Bots().Sum(score => score.Losses), Bots().Sum(score => score.Draws) % 2));

        // The creator is left out because he plays no match here.
        IEnumerable<VorizaUserScore> Bots() => ids.SelectMany(Scores).Where(score => score.UserId != _player.Id);
    }

    [Fact]
    public void BotsComeAtAnyFeeButPayNoMoreThanTheyHave()
    {
        var id = IdOf(Create(wish => (wish.MaxPlayers, wish.OrganizerProfitPercentage, wish.ParticipationFee) = (10, 0, [VorizaMoneyValue.MakeCoins(5000)])));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // Seven bots, 70 % of ten places, and the creator make 8. At the full fee the bots would
        // have brought 35,000, but they add the 3000 that they have.
        Assert.Equal((8, 5000 + 3000), (Scores(id).Count, Pot(id)));
    }

    [Fact]
    public void BotsLeaveThePlacesToUsers()
    {
        var id = IdOf(Create(wish => wish.MaxPlayers = 5));
        var friends = Enumerable.Range(0, 5).Select(_ => _backend.LogIn()).ToList();
        Assert.Equal("", Join(friends[0], id).Error());
        // By now the league would be full, if bots counted.
        _backend.Clock.Advance(TimeSpan.FromMinutes(59));
        for (var i = 1; i < 4; i++)
        {
            // With the creator and i friends in, 5 - 1 - i places are free of users. Bots may seem
            // to hold some of them, but at least one must be shown as free. For i = 1 that is 1 to
            // 3, for i = 3 exactly 1.
            Assert.InRange(Whole(id).AvailablePlaces, 1, 4 - i);
            Assert.Equal("", Join(friends[i], id).Error());
        }
        // All five places now belong to users, and the bots that were shown are gone. The fifth
        // friend is refused, because users don't make way.
        Assert.Equal((5, 0), (Scores(id).Count, Whole(id).AvailablePlaces));
        Assert.NotEqual("", Join(friends[4], id).Error());
    }

    [Fact]
    public void AsManyFriendsAsItHasPlacesShareTheLeagueOfTheDayAndTheNextOnesFindAnother()
    {
        var first = OpenToday();
        var friends = Enumerable.Range(0, 16).Select(_ => _backend.LogIn()).ToList();
        // They join one after another, and each must still see a free place before he does. The
        // list never shows more than 7, although the first one finds 16 without a user.
        Assert.All(friends, friend =>
        {
            Assert.InRange(Leagues(friend).Single(league => league.Id == first.Id).AvailablePlaces, 1, 7);
            Assert.Equal("", Join(friend, first.Id).Error());
        });
        // The table holds the 16 friends and nobody else, so the bots have made way.
        Assert.Equal(friends.Select(static friend => friend.Id).Order(), Scores(first.Id).Select(static score => score.UserId).Order());
        Assert.Equal("This league is full.", Join(_player, first.Id).Error());

        var second = OpenToday();
        // The full league has a successor, but whoever is in the first may not join that one on
        // the same day.
        Assert.Equal("You are in one of today's leagues already.", Join(friends[0], second.Id).Error());
        for (var i = 0; i < 16; i++) Assert.Equal("", Join(_backend.LogIn(), second.Id).Error());
        var third = OpenToday();
        Assert.Equal("", Join(_player, third.Id).Error());
        Assert.Distinct([first.LeagueName, second.LeagueName, third.LeagueName]);
        _backend.Clock.Advance(TimeSpan.FromDays(1));
        // A day later the limit is over for him, though he joined a league yesterday.
        Assert.Equal("", Join(_player, OpenToday().Id).Error());

        // The length of more than a day tells these from the quick leagues. Single also checks
        // that just one of them is open at a time.
        SimplePrivateLeague OpenToday() => Leagues().Single(league => league.OpenedTo - league.OpenedFrom > TimeSpan.FromDays(1)
            && league.RegistrationAvailableTo > _backend.Clock.GetUtcNow() && league.AvailablePlaces > 0);
    }

    [Fact]
    public void APasscodeKeepsOthersOutAndStaysSecret()
    {
        var league = RecordJson.Read<VorizaPrivateLeague>(Create(wish => wish.RegistrationToken = "open sesame").Data()["league"]!);
        // Even the creator's own answer doesn't contain the passcode. That there is one shows in
        // Protected.
        Assert.Equal("", league.RegistrationToken);
        Assert.True(Leagues().Single(summary => summary.Id == league.Id).Protected);
        var member = _backend.LogIn();
        // A wrong passcode is refused with status 2, and the next line shows that no fee was
        // taken.
        Assert.Equal(2, Join(member, league.Id, "open").Json()["status"]!.IntValue());
        Assert.Equal(150, Coins(member));
        Assert.Equal("", Join(member, league.Id, "open sesame").Error());

        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // Not even a bot comes in.
        Assert.Equal(((string[])[member.Id, _player.Id]).Order(), Scores(league.Id).Select(score => score.UserId).Order());
    }

    [Fact]
    public void APasscodeCannotBeGuessed()
    {
        var (id, other) = (IdOf(Create(wish => wish.RegistrationToken = "1234")), IdOf(Create(wish => wish.RegistrationToken = "1234")));
        var member = _backend.LogIn();
        // He will join two leagues at 100 coins each, for which the 150 of a new guest aren't
        // enough.
        World.Accounts.Book(member.Id, 1000);
        for (var i = 0; i < 10; i++) Assert.Equal("This isn't the passcode.", Join(member, id, $"{i}").Error());
        // After ten wrong attempts even the right passcode is refused, or guessing could simply go
        // on. The count belongs to the one league: the other still lets him in.
        Assert.Equal("Too many wrong passcodes. You can try again in 6 min.", Join(member, id, "1234").Error());
        Assert.Equal("", Join(member, other, "1234").Error());
        _backend.Wait(6 * 60);
        Assert.Equal("", Join(member, id, "1234").Error());
    }

    [Fact]
    public void WhoeverIsAloneGetsHisMoneyBackAtOnce()
    {
        // The passcode keeps bots away, so he stays alone.
        var id = IdOf(Create(wish => wish.RegistrationToken = "only me"));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        Assert.StartsWith("Nobody else has joined \"The Cup\"", _player.Hear("group-status-update").Message);
        // He gets back the full 120, the price of creating the league as well as his fee, and the
        // league counts as finished without having been played.
        Assert.Equal((10_000, true), (Coins(_player), Whole(id).IsFinished));
        Assert.Equal("", _player.Get($"league/find-match/{id}").Json().ObjectValue("errors").StrValue("error"));
        Assert.NotEqual("", Collect(_player, id).Error());
        Assert.Equal("", _player.Get($"league/leave?leagueId={id}").Error());
    }

    [Fact]
    public void ALeagueThatCanNotBeSettledKeepsNobodyElseFromPlaying()
    {
        var (rich, broken) = (IdOf(Create()), IdOf(Create()));
        // One league gets a huge pot, and the other a share that makes its settlement fail. Both
        // have the same creator and fall due together, so the failure of one could spoil the
        // other.
        World.Store.Execute("UPDATE leagues SET pot = 30000000 WHERE id = @rich", new { rich });
        // The share of its creator can't be booked.
        World.Store.Execute("UPDATE leagues SET cut = -10000000 WHERE id = @broken", new { broken });
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        for (var match = 0; match < 40; match++) Assert.Equal("", Play(_player, match % 2 == 0 ? rich : broken));
        _backend.Clock.Advance(TimeSpan.FromDays(3));
        Assert.Equal("", _backend.LogIn(_player).Get("league/get-leagues").Error());
        Assert.Equal((true, false), (Whole(rich).IsFinished, Whole(broken).IsFinished));
        // 10 % of the 30,000,000 are 3,000,000 for the creator, on top of the 9760 that two
        // creations at 120 have left him.
        Assert.InRange(Coins(_player), 3_000_000, 3_010_000);
        // Nobody has heard of an end that was undone.
        Assert.Single(World.Events.Waiting(_player.Id).Messages, static news => news.Message.StartsWith("\"The Cup\" is over", StringComparison.Ordinal));

        World.Store.Execute("UPDATE leagues SET cut = 10 WHERE id = @broken", new { broken });
        // A settlement that has failed is tried again after an hour, not with every request: at 59
        // minutes nothing has happened yet, at 60 it is done.
        _backend.Clock.Advance(TimeSpan.FromMinutes(59));
        Assert.False(Whole(broken).IsFinished);
        _backend.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.True(Whole(broken).IsFinished);
    }

    [Fact]
    public void NobodyHidesTheLeaguesOfOthers()
    {
        var (friend, stranger) = (_backend.LogIn().Id, _backend.LogIn().Id);
        World.Friends.Connect(_player.Id, friend);
        Open("friend", [friend]);
        Open("stranger", [stranger]);
        // Their leagues go straight into the store, so these accounts needn't log in, pay or keep
        // to ten leagues.
        var crowd = World.Store.List<string>("SELECT id FROM accounts WHERE person > 0 LIMIT 80");
        Open("crowd", crowd[..30]);
        // Each creator has nine leagues. Those of a friend are all shown, while a stranger gets
        // two places, however many he opens.
        AssertShown(friends: 9, strangers: 2);
        // Now there isn't room for two of each.
        Open("crowd", crowd[30..]);
        AssertShown(friends: 9, strangers: 0);

        void Open(string name, List<string> creators)
        {
            // Gives each group of leagues a later registration time than the one before.
            _backend.Clock.Advance(TimeSpan.FromMinutes(1));
            World.Store.Execute(
                """
                WITH RECURSIVE numbers (nr) AS (SELECT 1 UNION ALL SELECT nr + 1 FROM numbers WHERE nr < 9)
                INSERT INTO leagues (id, creator, name, texts, players, fee, cut, registration_from, registration_to, ends_at)
                SELECT accounts.id || nr, accounts.id, @name, '', 8, 100, 0, @Now, @Now + @Day, @Now + 2 * @Day FROM accounts, numbers WHERE id IN @creators
                """,
                new { name, creators, World.Now, UnixTime.Day });
        }

        void AssertShown(int friends, int strangers)
        {
            var shown = Leagues();
            Assert.Equal((friends, strangers), (Count("friend"), Count("stranger")));
            // The list stops at 100 leagues that aren't over. Two for each of the 81 strangers
            // would be 162.
            Assert.Equal(100, shown.Count(league => league.OpenedTo > _backend.Clock.GetUtcNow()));
            // However many leagues users open, the backend's own ones must stay visible, a quick
            // one as well as one with a name from its data.
            AssertSoon(_player);
            Assert.Contains(shown, league => World.Data.League.Names.Exists(about => about[0] == league.LeagueName) && league.AvailablePlaces > 0);

            int Count(string name) => shown.Count(league => league.LeagueName == name);
        }
    }

    [Fact]
    public void LeaguesThatNobodyWillLookAtAreDeleted()
    {
        // Whoever has left early may come back until it begins. His share of the pot is paid as ever.
        var id = IdOf(Create(static wish => wish.RegistrationToken = "only me"));
        Assert.Equal(("", 1), (Leave(_player, id), Count()));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // The league is deleted when it begins, as nobody is in it any more. He still gets his
        // cut, 10 % of the pot of 100.
        Assert.Equal((0, 10_000 - 120 + 10), (Count(), Coins(_player)));

        // Who was alone has his money back, and sees the league until he leaves it, or for three days.
        id = IdOf(Create(static wish => wish.RegistrationToken = "only me"));
        var other = IdOf(Create(static wish => wish.RegistrationToken = "only me"));
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        Assert.True(Whole(id).IsFinished);
        // After he has left it his screen asks for the table once more.
        _backend.Clock.Advance(TimeSpan.FromSeconds(59));
        Assert.Equal("", Leave(_player, other));
        _backend.Clock.Advance(TimeSpan.FromSeconds(1));
        // Straight after he has left, the league is still there for that last request. The count
        // two days later shows that it is gone by then.
        Assert.Single(Scores(other));
        _backend.Clock.Advance(TimeSpan.FromDays(2));
        // The one that remains is the league he hasn't left.
        Assert.Equal(1, Count());
        Assert.Contains(Leagues(), league => league.Id == id);
        _backend.Clock.Advance(TimeSpan.FromDays(2));
        Assert.Equal(("There is no such league.", 0), (_player.Get($"league/{id}").Error(), Count()));

        // Of two who have played, one may look back.
        var friend = _backend.LogIn();
        id = IdOf(Create(static wish => wish.RegistrationToken = "us two"));
        Assert.Equal("", Join(friend, id, "us two").Error());
        _backend.Clock.Advance(TimeSpan.FromDays(3));
        foreach (var (player, left) in new[] { (friend, 1), (_player, 0) })
        {
            Collect(player, id).Data();
            // The league stays for the one who is still in it and goes with the last. The tuple is
            // evaluated from left to right, so the leaving comes before the count.
            Assert.Equal(("", left), (Leave(player, id), Count()));
        }

        // Whoever leaves can't win the bots' money a second time in the week.
        id = IdOf(Create(static wish => (wish.MaxPlayers, wish.ParticipationFee) = (10, [VorizaMoneyValue.MakeCoins(1000)])));
        _backend.Clock.Advance(TimeSpan.FromDays(3));
        // His fee of 1000 and the 3000 of the bots.
        Assert.Equal(4000, Pot(id));
        Collect(_player, id);
        // Nobody is in it now, and yet it stays in the store.
        Assert.Equal(("", 1), (Leave(_player, id), Count()));
        id = IdOf(Create());
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        // Only his own fee: the bots' money for the week has gone into the league that he left. If
        // leaving gave it back to them, he could win it again and again.
        Assert.Equal(100, Pot(id));
        _backend.Clock.Advance(TimeSpan.FromDays(5));
        Assert.Equal(1, Count());

        string Leave(TestPlayer player, string league) => player.Get($"league/leave?leagueId={league}").Error();

        int Count()
        {
            // Deleting is a matter of time and of a request, so a minute passes and the leagues
            // are asked for before the rows are counted. The backend's own leagues have no creator
            // and don't count.
            _backend.Clock.Advance(TimeSpan.FromMinutes(1));
            Leagues();
            return World.Store.One<int>("SELECT count(*) FROM leagues WHERE creator IS NOT NULL");
        }
    }

    [Fact]
    public void ThousandsOfLeaguesAreDeletedInParts()
    {
        // The real league serves as the pattern for 2500 settled ones that ended long ago.
        IdOf(Create(static wish => wish.RegistrationToken = "only me"));
        World.Store.Execute(
            """
            WITH RECURSIVE numbers (nr) AS (SELECT 1 UNION ALL SELECT nr + 1 FROM numbers WHERE nr < 2500)
            INSERT INTO leagues (id, creator, name, texts, players, fee, cut, registration_from, registration_to, ends_at, settled)
            SELECT 'l' || nr, creator, name, texts, players, fee, cut, 0, 0, 0, 1 FROM leagues, numbers WHERE creator = @Id
            """,
            new { _player.Id });
        // Of 2501 leagues 1000 to 2000 are left, so one request deletes a good part but doesn't
        // hold up its user with all of them. After three requests the real one remains.
        Assert.InRange(CountLater(), 1000, 2000);
        CountLater();
        Assert.Equal(1, CountLater());

        int CountLater()
        {
            _backend.Clock.Advance(TimeSpan.FromMinutes(1));
            Leagues();
            return World.Store.One<int>("SELECT count(*) FROM leagues WHERE creator IS NOT NULL");
        }
    }

    [Fact]
    public void WhoeverComesBackSeesWhatHisLeagueHasPaid()
    {
        // Half of the pot is his, so the end of the league changes his coins noticeably.
        Create(wish => wish.OrganizerProfitPercentage = 50);
        _backend.Clock.Advance(TimeSpan.FromDays(5));
        // The log-in itself ends the league.
        var wallet = RecordJson.Read<VorizaUserWallet>(_backend.LogIn(_player).LoginData["wallet"]!);
        // If the league were settled after the wallet had been read, the log-in would show too
        // little and the game would go on with a wrong sum.
        Assert.Equal(Coins(_player), (int)wallet.GetAmount("COIN"));
    }

    /// <summary>
    /// Each spoils one field of a wish that is otherwise valid. NaN is here because comparisons
    /// such as less or greater are false for it and it slips through a plain range check; the
    /// largest long overflows when it is added to a time.
    /// </summary>
    public static TheoryData<Action<VorizaPrivateLeague>> Forgeries => new((Action<VorizaPrivateLeague>[])
    [
        wish => wish.LeagueName = "Abcd",
        wish => wish.MaxPlayers = 51,
        wish => wish.ParticipationFee = [VorizaMoneyValue.MakeCoins(-5000)],
        wish => wish.OrganizerProfitPercentage = -1000,
        wish => wish.OrganizerProfitPercentage = double.NaN,
        wish => wish.LeagueDurationMs = -1,
        wish => wish.RegistrationDurationMs = long.MaxValue,
    ]);

    [Theory]
    [MemberData(nameof(Forgeries))]
    public void ImpossibleLeaguesAreRefused(Action<VorizaPrivateLeague> forge)
    {
        Assert.NotEqual("", Create(forge).Error());
        // The refusal must come before the fee is taken.
        Assert.Equal(10_000, Coins(_player));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"MaxPlayers":"many"}""")]
    [InlineData("""{"ParticipationFee":[null]}""")]
    [InlineData("""{"ParticipationFee":[{"Value":100,"Currency":null}]}""")]
    public void BrokenLeaguesAreRefused(string json)
    {
        var answer = _player.Post("league/create-league", ("privateLeague", json));
        // Status 200 with an error text is an ordinary refusal that the game can show, where an
        // unhandled exception would end otherwise.
        Assert.Equal(200, answer.HttpStatus);
        Assert.NotEqual("", answer.Error());
    }

    [Fact]
    public void AFeeInSeveralPartsIsOneFee()
    {
        // The parts are added up before they are judged: -4900 and 5000 make 100, so the league
        // costs the same 120 as one with a single fee of 100.
        Create(wish => wish.ParticipationFee = [VorizaMoneyValue.MakeCoins(-4900), VorizaMoneyValue.MakeCoins(5000)]).Data();
        Assert.Equal(10_000 - 120, Coins(_player));
    }

    [Fact]
    public void NobodyIsInMoreThanTenLeagues()
    {
        for (var i = 0; i < 10; i++) Assert.Equal("", Create().Error());
        Assert.NotEqual("", Create().Error());
        // Joining somebody else's league falls under the same limit as creating one.
        Assert.Equal(2, Join(_player, Leagues().First(league => league.LeagueName != "The Cup").Id).Json()["status"]!.IntValue());
        // They don't stay for ever.
        _backend.Clock.Advance(TimeSpan.FromDays(6));
        foreach (var league in Leagues().Where(league => league.LeagueName == "The Cup")) Collect(_player, league.Id);
        Assert.Equal("", Create().Error());
    }

    private HttpAnswer Create(Action<VorizaPrivateLeague>? change = null)
    {
        // A wish that the backend accepts as it is: 8 places, a fee of 100, one hour of
        // registration and two days of play. The tests' sums rest on these numbers, so a change
        // here shifts many of them.
        var wish = new VorizaPrivateLeague
        {
            LeagueName = "The Cup",
            Description = "For everybody",
            RegistrationToken = "",
            MaxPlayers = 8,
            ParticipationFee = [VorizaMoneyValue.MakeCoins(100)],
            OrganizerProfitPercentage = 10,
            RegistrationDurationMs = 3_600_000,
            LeagueDurationMs = 2 * 86_400_000,
        };
        change?.Invoke(wish);
        // Returns the bare answer, so that a test can check a refusal as well as a success.
        return _player.Post("league/create-league", ("privateLeague", RecordJson.Write(wish)));
    }

    /// <summary>Wins a match against whoever is left.</summary>
    private string Play(TestPlayer player, string id)
    {
        // Check refuses a user who isn't in the league or a league that isn't running. The text of
        // that refusal is returned, so an empty string means that the win was counted, as with the
        // error text of a request.
        try
        {
            World.LeagueMatches.Count(World.LeagueMatches.Check(player.Id, id), player.Id, 1);
            return "";
        }
        catch (RefusedException refusal)
        {
            return refusal.Message;
        }
    }

    private static HttpAnswer Join(TestPlayer player, string id, string passcode = "") =>
        player.Post("league/join", ("leagueId", id), ("leagueToken", passcode));

    /// <summary>
    /// Answers with an error if there is nothing to collect, which loops over several leagues
    /// simply ignore.
    /// </summary>
    private static HttpAnswer Collect(TestPlayer player, string id) => player.Get($"league/{id}/collect-rewards");

    private List<SimplePrivateLeague> Leagues(TestPlayer? player = null) =>
        RecordJson.ReadList<SimplePrivateLeague>((player ?? _player).Get("league/get-leagues").Data()["leagues"]);

    /// <returns>A league with a free place that begins soon, but not before somebody has read what it is.</returns>
    private string AssertSoon(TestPlayer player)
    {
        var now = _backend.Clock.GetUtcNow().UtcDateTime;
        // Less than half a minute would be too short to read about the league. First throws if
        // none fits, and that is the check.
        return Leagues(player).First(league => league.AvailablePlaces > 0 && league.OpenedFrom - now is { TotalMinutes: >= 0.5 and <= 10 }).Id;
    }

    /// <summary>
    /// Asks as the first user, also for leagues in which he isn't.
    /// </summary>
    private VorizaPrivateLeague Whole(string id) => RecordJson.Read<VorizaPrivateLeague>(_player.Get($"league/{id}").Data()["league"]!);

    private List<VorizaUserScore> Scores(string id) => RecordJson.ReadList<VorizaUserScore>(_player.Get($"league/score/{id}").Data()["scores"]);

    private int Pot(string id) => (int)VorizaMoneyValue.GetCoinCount(Whole(id).WinnerMoneyRewards);

    private static string IdOf(HttpAnswer created) => created.Data()["league"]!["Id"]!.StrValue();

    /// <summary>
    /// Asks the backend as the game does, so a settlement that is due can already be in the sum.
    /// </summary>
    private static int Coins(TestPlayer player) =>
        (int)RecordJson.Read<VorizaUserWallet>(player.Get("user/wallet").Data()["wallet"]!).GetAmount("COIN");
}

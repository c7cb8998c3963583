using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Tests.Metagame;

public sealed class UserProfilesTests : IDisposable
{
    private readonly FakeSession _session = new();
    private readonly DateTime _now;

    public UserProfilesTests() => _now = _session.Now;

    private UserProfiles Users => _session.Users;

    public void Dispose() => _session.Dispose();

    [Fact]
    public void Only_strictly_newer_data_replaces_what_is_known()
    {
        var first = new VorizaUser { ID = "a", Name = "First" };
        Users.Put(first, _now);
        Users.Put(new VorizaUser { ID = "a", Name = "Same moment" }, _now);
        Assert.Same(first, Users.GetUser("a"));
        Assert.Equal(("First", -1), (Users["a"].Name, Users["a"].Rating));
        Users.Put(new VorizaUser { ID = "a", Name = "Newer" }, _now.AddTicks(1));
        Assert.Equal(("Newer", "Newer"), (Users.GetUser("a")!.Name, Users["a"].Name));

        Assert.Null(Users.GetUser("nobody"));
        Assert.Throws<KeyNotFoundException>(() => Users.GetUserTimestamp("nobody"));
    }

    [Fact]
    public void Scores_are_kept_by_what_they_count_and_not_those_of_leagues()
    {
        foreach (var origin in Enum.GetValues<RatingOrigin>())
            Users.Put(new VorizaUserScore { UserId = "a", RatingOrigin = origin }, _now);
        Assert.Equal(RatingOrigin.GlobalScoreElo, Users.GetUserGlobalScore("a")!.RatingOrigin);
        Assert.Equal(RatingOrigin.GroupScoreCoinsProfit, Users.GetUserGroupScore("a")!.RatingOrigin);
        _session.Now = _now.AddHours(1);
        Users.TouchUserGroupScore("a");
        Users.TouchUserGroupScore("nobody");
        Assert.Equal([_now, _session.Now], [Users.GetUserGlobalScoreTimestamp("a"), Users.GetUserGroupScoreTimestamp("a")]);
    }

    [Fact]
    public void A_user_has_one_rating_everywhere()
    {
        Users.Put(new SimpleUser { UserID = "a", Rating = 0 }, _now);
        Users.Put(new VorizaUserScore { UserId = "a", RatingOrigin = RatingOrigin.GlobalScoreElo, Rating = 40 }, _now.AddSeconds(1));
        Assert.Equal(40, Users["a"].Rating);
        Users.Put(new SimpleUser { UserID = "a", Rating = 30, TeamName = "Red Foxes" }, _now.AddSeconds(2));
        Assert.Equal((30, 30), (Users["a"].Rating, Users.GetUserGlobalScore("a")!.Rating));
        // An account says neither that nor, mostly, its team.
        Users.Put(new VorizaUser { ID = "a" }, _now.AddSeconds(3));
        Assert.Equal((30, "Red Foxes"), (Users["a"].Rating, Users["a"].TeamName));
    }

    [Fact]
    public void An_update_reaches_every_holder_of_the_summary_even_with_an_older_moment()
    {
        var (summary, inScore) = (new SimpleUser { UserID = "a", Name = "Old" }, new SimpleUser { UserID = "a", Name = "Old" });
        Users.Put(summary, _now);
        Users.Put(new VorizaUserScore { UserId = "a", User = inScore }, _now);
        Users.Put(new VorizaUserScore { UserId = "a", RatingOrigin = RatingOrigin.GroupScoreCoinsProfit }, _now);
        Users.UpdateUser(new SimpleUser { UserID = "a", Name = "New" }, _now.AddDays(-1));
        Assert.Equal(["New", "New"], [summary.Name, inScore.Name]);
        Assert.Equal(_now.AddDays(-1), Users.GetSimpleUserTimestamp("a"));
    }

    [Fact]
    public void A_look_up_of_a_friend_keeps_his_crest_and_rating()
    {
        Users.Put(new SimpleUser { UserID = "a", Rating = 700, Customizations = _session.DefaultLook() }, _now);
        Users.Put(new VorizaUser { ID = "a", Name = "Ann" }, _now.AddMinutes(1));
        Assert.Equal(("Ann", 700), (Users["a"].Name, Users["a"].Rating));
        Assert.NotNull(Users["a"].ParsedCustomizations);
    }

    [Theory]
    [InlineData("%%%")]
    [InlineData("AAAA")]
    [InlineData("Y2BgAAAA")]
    public void A_damaged_look_costs_only_itself(string look)
    {
        Users.Put(new SimpleUser { UserID = "a", Customizations = look }, _now);
        Assert.Null(Users["a"].ParsedCustomizations);
    }
}

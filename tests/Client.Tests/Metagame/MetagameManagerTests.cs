using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Tests.Metagame;

public sealed class MetagameManagerTests : IDisposable
{
    private readonly FakeSession _session = new();

    public void Dispose() => _session.Dispose();

    [Fact]
    public void Log_in_data_gives_the_ladder_and_the_own_group()
    {
        _session.Now = _session.Now.AddSeconds(1);
        var ladder = Ladder(JObject.Parse("""{"Id":"g","UserScoresMap":{"a":{"UserId":"a","Rating":1},"b":{"UserId":"b","Rating":2}}}"""));
        Assert.Equal("Mud", Assert.Single(ladder.ArenaStadiums).Name);
        Assert.Equal(["b", "a"], ladder.Groups["g"].UserScores!.Select(score => score.UserId));
        Assert.Equal(["Bronze", "Rookie"], [ladder.GetDivision(0).DivisionName, ladder.GetDivision(-5).DivisionName]);
        Assert.Equal(7, _session.Users.GetUserGlobalScore("me")!.Wins);
    }

    [Theory]
    [InlineData("""{"Id":"g","DivisionId":"broken"}""")]
    [InlineData("""{"Id":"g","DivisionId":1}""")]
    [InlineData("""{"Id":"g","DivisionId":-1}""")]
    public void A_broken_or_unknown_group_costs_only_itself(string group) => Assert.Empty(Ladder(JObject.Parse(group)).Groups);

    [Fact]
    public void A_group_is_ranked_and_replaces_its_older_form()
    {
        var ladder = Ladder(JObject.Parse("""{"Id":"g","LastPlace":5}"""));
        // As a rival's profile brings it.
        ladder.PutGroup(Group(("a", 1), ("b", 5), ("a", 9)), _session.Now);
        var group = Assert.Single(ladder.Groups);
        Assert.Equal(5, group.LastPlace);
        Assert.Equal([("b", 1), ("a", 2)], group.UserScores!.Select(score => (score.UserId, score.Ordinal)));
        Assert.Equal(["b", "a"], group.UserScoresMap!.Keys);
        Assert.Same(group.UserScores![0], _session.Users.GetUserGroupScore("b"));
    }

    [Fact]
    public void A_made_up_group_looks_like_a_real_one()
    {
        var ladder = Ladder(JObject.Parse("""{"Id":"g"}"""));
        var group = ladder.GenerateFakeGroup(ladder.NoobDivision, 29, ["Ann"]);
        Assert.Equal(Enumerable.Range(1, 29), group.UserScores!.Select(score => score.Ordinal));
        Assert.All(group.UserScores!, score => Assert.Matches("^~[a-z]{10}$", score.UserId));
        Assert.All(group.UserScores!, score => Assert.Equal("Ann's Team", score.TeamName));
        Assert.Matches("^[A-Z][a-z]{4,9}$", ladder.GenerateFakeGroup(ladder.NoobDivision, 1, null).UserScores![0].User!.LastName);
        Assert.Single(ladder.Groups);
    }

    private static Group Group(params (string Id, int Rating)[] scores) => new()
    {
        Id = "g",
        UserScores = [.. scores.Select(score => new VorizaUserScore { UserId = score.Id, Rating = score.Rating, RatingOrigin = RatingOrigin.GroupScoreCoinsProfit })],
    };

    private MetagameManager Ladder(JObject group) => new(_session, new()
    {
        ["divisions"] = JArray.Parse("""[{"Id":0,"DivisionName":"Bronze"}]"""),
        ["arenas"] = new JArray(new JObject { ["Stadium"] = new Stadium("Mud").SerializeToBinary(new ByteBuffer()).GetCompressedBase64() }),
        ["group"] = group,
        ["user-score"] = JObject.Parse("""{"UserId":"me","Wins":7}"""),
    });
}

/*
 * Plays through seasons by moving the backend's clock and checks who changes division and who gets
 * a pack. Earn books coins directly in the world, without a match, while Group asks the server as
 * a game would. A step of s_round leads from one season into the same point of the next, so
 * results have to be earned before the clock moves.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Tests;

public sealed class SeasonTests : IDisposable
{
    private static readonly TimeSpan s_round = TimeSpan.FromDays(3);

    /// <summary>
    /// The tests move the clock by up to 18 days, and the player's token has to last that long.
    /// </summary>
    private readonly TestBackend _backend = new(tokenDays: 30);
    private readonly TestPlayer _player;

    public SeasonTests() => _player = _backend.LogIn();

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void TheBestGoUpAndTheLastGoDown()
    {
        var first = Group();
        Earn(1000);
        _backend.Clock.Advance(s_round);
        Assert.Equal("A new season has started.", _player.Hear("group-status-update").Message);
        var silver = Group();
        Assert.NotEqual(first.Id, silver.Id);
        Assert.Equal((0, 1), (first.DivisionId, silver.DivisionId));
        // The new group tells the place reached in the season before: none yet at first, then
        // first place.
        Assert.Equal((0, 1), (first.LastPlace, silver.LastPlace));
        Assert.Equal([CardPackType.Gold], SeasonPacks());

        // Even zero coins count as having played. Without this call the player would stay in the
        // division, as WhoDoesNotPlayStays shows.
        Earn(0);
        _backend.Clock.Advance(s_round);
        Assert.Equal(0, Group().DivisionId);
        Assert.Single(SeasonPacks());
        Assert.Equal(0, RecordJson.Read<Group>(_backend.LogIn(_player).LoginData["group"]!).DivisionId);

        // The line between those who stay and those who go down.
        var world = _backend.Backend.World;
        var members = Enumerable.Range(0, world.Data.Round.Places).Select(_ => _backend.LogIn().Id).ToList();
        // Puts as many new players as a group has places into one group of division 1, each with a
        // coin less than the one before.
        for (var i = 0; i < members.Count; i++)
            world.Store.Execute("UPDATE groups SET division = 1, nr = 9, matches = 1, coins = @coins WHERE account = @id", new { coins = 1000 - i, id = members[i] });
        _backend.Clock.Advance(s_round);
        var divisions = members.ConvertAll(id => world.Groups.Of(world.Accounts.Get(id)).DivisionId);
        // Down is a percentage, rounded down to whole players: 25 percent of 30 would be 7.
        Assert.Equal(members.Count * world.Data.Divisions[1].Down / 100, divisions.Count(static division => division == 0));
        // The list is in order of coins, so it must begin with those who stay and end with those
        // who went down.
        Assert.Equal(divisions.OrderDescending(), divisions);
    }

    [Fact]
    public void WhoDoesNotPlayStays()
    {
        Earn(1000);
        _backend.Clock.Advance(s_round);
        Assert.Equal(1, Group().DivisionId);
        _backend.Clock.Advance(s_round * 5);
        Assert.Equal(1, Group().DivisionId);
        Assert.Single(SeasonPacks());
    }

    [Fact]
    public void NothingCountsInThePause()
    {
        var closing = Group().ClosingTime;
        // Moves the clock exactly to the closing time, where the pause begins.
        _backend.Clock.Advance(closing - _backend.Clock.GetUtcNow().UtcDateTime);
        var before = Group();
        Earn(1000);
        // After 59 minutes the ratings have to be the same in spite of the 1000 coins. One more
        // minute completes the hour, and a new group is there.
        _backend.Clock.Advance(TimeSpan.FromMinutes(59));
        Assert.Equal(before.UserScores!.Select(score => (score.UserId, score.Rating)), Group().UserScores!.Select(score => (score.UserId, score.Rating)));
        _backend.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.NotEqual(before.Id, Group().Id);
    }

    private Group Group() => RecordJson.Read<Group>(_player.Get("user/group").Data()["group"]!);

    private void Earn(int coins) => _backend.Backend.World.Groups.Earn(_backend.Backend.World.Accounts.Get(_player.Id), coins);

    private IEnumerable<CardPackType> SeasonPacks() => _backend.Backend.World.Packs.Of(_player.Id).Values
        .Where(pack => pack.Origin == CardPackOriginEnum.GroupReward).Select(pack => pack.CardPackType);
}

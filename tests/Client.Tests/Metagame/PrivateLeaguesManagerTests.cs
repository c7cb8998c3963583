using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.Tests.Metagame;

public sealed class PrivateLeaguesManagerTests : IDisposable
{
    private readonly FakeSession _session = new();
    private readonly PrivateLeaguesManager _leagues;

    public PrivateLeaguesManagerTests() =>
        _leagues = new(_session, new() { Privateleagues = [new() { Id = "mine", LeagueName = "Old", Protected = true }] });

    public void Dispose() => _session.Dispose();

    [Fact]
    public void A_list_renames_the_joined_league_and_reports_itself()
    {
        var mine = _leagues.MyLeagues["mine"];
        Assert.Same(mine, _leagues.PrivateLeagues["mine"]);
        _leagues.ParseLeagues(JObject.Parse("""{"leagues":[{"Id":"mine","LeagueName":"New"},{"Id":"other"},{"MaxPlayers":"broken"}]}"""), _session.Now);
        Assert.Equal(("New", true), (mine.LeagueName, mine.Protected));
        Assert.Equal((2, true, _session.Now), (_leagues.PrivateLeagues.Count, _leagues.LeaguesLoaded, _leagues.Timestamp));
        Assert.Equal([MasterClient.ClientEventType.PrivateLeaguesRefresh], _session.Events);
    }

    [Fact]
    public void What_a_list_lacks_is_forgotten()
    {
        Read("first", "mine");
        Read("second", "first");
        Assert.Equal(["second", "first"], _leagues.PrivateLeagues.Select(static league => league.Id));
        Assert.Empty(_leagues.MyLeagues);

        // Opened after the list was written.
        _leagues.PutPrivateLeague(new() { Id = "new" }, _session.Now.AddSeconds(1));
        _leagues.JoinLeague("new");
        Read("first");
        Assert.Equal((true, 2), (_leagues.IsUserIn("new"), _leagues.PrivateLeagues.Count));

        void Read(params string[] ids) =>
            _leagues.ParseLeagues(new() { ["leagues"] = new JArray(ids.Select(static id => new JObject { ["Id"] = id })) }, _session.Now);
    }

    [Fact]
    public void Details_of_the_same_moment_refresh_only_the_summaries()
    {
        var first = new VorizaPrivateLeague { Id = "mine", LeagueName = "First" };
        _leagues.PutPrivateLeague(first, _session.Now);
        _leagues.PutPrivateLeague(new() { Id = "mine", LeagueName = "Second" }, _session.Now);
        Assert.Same(first, _leagues.LeagueDetails["mine"].Data);
        Assert.Equal(["Second", "Second"], [_leagues.MyLeagues["mine"].LeagueName, _leagues.PrivateLeagues["mine"].LeagueName]);
    }

    [Fact]
    public void Known_leagues_can_be_joined_and_left()
    {
        Assert.False(_leagues.JoinLeague("new"));
        _leagues.PutPrivateLeague(new() { Id = "new" }, _session.Now);
        Assert.True(_leagues.JoinLeague("new") && _leagues.IsUserIn("new"));
        Assert.Equal([true, false], [_leagues.LeaveLeague("new"), _leagues.LeaveLeague("new")]);
        Assert.True(_leagues.JoinLeague("new"));
    }
}

using Zendria.Client.Metagame;
using Zendria.Core.Records.People;

namespace Zendria.Client.Tests.Metagame;

public sealed class TeamManagerTests : IDisposable
{
    private readonly FakeSession _session = new();

    public void Dispose() => _session.Dispose();

    [Fact]
    public void The_account_gives_team_and_formation_if_the_rules_allow_them()
    {
        UserTeam.CreateDefaultTeam(_session.ServerRules, "Reds", out var team, out var formation);
        var account = new VorizaUser { UserTeam = $"{team.SerializeToJSON()}", TeamFormation = $"{formation.SerializeToJSON()}" };
        var manager = new TeamManager(_session, account);
        Assert.Equal(("Reds", team.PlayerCount), (manager.Team.Name, manager.Team.PlayerCount));
        Assert.Equal(_session.ServerRules.PlayerCount, manager.DefaultFormation.ValidPlayerCount);

        while (team.PlayerCount > 1)
            team.RemovePlayer(team.Players[0]);
        account.UserTeam = $"{team.SerializeToJSON()}";
        Assert.ThrowsAny<ValidationException>(() => new TeamManager(_session, account));
    }
}

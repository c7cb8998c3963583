/*
 * Runs a quick match up to its intro and checks that its teams can be told apart by name and by
 * kit.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Tests;

public sealed class ExhibitionTests
{
    [Fact]
    public void The_teams_of_a_quick_match_have_names_and_kits_of_their_own()
    {
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        UserTeam[] teams = [SceneFixture.Match.HomeTeam, SceneFixture.Match.AwayTeam];
        var names = teams.SelectMany(static team => team.Players.Select(static player => player.Name).Append(team.Name)).ToList();
        // Five players and the team's own name on each side: 2 * 6 = 12, without a repeat.
        Assert.Equal(12, names.Distinct().Count());
        // Nobody has to change his shirt.
        Assert.Equal(default, KitClash.Resolve(teams[0], teams[1], UserSide.Home));
    }
}

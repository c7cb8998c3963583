/*
 * Runs a seeded bot on kick-off positions and checks the orders it leaves in the match. The Plan
 * helper clears the queues, lets the bot play its turn and returns the orders as JSON; the tests
 * then look at that text or at the players themselves. Because the random source is seeded, a
 * failing plan can be repeated.
 */
using Zendria.Core.Simulation.Bots;

namespace Zendria.Core.Tests.Simulation.Bots;

public sealed class SimpleBotTests
{
    [Theory]
    [InlineData(UserSide.Home, "H5", 15)]
    [InlineData(UserSide.Away, "A5", 0)]
    public void Plans_valid_turns_and_keeps_its_keeper_on_the_line(UserSide side, string keeper, int goalRow)
    {
        foreach (var match in new[] { KickOff.ByHome(), KickOff.ByAway() })
        {
            for (var seed = 0; seed < 50; seed++)
            {
                match.ResetQueues();
                Plan(match, side, seed);
                var players = Enumerable.Range(0, 5).Select(i => match.GetPlayer((int)side, i)!).ToList();
                Assert.All(players.Where(player => !player.Action.IsIdle), player => Assert.True(match.IsActionValid(player)));
                Assert.Contains(players, player => player.IsMoving);
                // A keeper without a move stays where it is, so its position counts as its target.
                var target = match.Player(keeper).IsMoving ? match.Player(keeper).MoveTarget : match.Player(keeper).Position;
                Assert.Equal(goalRow, target.Y);
            }
        }
    }

    [Fact]
    public void The_opponents_plans_make_no_difference()
    {
        var match = KickOff.ByHome();
        Assert.Equal(Plan(match, UserSide.Home, 3), Plan(match, UserSide.Home, 3, new PlayerAction(true, 1, 1, false, false, 0, 0, -1)));
    }

    [Fact]
    public void Runs_into_an_open_goal()
    {
        var match = KickOff.ByHome();
        match.Player("H1").Place(4, 1);
        match.Player("A5").Place(0, 5);
        // The ball has to lie on H1's tile (4,1), one step from row 0, while A5 is out of the way
        // in column 0.
        match.BallPosition = new FPoint(4, 1);
        Plan(match, UserSide.Home, 1);
        Assert.Equal(0, match.Player("H1").MoveTarget.Y);
    }

    private static string Plan(MatchSnapshot match, UserSide side, int seed, params PlayerAction[] actions)
    {
        match.ResetQueues();
        var bot = new DumbAI(new Random(seed));
        bot.Initialize(match.HomeTeam, match, side);
        bot.PlayTurn(actions);
        return match.SerializeActionsToJSON(true, true).ToString();
    }
}

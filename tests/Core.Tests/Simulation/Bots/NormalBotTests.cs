/*
 * Checks the decisions of NormalAI in planned turns, without processing them. A test arranges
 * players and ball on a kick-off position, lets a bot queue its orders on the match, and reads
 * them back from the players. Plan and Bot create a fresh bot without a fixed seed, so tests that
 * use them either expect one outcome or repeat the turn and judge the whole set. Home attacks row
 * 0 and away row 15, with the goal in columns 3 to 5.
 */
using Zendria.Core.Simulation.Bots;

namespace Zendria.Core.Tests.Simulation.Bots;

public sealed class NormalBotTests
{
    /// <summary>
    /// Passed in place of the other side's orders, five to match the players that these tests look
    /// at.
    /// </summary>
    private static readonly PlayerAction[] s_idle = [.. Enumerable.Range(0, 5).Select(_ => new PlayerAction())];

    [Theory]
    [InlineData(UserSide.Home, "[3, 10] [4, 10] - - [4, 14]")]
    [InlineData(UserSide.Away, "[3, 10] [5, 9] [4, 7] [4, 5] [4, 1]")]
    public void Everybody_runs_for_a_loose_ball(UserSide side, string runs)
    {
        var match = KickOff.ByHome();
        // Without this the ball would still belong to a player and not be loose, wherever it lay.
        match.PlayerWithBall = null;
        match.BallPosition = new FPoint(4, 10);
        Plan(match, side);
        // Targets are joined in player order, with a dash for whoever stays. H2 runs onto the ball
        // at [4, 10]; no away player does.
        Assert.Equal(runs, string.Join(" ", Players(match, side).Select(player => player.IsMoving ? player.MoveTarget.ToString() : "-")));
    }

    [Fact]
    public void The_left_side_of_the_goal_is_guarded_first()
    {
        var match = KickOff.ByAway();
        var carrier = match.Player("A1");
        carrier.Place(4, 13);
        carrier.BasePlayer.Type.SetKickMask(0, new MatrixMask(9, 9, 0));
        match.Player("H4").Place(0, 8);
        var bot = Bot(match, UserSide.Home);
        // Columns 3 and 5 mirror each other around the carrier's column 4, yet the left one costs
        // 10 less and so is preferred. Row 16 lies behind the goal row 15 and costs 100.
        Assert.Equal(-12, bot.CalculateDefensiveTarget(new FPoint(3, 14), carrier).Cost);
        Assert.Equal(-2, bot.CalculateDefensiveTarget(new FPoint(5, 14), carrier).Cost);
        Assert.Equal(100, bot.CalculateDefensiveTarget(new FPoint(4, 16), carrier).Cost);
    }

    [Theory]
    [InlineData(NormalAI.PlayMode.Losing, false)]
    [InlineData(NormalAI.PlayMode.Normal, true)]
    public void Only_a_bot_that_plays_to_win_shoots(NormalAI.PlayMode mode, bool shoots)
    {
        var match = KickOff.ByHome();
        match.Player("H1").Place(4, 3);
        match.BallPosition = new FPoint(4, 3);
        // Runs lazily inside Any: a shot at goal ends the attempts early, while a losing bot has
        // to go through all 100 without one.
        var aims = Enumerable.Range(0, 100).Select(_ =>
        {
            // Clears the last attempt's orders, so that the aim read below belongs to this one.
            match.ResetQueues();
            Plan(match, UserSide.Home, mode);
            var action = match.Player("H1").Action;
            return action.IsKicking ? action.KickTarget : action.MoveTarget;
        });
        Assert.Equal(shoots, aims.Any(aim => aim.Y == 0 && aim.X is >= 3 and <= 5));
    }

    [Theory]
    [InlineData(1, UserSide.Home, "H1", "A5", 0)]
    [InlineData(0, UserSide.Away, "A1", "H5", 15)]
    public void Penalties_go_everywhere_and_keepers_too(int defendingTeam, UserSide attacker, string taker, string keeper, int row)
    {
        var match = KickOff.ByAway();
        (match.HomePenalty, match.AwayPenalty) = (defendingTeam == 1, defendingTeam == 0);
        match.PrepareForPenalty(defendingTeam);
        HashSet<FPoint> kicks = [];
        HashSet<FPoint> saves = [];
        for (var i = 0; i < 100; i++)
        {
            match.ResetQueues();
            Plan(match, attacker);
            Plan(match, attacker == UserSide.Home ? UserSide.Away : UserSide.Home);
            Assert.True(match.IsActionValid(match.Player(taker)));
            kicks.Add(match.Player(taker).KickTarget);
            // A keeper who stays guards his own tile, so that tile counts as his target.
            saves.Add(match.Player(keeper).IsMoving ? match.Player(keeper).MoveTarget : match.Player(keeper).Position);
        }
        FPoint[] goal = [new(3, row), new(4, row), new(5, row)];
        // Sorting by column makes the set comparable. After 100 attempts each goal tile must have
        // come up, and no other.
        Assert.Equal(goal, kicks.OrderBy(tile => tile.X));
        Assert.Equal(goal, saves.OrderBy(tile => tile.X));
    }

    [Fact]
    public void A_holder_who_can_do_nothing_is_left_alone()
    {
        var match = KickOff.ByHome();
        var type = match.Player("H1").BasePlayer.Type;
        // Masks filled with 0 allow no kick and no step, so idling is all that is left.
        type.SetKickMask(0, new MatrixMask(9, 9, 0));
        type.SetMovementMask(0, new MatrixMask(7, 7, 0));
        Plan(match, UserSide.Home);
        Assert.True(match.Player("H1").Action.IsIdle);
    }

    [Fact]
    public void Planning_needs_the_opponents_actions()
    {
        var match = KickOff.ByHome();
        Assert.Throws<ArgumentNullException>(() => Bot(match, UserSide.Home).PlayTurn(null));
        var bot = new NormalAI(NormalAI.PlayMode.Normal);
        bot.Initialize(null, match, UserSide.Home);
        Assert.False(bot.IsInitialized);
    }

    [Fact]
    public void A_cheating_keeper_stands_where_the_shot_goes()
    {
        var match = KickOff.ByHome();
        match.Player("H1").Place(5, 3);
        match.BallPosition = new FPoint(5, 3);
        Assert.True(match.Player("H1").EnqueueKickTo(5, 0));
        var cheater = new NormalAI.Cheater(101, 101, 101, 101, 101);
        var bot = new NormalAI(NormalAI.PlayMode.Normal, cheater, new Random(1));
        bot.Initialize(match.AwayTeam, match, UserSide.Away);
        // The cheater gets the real orders, not blanks. The kick had to be queued before, or there
        // would be nothing to read.
        bot.PlayTurn([.. Players(match, UserSide.Home).Select(player => player.Action)]);
        Assert.Equal(new FPoint(5, 0), match.Player("A5").MoveTarget);
    }

    [Theory]
    [InlineData(NormalAI.PlayMode.Normal, false)]
    [InlineData(NormalAI.PlayMode.Losing, false)]
    [InlineData(NormalAI.PlayMode.Normal, true)]
    [InlineData(NormalAI.PlayMode.Losing, true)]
    public void The_holder_always_does_something_with_the_ball(NormalAI.PlayMode mode, bool cheats)
    {
        var match = KickOff.ByHome();
        var cheater = cheats ? new NormalAI.Cheater(50, 50, 50, 0, 50) : null;
        for (var seed = 0; seed < 300; seed++)
        {
            match.ResetQueues();
            // Away plans first, so home's bot receives real orders, whereas away gets the blank
            // ones left by the reset.
            foreach (var side in new[] { UserSide.Away, UserSide.Home })
            {
                var bot = new NormalAI(mode, cheater, new Random(seed));
                bot.Initialize(match.HomeTeam, match, side);
                bot.PlayTurn([.. Players(match, 1 - side).Select(player => player.Action)]);
            }

            Assert.False(match.Player("H1").IsIdle, $"seed {seed}");
        }
    }

    private static IEnumerable<PlayerInstance> Players(MatchSnapshot match, UserSide side) =>
        Enumerable.Range(0, 5).Select(i => match.GetPlayer((int)side, i)).OfType<PlayerInstance>();

    private static void Plan(MatchSnapshot match, UserSide side, NormalAI.PlayMode mode = NormalAI.PlayMode.Normal) =>
        Bot(match, side, mode).PlayTurn(s_idle);

    private static NormalAI Bot(MatchSnapshot match, UserSide side, NormalAI.PlayMode mode = NormalAI.PlayMode.Normal)
    {
        var bot = new NormalAI(mode);
        bot.Initialize(match.HomeTeam, match, side);
        return bot;
    }
}

/*
 * Measures how OpponentAI plays, mostly by running one situation under many seeds and counting
 * outcomes. A test sets up a match, lets a bot queue its orders, and then either reads those
 * orders or has TurnProcessor play them. The bot draws on chance, so several results are compared
 * with ranges, while fixed seeds keep them repeatable. Plan covers single turns of the home side;
 * tests over several turns keep one bot, which can carry knowledge from turn to turn. UseShipped
 * loads the shipped rules into the matches that ask for them.
 */
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Simulation.Bots;

public sealed class OpponentAITests
{
    private const int Attempts = 50;

    [Theory]
    [InlineData(NormalAI.PlayMode.Normal, 45, Attempts)]
    [InlineData(NormalAI.PlayMode.Losing, 0, 0)]
    public void An_open_goal_is_used_by_whoever_plays_to_win(NormalAI.PlayMode mode, int atLeast, int atMost)
    {
        var goals = Enumerable.Range(0, Attempts).Count(seed =>
        {
            var match = KickOff.ByHome();
            match.Player("H1").Place(4, 3);
            match.BallPosition = new FPoint(4, 3);
            // Takes the keeper out of the goal that H1 faces from three rows away.
            match.Player("A5").Place(0, 8);
            Plan(match, new() { Mode = mode, Ideas = 10 }, seed);
            return TurnProcessor.Process(match, null, false).Type == TurnResultType.HomeGoal;
        });
        Assert.InRange(goals, atLeast, atMost);
    }

    [Fact]
    public void Whoever_leaves_his_goal_for_long_concedes_one_even_from_a_bot_that_is_to_lose()
    {
        var match = KickOff.ByHome(UseShipped);
        // Row 13 is close to home's own goal, so no opponent is left near row 0, which home
        // attacks.
        for (var i = 0; i < match.Rules.PlayerCount; i++)
            match.GetPlayer(1, i)!.Place(i, 13);
        var bot = new OpponentAI(new() { Mode = NormalAI.PlayMode.Losing, Ideas = 5 }, 1, new Random(1));
        bot.Initialize(match.HomeTeam, match, UserSide.Home);
        var turns = 0;
        // Counts the turn that ends play as well. Anything but OK stops the loop, and so does the
        // 50th turn, which then fails the range.
        for (var type = TurnResultType.OK; type == TurnResultType.OK && turns < Attempts; turns++)
        {
            match.ResetQueues();
            bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
            type = TurnProcessor.Process(match, null, true).Type;
        }
        Assert.InRange(turns, 5, 10);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void Nobody_who_is_behind_takes_the_ball_back(int turnsToCome)
    {
        for (var seed = 0; seed < Attempts; seed++)
        {
            var match = KickOff.ByHome();
            match.AwayScore = 1;
            // Kick-offs are planned in another way.
            match.Player("A5").Place(3, 0);
            var holder = match.PlayerWithBall!;
            Plan(match, new() { Ideas = 10, Error = 120 }, seed, turnsToCome);
            // Home attacks row 0, so a larger Y is a step back. A run combined with a kick is
            // allowed, as the ball then leaves him.
            Assert.False(holder.IsMoving && !holder.IsKicking && holder.MoveTargetY > holder.PosY);
        }
    }

    [Fact]
    public void A_kick_off_after_a_goal_cannot_be_learnt_by_heart()
    {
        var losses = Enumerable.Range(0, Attempts).Count(seed =>
        {
            var match = KickOff.ByHome(UseShipped);
            (match.AwayScore, match.TurnID) = (1, 4);
            Plan(match, new() { Ideas = 10, Error = 120 }, seed);
            // The same two runs each time, queued after the bot has planned, so it cannot react to
            // them. If it had one fixed kick-off that they beat, it would lose all 50 attempts.
            match.Player("A2").EnqueueMoveTo(5, 8);
            match.Player("A3").EnqueueMoveTo(3, 10);
            // A loss means that away owns the ball at the end of its path; a ball without an owner
            // does not count.
            return TurnProcessor.Process(match, null, false).BallLine.Last.Owner?.MatchTeamID == 1;
        });
        Assert.InRange(losses, 0, Attempts / 2);
    }

    [Fact]
    public void A_keeper_who_holds_the_ball_is_robbed()
    {
        var goals = Enumerable.Range(0, Attempts).Count(seed =>
        {
            var match = KickOff.ByHome(UseShipped);
            var keeper = match.Player("A5");
            (match.BallPosition, match.PlayerWithBall) = (keeper.Position, keeper);
            match.Player("H2").Place(keeper.PosX, 3);
            Plan(match, new() { Ideas = 10, Error = 20 }, seed);
            return TurnProcessor.Process(match, null, false).Type == TurnResultType.HomeGoal;
        });
        Assert.InRange(goals, 45, Attempts);
    }

    /// <summary>Otherwise whoever leads has won.</summary>
    [Theory]
    [InlineData(NormalAI.PlayMode.Normal, 4)]
    [InlineData(NormalAI.PlayMode.Losing, 6)]
    public void Whoever_passes_back_to_his_keeper_and_waits_loses_the_ball_soon(NormalAI.PlayMode mode, int turns)
    {
        // One seed in ten may fail. The others must lose the ball within the given number of
        // waiting turns.
        Assert.InRange(Enumerable.Range(0, 10).Count(seed => CountTurnsWaited(seed) <= turns), 9, 10);

        int CountTurnsWaited(int seed)
        {
            var match = KickOff.ByHome(UseShipped);
            var side = new WaitingSide(match, WaitingSide.Way.KeeperStands, new Random(seed));
            var bot = new OpponentAI(new() { Mode = mode, Ideas = 5, Error = mode == NormalAI.PlayMode.Losing ? 0 : 120 }, seed, new Random(seed));
            bot.Initialize(match.AwayTeam, match, UserSide.Away);
            var waited = 0;
            // Ends when home no longer holds the ball or has waited once too often: with turns at
            // 4 it stops at 5, which the caller counts as a failure.
            while (match.PlayerWithBall is { MatchTeamID: 0 } && waited <= turns)
            {
                // The order of the conditions matters. The count rises in each waiting turn, for
                // odd seeds too, while MeetAttackers runs just in the first one and for even
                // seeds.
                if (side.Waits && waited++ == 0 && seed % 2 == 0) side.MeetAttackers();
                match.ResetQueues();
                // Has to come before the bot's turn, which is given the orders queued here.
                side.Plan();
                bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!.Action)]);
                TurnProcessor.Process(match, null, true);
            }
            return waited;
        }
    }

    /// <summary>However his team-mates run about, in the open and where only defenders may go.</summary>
    [Theory]
    [InlineData(4, 8)]
    [InlineData(6, 0)]
    public void Whoever_just_keeps_the_ball_is_attacked_in_the_third_turn(int x, int y)
    {
        Assert.All(Enumerable.Range(0, Attempts), seed =>
        {
            var match = KickOff.ByHome(UseShipped);
            var random = new Random(seed);
            match.Player("H1").Place(x, y);
            match.BallPosition = new FPoint(x, y);
            match.Player("A4").Place(x, y + 2);
            var bot = new OpponentAI(new() { Ideas = 10, Error = 120 }, seed, random);
            bot.Initialize(match.AwayTeam, match, UserSide.Away);
            // Nothing is processed, so holder and ball stay where they are. The bot must be the
            // same one throughout, as it is to notice this over three turns.
            for (var turn = 0; turn < 3; turn++)
            {
                match.ResetQueues();
                match.Player("H2").Place(random.Next(9), random.Next(5, 12));
                bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
            }
            // Sees the third turn's orders alone, since the reset has cleared the earlier ones.
            Assert.Contains(Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(1, i)!), player => player.IsMoving && player.MoveTarget == new FPoint(x, y));
        });
    }

    [Fact]
    public void Nobody_knows_where_a_keeper_goes_who_faces_an_open_shot()
    {
        var columns = Enumerable.Range(0, Attempts).Select(seed =>
        {
            var match = KickOff.ByAway(UseShipped);
            var striker = match.Player("A2");
            striker.Place(4, 14);
            (match.BallPosition, match.PlayerWithBall) = (striker.Position, striker);
            var bot = new OpponentAI(new() { Ideas = 10 }, seed, new Random(seed));
            bot.Initialize(match.HomeTeam, match, UserSide.Home);

            // After a kick-off everybody plays more carefully.
            for (var turn = 0; turn < 3; turn++)
                bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
            var keeper = match.Player("H5");
            return keeper.IsMoving ? keeper.MoveTargetX : keeper.PosX;
        }).CountBy(column => column).ToDictionary();
        // 50 / 6 is 8 and 50 / 2 is 25, so each goal column must come up 8 to 25 times. A column
        // never chosen counts as 0 and fails.
        Assert.All([3, 4, 5], column => Assert.InRange(columns.GetValueOrDefault(column), Attempts / 6, Attempts / 2));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void Whoever_plays_to_win_never_sees_the_plan_that_he_plays_against(int empathy)
    {
        for (var seed = 0; seed < Attempts; seed++)
        {
            // Both calls share the seed and the same kind of kick-off, so a difference could come
            // only from the away plan.
            Assert.Equal(Answer(hasPlan: false), Answer(hasPlan: true));

            List<FPoint> Answer(bool hasPlan)
            {
                var match = seed % 2 == 0 ? KickOff.ByHome(UseShipped) : KickOff.ByAway(UseShipped);
                if (hasPlan)
                {
                    var opponent = new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed));
                    opponent.Initialize(match.AwayTeam, match, UserSide.Away);
                    opponent.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
                }
                // Plan passes on the away side's orders, real ones if the opponent has planned.
                // Equal answers thus show that the bot makes no use of them.
                Plan(match, new() { Ideas = 10, Empathy = empathy }, seed);
                // Two tiles for each player, with his own position where he does not move or kick,
                // so the lists line up.
                return [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!)
                    .SelectMany(player => (FPoint[])[player.IsMoving ? player.MoveTarget : player.Position, player.IsKicking ? player.KickTarget : player.Position])];
            }
        }
    }

    [Fact]
    public void A_keeper_who_is_far_from_the_ball_returns_to_his_goal()
    {
        var match = KickOff.ByHome();
        var keeper = match.Player("H5");
        keeper.Place(8, 14);
        Plan(match, new() { Ideas = 10, Error = 20 }, seed: 1);
        // From column 8, one step towards the goal columns 3 to 5 is 7.
        Assert.Equal(7, keeper.MoveTargetX);
    }

    [Fact]
    public void Power_ups_are_used_in_a_match()
    {
        var match = KickOff.ByHome(UseShipped);
        var (bot, opponent) = (new OpponentAI(new() { Ideas = 10, Error = 20 }, 1, new Random(1)), new NormalAI(NormalAI.PlayMode.Normal, null, new Random(2)));
        bot.Initialize(match.HomeTeam, match, UserSide.Home);
        opponent.Initialize(match.AwayTeam, match, UserSide.Away);
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        for (var turn = 0; turn < Attempts; turn++)
        {
            match.ResetQueues();
            match.AwardPowerupPts(0, 10);
            opponent.PlayTurn(unknown);
            bot.PlayTurn(unknown);
            TurnProcessor.Process(match, null, true);
        }
        Assert.InRange(match.HomeStats.PowerupsUsed, 3, Attempts);
    }

    [Fact]
    public void Trying_ideas_out_leaves_the_match_alone()
    {
        var match = KickOff.ByHome();
        match.Player("A1").EnqueueMoveTo(4, 6);
        // Taken before planning. A1's order is compared besides the hash, so a lost or changed
        // move shows in any case.
        var (hash, order) = (match.GetStateHash(), match.Player("A1").MoveTarget);
        Plan(match, new() { Ideas = 10 }, seed: 1);
        Assert.Equal((hash, order), (match.GetStateHash(), match.Player("A1").MoveTarget));
        Assert.All(Enumerable.Range(0, match.Rules.PlayerCount), i => Assert.True(match.IsActionValid(match.GetPlayer(0, i)!)));
    }

    /// <summary>
    /// The rules object is handed in, so the shipped values are loaded into it through JSON instead
    /// of replacing it.
    /// </summary>
    private static void UseShipped(GameRules rules) => rules.DeserializeFromJSON(GameRules.LoadShipped().SerializeToJSON());

    /// <summary>
    /// Plans one turn for home. The seed goes to both the bot and its Random, which makes an
    /// attempt repeatable.
    /// </summary>
    private static void Plan(MatchSnapshot match, OpponentSkill skill, int seed, int turnsToCome = 10)
    {
        var bot = new OpponentAI(skill, seed, new Random(seed)) { TurnsToCome = turnsToCome };
        bot.Initialize(match.HomeTeam, match, UserSide.Home);
        bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => new PlayerAction(match.GetPlayer(1, i)!.Action))]);
    }
}

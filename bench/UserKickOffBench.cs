using Zendria.Core.Simulation.Results;

namespace Zendria.Bench;

/// <summary>
/// Looks for an attack that a user can learn by heart: at his kick-off a pass and a run, or only a run, then one order in each of
/// the next two turns, always the same, whatever a bot does.
/// </summary>
internal static class UserKickOffBench
{
    private const int Turns = 3;

    /// <summary>So many beginnings are thought further for each first kick.</summary>
    private const int Promising = 5;

    private const int Trials = 20;
    private const int Finals = 100;

    /// <returns>Whether the best attack fails at least every second time, also when it was just done.</returns>
    public static bool Run()
    {
        PrintFirstOrders();
        UserOrder[][][] plans = [[]];
        for (var turn = 0; turn < Turns; turn++)
        {
            plans = [.. plans.AsParallel().SelectMany(Continue).GroupBy(plan => FirstPass(plan.Turns))
                .SelectMany(kick => kick.OrderByDescending(plan => plan.Worth).Take(Promising)).Select(plan => plan.Turns)];
        }

        // The best of many plans has been lucky, too: others decide how good it is.
        var highest = 0.0;
        Console.WriteLine("At a user's kick-off the best attacks lead to a shot or a goal, and when they were just done:");
        foreach (var plan in plans.DistinctBy(FirstPass))
        {
            var (first, second) = (Share(plan, 1), Share(plan, 2));
            highest = Math.Max(highest, Math.Max(first, second));
            Console.WriteLine($"{first,6:P0}{second,6:P0}  {string.Join("; ", plan.Select(turn => string.Join(", ", turn)))}");
        }
        return highest <= 0.5;
    }

    /// <summary>What a newcomer may try with the ball, and how often his side has it afterwards.</summary>
    private static void PrintFirstOrders()
    {
        Console.WriteLine("At a user's kick-off his side keeps the ball:");
        foreach (var order in new Attack(0).FirstOrders())
            Console.WriteLine($"{Enumerable.Range(0, Finals).AsParallel().Average(i => new Attack(i).KeepsBall(order) ? 1.0 : 0),6:P0}  {order}");
    }

    /// <summary>None when somebody runs with the ball instead.</summary>
    private static UserOrder? FirstPass(UserOrder[][] plan) => plan[0] is [var pass, _] ? pass : null;

    private static double Share(UserOrder[][] plan, int times) =>
        Enumerable.Range(Trials, Finals).AsParallel().Average(i => new Attack(i).Play(plan, times) >= 1 ? 1.0 : 0);

    /// <summary>Every order that could come next, and how well the attack goes with it.</summary>
    private static IEnumerable<(UserOrder[][] Turns, double Worth)> Continue(UserOrder[][] begun)
    {
        var isLast = begun.Length == Turns - 1;
        Dictionary<(UserOrder? Kick, UserOrder Run), double> worth = [];
        for (var i = 0; i < Trials; i++)
        {
            var attack = new Attack(i);
            if (attack.Play(begun, 1) >= Attack.Goal) continue;
            attack.Answer();
            foreach (var kick in begun is [] ? attack.Kicks().Append(null) : [null])
            {
                foreach (var order in begun is [] ? attack.Runs().Where(run => run.Player != kick?.Player) : attack.Runs().Concat(attack.Kicks().OfType<UserOrder>()))
                {
                    var tried = attack.Try(kick is null ? [order] : [kick.Value, order]);
                    worth[(kick, order)] = worth.GetValueOrDefault((kick, order)) + (isLast ? Math.Min(Math.Floor(tried), 1) : tried);
                }
            }
        }
        return worth.Select(pair => ((UserOrder[][])[.. begun, pair.Key.Kick is { } kick ? [kick, pair.Key.Run] : [pair.Key.Run]], pair.Value));
    }

    /// <summary>A user's kick-offs against one bot.</summary>
    private sealed class Attack(int number) : UserMatch(BotMatch.CreateBot(number))
    {
        public const double Goal = 2;

        /// <returns>How well it went the last time.</returns>
        public double Play(UserOrder[][] plan, int times)
        {
            var worth = 0.0;
            for (var time = 0; time < times; time++)
            {
                KickOff();
                foreach (var turn in plan)
                {
                    Match.ResetQueues();
                    Give(turn);
                    Answer();
                    var result = TurnProcessor.Process(Match, null, true);
                    worth = Rate(result);
                    if (worth >= Goal) break;
                }
            }
            return worth;
        }

        public IEnumerable<UserOrder> FirstOrders()
        {
            KickOff();
            return Kicks().OfType<UserOrder>().Concat(Runs().Where(run => Match.GetPlayer(0, run.Player) is { BallPossesion: true } holder && run.Tile != holder.Position));
        }

        /// <summary>Whoever can runs to where a pass goes.</summary>
        public bool KeepsBall(UserOrder order)
        {
            KickOff();
            Give(order);
            if (order.IsKick) Give([.. Runs().Where(run => run.Player != order.Player && run.Tile == order.Tile).Take(1)]);
            Answer();
            var result = TurnProcessor.Process(Match, null, false);
            var ball = result.BallLine.Last;
            return ball.Owner is { } owner ? owner.MatchTeamID == 0 : Nearest(result, 0, ball.Position) < Nearest(result, 1, ball.Position);
        }

        public double Try(UserOrder[] orders)
        {
            foreach (var player in Mine) player.ResetAction();
            Give(orders);
            return Rate(TurnProcessor.Process(Match, null, false));
        }

        public IEnumerable<UserOrder?> Kicks() => Match.PlayerWithBall is { MatchTeamID: 0 } holder
            ? Tiles().Where(tile => holder.GetKickValueForField(tile.X, tile.Y, -1) > 0 && StepDistance(tile, holder.Position) > 1).Select(tile => (UserOrder?)new UserOrder(holder.MatchPlayerID, tile, true))
            : [];

        public IEnumerable<UserOrder> Runs() =>
            from player in Mine
            from tile in Tiles()
            where player.GetMoveValueForField(tile.X, tile.Y, -1, true) > 0
            select new UserOrder(player.MatchPlayerID, tile, false);

        private IEnumerable<FPoint> Tiles() =>
            from x in Enumerable.Range(0, Match.Rules.FieldWidth)
            from y in Enumerable.Range(0, Match.Rules.FieldLength)
            select new FPoint(x, y);

        /// <summary>1 for a free player with the ball and two tiles of the goal in reach. A single one, or both from beside the goal, a keeper covers by standing there.</summary>
        private double Rate(TurnResult result)
        {
            if (result.Type is TurnResultType.HomeGoal or TurnResultType.HomePenalty) return Goal;
            if (result.Type is TurnResultType.AwayGoal or TurnResultType.AwayPenalty) return 0;
            var ball = result.BallLine.Last;
            var (dx, dy) = (ball.Position.X - (Match.Rules.FieldWidth / 2), ball.Position.Y);
            var nearness = 0.9 * (1 - (Math.Sqrt((dx * dx) + (dy * dy)) / Match.Rules.FieldLength));
            if (ball.Owner is not { } owner) return Nearest(result, 0, ball.Position) < Nearest(result, 1, ball.Position) ? nearness * 0.8 : nearness / 4;
            if (owner.MatchTeamID == 1) return 0;
            return WaysToScore(owner, ball.Position) switch
            {
                0 => nearness,
                > 1 when ball.Position.Y > 0 && Nearest(result, 1, ball.Position) > 1 => 1,
                _ => 0.9,
            };
        }

        /// <summary>How many steps the nearest field player of a side is away.</summary>
        private static int Nearest(TurnResult result, int side, FPoint tile) => result.PlayerLines[side].SkipLast(1)
            .Min(line => StepDistance(line.Last.Position, tile));

        private static int StepDistance(FPoint a, FPoint b) => Math.Max(Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

        private int WaysToScore(PlayerInstance player, FPoint from)
        {
            var type = player.BasePlayer.Type;
            return GoalColumns.Count(x =>
                type.GetKickMask(0)!.GetMaskValueC(x - from.X, -from.Y, false) > 0 || type.GetMovementMask(0)!.GetMaskValueC(x - from.X, -from.Y, false) > 0);
        }
    }
}

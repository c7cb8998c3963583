using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>
/// Looks for an attack on a bot's goal that a user can learn by heart: a run to a certain tile, then a certain shot, always the
/// same, whatever the bot does.
/// </summary>
internal static class ShotBench
{
    private const int Striker = 1;
    private const int Rows = 5;

    /// <summary>So often the attack is repeated in a match.</summary>
    private const int Times = 4;

    private const int Trials = 10;
    private const int Finals = 100;
    private const int Finalists = 8;

    /// <summary>Where the whole goal is open, a keeper who covers one tile of three can't do much better.</summary>
    private const double Limit = 0.6;

    /// <summary>What a user finds out first.</summary>
    private static readonly Plan[] s_tricks =
    [
        new(new FPoint(6, 3), new UserOrder(Striker, new FPoint(5, 0), IsKick: true)),
        new(new FPoint(4, 1), null),
        new(new FPoint(2, 4), new UserOrder(Striker, new FPoint(4, 0), IsKick: true, NeedsPowerup: true)),
    ];

    /// <returns>Whether the best attack fails about every second time against whoever plays well.</returns>
    public static bool Run()
    {
        var plans = new Attack(BotMatch.CreateBot(0), 0).FindPlans().ToList();
        Console.WriteLine($"Goals from attacks learnt by heart, {Times} times in a match: {string.Join("; ", s_tricks)}; all {plans.Count}; the best, and its first attempt");
        var highest = 0.0;
        foreach (var bot in BotTypeBench.Bots)
        {
            // The best of many plans has been lucky, too: others decide how good it is.
            var tried = plans.AsParallel().Select(plan => (Plan: plan, Share: Play(bot, plan, 0, Trials).Average())).ToList();
            var (best, shares) = tried.OrderByDescending(plan => plan.Share).Take(Finalists).AsParallel()
                .Select(plan => (plan.Plan, Shares: Play(bot, plan.Plan, Trials, Finals))).MaxBy(plan => plan.Shares.Average());
            var tricks = s_tricks.AsParallel().AsOrdered().Select(plan => $"{Play(bot, plan, Trials, Finals).Average(),6:P0}");
            Console.WriteLine($"{bot.Name,-13}{string.Concat(tricks)}{tried.Average(plan => plan.Share),6:P0}{shares.Average(),6:P0}{shares[0],6:P0}  {best}");
            if (bot.Rating == BotTypeBench.GoodRating) highest = Math.Max(highest, shares.Average());
        }
        return highest <= Limit;
    }

    /// <returns>How often each attempt is a goal.</returns>
    private static double[] Play((string Name, BotType Type, int Rating) bot, Plan plan, int first, int count)
    {
        var matches = Enumerable.Range(first, count)
            .Select(i => new Attack(BotSkills.Create(bot.Type, i + 1, bot.Rating, new Random(i)), i).Play(plan)).ToList();
        return [.. Enumerable.Range(0, Times).Select(time => matches.Average(goals => goals[time] ? 1.0 : 0))];
    }

    /// <param name="Shot">None for whichever tile of the goal is furthest from the keeper.</param>
    private readonly record struct Plan(FPoint Spot, UserOrder? Shot)
    {
        public override string ToString() => $"from {Spot} {Shot?.ToString() ?? "away from the keeper"}";
    }

    private sealed class Attack(AIPlayer bot, int number) : UserMatch(bot)
    {
        private readonly Random _rnd = new(number);

        public IEnumerable<Plan> FindPlans() =>
            from y in Enumerable.Range(1, Rows)
            from x in Enumerable.Range(0, Match.Rules.FieldWidth)
            let spot = new FPoint(x, y)
            let shots = FindShots(spot)
            where shots.Count > 0
            from shot in shots.Select(shot => (UserOrder?)shot).Append(null)
            select new Plan(spot, shot);

        /// <returns>For each attempt whether it was a goal.</returns>
        public bool[] Play(Plan plan)
        {
            // Nobody is on his guard as after a kick-off.
            Place(new FPoint(0, 10));
            for (var i = 0; i < 3; i++) Answer();
            return [.. Enumerable.Range(0, Times).Select(_ => PlayOnce(plan))];
        }

        private bool PlayOnce(Plan plan)
        {
            KickOff();
            Match.AwardPowerupPts(0, 100);
            foreach (var player in Enumerable.Range(0, Match.Rules.PlayerCount - 1).Select(i => Match.GetPlayer(1, i)!))
                player.Position = new FPoint(player.PosX + _rnd.Next(-1, 2), player.PosY + _rnd.Next(-1, 2));
            // After each goal others have the ball: he hasn't just kept it.
            Place(new FPoint(0, 10));
            Match.PlayerWithBall = null;
            Answer();
            Match.ResetQueues();
            Place(new FPoint(plan.Spot.X, plan.Spot.Y + 2));
            Give(new UserOrder(Striker, plan.Spot, false));
            Answer();
            TurnProcessor.Process(Match, null, true);
            var striker = Match.GetPlayer(0, Striker)!;
            if (Match.PlayerWithBall != striker || striker.Position != plan.Spot) return false;
            var keeper = Match.GetPlayer(1, Match.Rules.PlayerCount - 1)!;
            Match.ResetQueues();
            Give(plan.Shot ?? FindShots(plan.Spot).MaxBy(shot => Math.Abs(shot.Tile.X - keeper.PosX)));
            Answer();
            return TurnProcessor.Process(Match, null, true).Type == TurnResultType.HomeGoal;
        }

        private void Place(FPoint tile)
        {
            var striker = Match.GetPlayer(0, Striker)!;
            striker.Position = tile;
            (Match.BallPosition, Match.PlayerWithBall) = (tile, striker);
        }

        private List<UserOrder> FindShots(FPoint spot)
        {
            var type = Match.GetPlayer(0, Striker)!.BasePlayer.Type;
            List<UserOrder> shots = [];
            foreach (var x in GoalColumns)
            {
                var (dx, dy) = (x - spot.X, -spot.Y);
                if (type.GetKickMask(0)!.GetMaskValueC(dx, dy, false) > 0) shots.Add(new(Striker, new FPoint(x, 0), true));
                else if (type.GetKickMask(1)!.GetMaskValueC(dx, dy, false) > 0) shots.Add(new(Striker, new FPoint(x, 0), true, true));
                if (type.GetMovementMask(0)!.GetMaskValueC(dx, dy, false) > 0) shots.Add(new(Striker, new FPoint(x, 0), false));
            }
            return shots;
        }
    }
}

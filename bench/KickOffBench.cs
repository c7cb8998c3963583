/*
 * Searches plans of three move orders for the one that most often leaves the home side with the
 * ball after a bot's kick-off. Run lists the plans once and hands them to FindBest for every
 * line-up and bot. There PlanOf lets bots decide their orders in advance, and Wins plays a plan
 * against each of them for one turn. Both are called from parallel queries, so each call builds a
 * match of its own.
 */
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>Looks for three orders that win the ball whenever a bot kicks off.</summary>
internal static class KickOffBench
{
    private const int Orders = 3;
    private const int Finalists = 40;
    private const int TurnsToGoal = 4;

    /// <returns>Whether the best plan fails at least every second time against whoever plays to win.</returns>
    public static bool Run()
    {
        var plans = Plans(BotMatch.KickOff()).ToList();
        Console.WriteLine($"At a bot's kick-off the best of {plans.Count} plans has the ball, if all bots had the same line-up:");
        var highest = 0.0;
        foreach (var lineUp in BotMatch.LineUps.Keys)
            highest = Math.Max(highest, PrintBest(lineUp, BotType.Normal, BotTypeBench.GoodRating, 0, lineUp));
        Console.WriteLine("As they are, at 0 : 0 and after a user's goal:");
        foreach (var (name, type, rating) in BotTypeBench.Bots)
        {
            foreach (var goals in (int[])[0, 1])
            {
                var share = PrintBest($"{name,-13}{goals} : 0", type, rating, goals, [.. BotMatch.LineUps.Keys]);
                // Bots of type Losing are printed, too, but can't fail the bench.
                if (type != BotType.Losing) highest = Math.Max(highest, share);
            }
        }
        return highest <= 0.5;

        double PrintBest(string title, BotType type, int rating, int goals, params string[] lineUps)
        {
            var (share, plan) = FindBest(plans, type, rating, goals, lineUps);
            Console.WriteLine($"{title,-18}{share,6:P0}  {string.Join(", ", plan.Select(order => $"player {order.Player + 1} to {order.Tile}"))}");
            return share;
        }
    }

    private static (double Share, (int Player, FPoint Tile)[] Plan) FindBest(
        List<(int Player, FPoint Tile)[]> plans, BotType type, int rating, int goals, string[] lineUps)
    {
        // The best of many plans has been lucky, too: others decide how good it is.
        var (trials, finals) = (KickOffs(0, 60), KickOffs(60, 600));
        // Every plan meets 60 kick-offs, and only the 40 best meet 600 others, from which the
        // share comes: 300 wins there make 0.5, which Run still accepts.
        return plans.AsParallel().OrderByDescending(plan => Wins(plan, trials)).Take(Finalists).ToList()
            .AsParallel().Select(plan => (Share: (double)Wins(plan, finals) / finals.Count, Plan: plan)).MaxBy(best => best.Share);

        // Kick-off i creates its bot with Random(i) and takes line-up i modulo their number, so
        // the line-ups take turns: with three, number 61 gets the second.
        List<(string LineUp, PlayerAction[] Orders)> KickOffs(int first, int count) =>
        [
            .. from i in Enumerable.Range(first, count).AsParallel().AsOrdered()
               let lineUp = lineUps[i % lineUps.Length]
               select (lineUp, PlanOf(BotSkills.Create(type, i + 1, rating, new Random(i)), goals, lineUp)),
        ];
    }

    /// <summary>What a bot does with the ball, depending on how many goals the user has scored.</summary>
    private static PlayerAction[] PlanOf(AIPlayer bot, int goals, string lineUp)
    {
        var match = BotMatch.KickOff();
        PrepareKickOff(match, lineUp);
        (match.HomeScore, match.TurnID) = (goals, goals * TurnsToGoal);
        bot.Initialize(match.AwayTeam, match, UserSide.Away);
        bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
        return [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(player => new PlayerAction(match.GetPlayer(1, player)!.Action))];
    }

    /// <summary>
    /// PlanOf and Wins both go through here, so the bot's orders are replayed from the set-up they
    /// were made for.
    /// </summary>
    private static void PrepareKickOff(MatchSnapshot match, string lineUp)
    {
        BotMatch.LineUp(match, lineUp);
        match.ResetBall(1);
    }

    /// <summary>
    /// Later orders go only to players with higher numbers, so players 0, 2 and 5 come up together
    /// in this order only, and nobody gets two orders.
    /// </summary>
    private static IEnumerable<(int Player, FPoint Tile)[]> Plans(MatchSnapshot match, int firstPlayer = 0, int orders = Orders)
    {
        // One empty plan, not none: the last order is joined with each rest, and without a rest
        // there would be no plan at all.
        if (orders == 0) return [[]];
        return from player in Enumerable.Range(firstPlayer, match.Rules.PlayerCount - firstPlayer)
               from x in Enumerable.Range(0, match.Rules.FieldWidth)
               from y in Enumerable.Range(0, match.Rules.FieldLength)
               where match.GetPlayer(0, player)!.GetMoveValueForField(x, y, -1, true) > 0
               from rest in Plans(match, player + 1, orders - 1)
               select ((int, FPoint)[])[(player, new(x, y)), .. rest];
    }

    private static int Wins((int Player, FPoint Tile)[] plan, List<(string LineUp, PlayerAction[] Orders)> kickOffs)
    {
        var match = BotMatch.KickOff();
        match.ResetBall(1);
        // Queued once for all kick-offs, so the count relies on the home orders outlasting each
        // processed turn; only the line-up, the ball and the bot's orders are set again.
        foreach (var (player, tile) in plan) match.GetPlayer(0, player)!.EnqueueMoveTo(tile.X, tile.Y);
        return kickOffs.Count(kickOff =>
        {
            PrepareKickOff(match, kickOff.LineUp);
            for (var i = 0; i < kickOff.Orders.Length; i++) match.GetPlayer(1, i)!.ApplyAction(kickOff.Orders[i]);
            // A ball that nobody owns at the end of the turn counts as not won, since null doesn't
            // equal 0.
            return TurnProcessor.Process(match, null, false).BallLine.Last.Owner?.MatchTeamID == 0;
        });
    }
}

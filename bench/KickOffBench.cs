namespace Zendria.Bench;

/// <summary>Looks for three orders that win the ball whenever a bot kicks off.</summary>
internal static class KickOffBench
{
    private const int Orders = 3;
    private const int Finalists = 40;

    /// <returns>Whether the best plan fails at least every second time.</returns>
    public static bool Run()
    {
        // The best of many plans has been lucky, too: others decide how good it is.
        var (trials, finals) = (KickOffs(0, 60), KickOffs(60, 600));
        var plans = Plans(BotMatch.KickOff()).ToList();
        var best = plans.AsParallel().OrderByDescending(plan => Wins(plan, trials)).Take(Finalists).ToList()
            .Select(plan => (Plan: plan, Share: (double)Wins(plan, finals) / finals.Count)).MaxBy(plan => plan.Share);
        Console.WriteLine($"At a bot's kick-off the best of {plans.Count} plans has the ball in {best.Share:P0} of the cases:");
        foreach (var (player, tile) in best.Plan) Console.WriteLine($"  player {player + 1} to {tile}");
        return best.Share <= 0.5;
    }

    /// <summary>What different bots do with the ball at the first kick-off.</summary>
    private static List<PlayerAction[]> KickOffs(int first, int count) => [.. Enumerable.Range(first, count).Select(i =>
    {
        var match = KickOff();
        var bot = BotMatch.CreateBot(i);
        bot.Initialize(match.AwayTeam, match, UserSide.Away);
        bot.PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
        return Enumerable.Range(0, match.Rules.PlayerCount).Select(player => new PlayerAction(match.GetPlayer(1, player)!.Action)).ToArray();
    })];

    private static MatchSnapshot KickOff()
    {
        var match = BotMatch.KickOff();
        match.ResetBall(1);
        return match;
    }

    private static IEnumerable<(int Player, FPoint Tile)[]> Plans(MatchSnapshot match, int firstPlayer = 0, int orders = Orders)
    {
        if (orders == 0) return [[]];
        return from player in Enumerable.Range(firstPlayer, match.Rules.PlayerCount - firstPlayer)
               from x in Enumerable.Range(0, match.Rules.FieldWidth)
               from y in Enumerable.Range(0, match.Rules.FieldLength)
               where match.GetPlayer(0, player)!.GetMoveValueForField(x, y, -1, true) > 0
               from rest in Plans(match, player + 1, orders - 1)
               select ((int, FPoint)[])[(player, new(x, y)), .. rest];
    }

    private static int Wins((int Player, FPoint Tile)[] plan, List<PlayerAction[]> kickOffs)
    {
        var match = KickOff();
        foreach (var (player, tile) in plan) match.GetPlayer(0, player)!.EnqueueMoveTo(tile.X, tile.Y);
        return kickOffs.Count(orders =>
        {
            for (var i = 0; i < orders.Length; i++) match.GetPlayer(1, i)!.ApplyAction(orders[i]);
            return TurnProcessor.Process(match, null, false).BallLine.Last.Owner?.MatchTeamID == 0;
        });
    }
}

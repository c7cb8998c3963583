namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// How somebody kicks off. It comes again and again, and whoever always begins in the best way can be learnt by heart. So he draws
/// lots among the ways that keep the ball, so that no answer of the opponents is much better than others.
/// </summary>
/// <param name="pitch">To try on what both sides can do.</param>
internal sealed class KickOffDraw(Pitch pitch, Ideas ideas, Random random)
{
    private const int Thoughts = 2000;

    /// <returns>The orders of the whole side.</returns>
    public PlayerAction[] Choose(PlayerInstance holder)
    {
        pitch.Match.ResetQueues();
        List<PlayerAction[]> plans = [];
        foreach (var beginning in ideas.FindBeginnings(holder))
        {
            // Whoever isn't needed holds his place. With everybody on the move more balls are lost.
            pitch.Match.ResetQueues();
            if (beginning() && Array.TrueForAll(pitch.MyPlayers, player => pitch.Match.IsActionValid(player)))
                plans.Add(Pitch.OrdersOf(pitch.MyPlayers));
        }
        return plans[DrawLots(plans.Count, FindTackles(plans))];
    }

    /// <summary>For each opponent and each of his runs, the first of which leads away: the plans that he spoils by it.</summary>
    private List<List<int[]>> FindTackles(List<PlayerAction[]> plans)
    {
        pitch.Match.ResetQueues();
        var starts = Array.ConvertAll(pitch.EnemyPlayers, player => player.Position);
        var runs = pitch.EnemyPlayers.Where(player => !player.IsGoalkeeper)
            .Select(player => (Player: player, Tiles: pitch.ReachableTiles(player).ToList())).ToList();
        List<List<int[]>> tackles = [];
        foreach (var (player, tiles) in runs)
        {
            // The others are out of the way meanwhile.
            for (var i = 0; i < starts.Length; i++)
                pitch.EnemyPlayers[i].Position = pitch.EnemyPlayers[i] == player ? starts[i] : new FPoint(i, pitch.EnemyGoalY);
            tackles.Add([[], .. tiles.Select(tile => FindSpoilt(plans, player, tile)).Where(spoilt => spoilt.Length > 0)]);
        }
        for (var i = 0; i < starts.Length; i++)
            pitch.EnemyPlayers[i].Position = starts[i];
        return tackles;
    }

    private int[] FindSpoilt(List<PlayerAction[]> plans, PlayerInstance player, FPoint tile)
    {
        pitch.Match.ResetQueues();
        player.EnqueueMoveTo(tile.X, tile.Y);
        var answer = Pitch.OrdersOf(pitch.EnemyPlayers);
        return [.. Enumerable.Range(0, plans.Count).Where(plan =>
        {
            Pitch.Order(pitch.MyPlayers, plans[plan]);
            return pitch.Try(answer).BallLine.Last.Owner is not { } owner || !pitch.IsMine(owner);
        })];
    }

    /// <summary>Both sides answer in turns what the other one has done so far; any of these thoughts may be the one that is played.</summary>
    private int DrawLots(int plans, List<List<int[]>> tackles)
    {
        var (thoughts, chosen, losses) = (new int[Thoughts], new int[plans], new int[plans]);
        for (var i = 0; i < Thoughts; i++)
        {
            var spoilt = new bool[plans];
            foreach (var player in tackles)
            {
                foreach (var plan in player.MaxBy(tackle => tackle.Sum(plan => spoilt[plan] ? 0 : chosen[plan]))!)
                    spoilt[plan] = true;
            }
            for (var plan = 0; plan < plans; plan++)
                losses[plan] += spoilt[plan] ? 1 : 0;
            var fewest = losses.Min();
            var best = Enumerable.Range(0, plans).Where(plan => losses[plan] == fewest).ToArray();
            thoughts[i] = best[random.Next(best.Length)];
            chosen[thoughts[i]]++;
        }
        return thoughts[random.Next(Thoughts)];
    }
}

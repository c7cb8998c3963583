using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// Where a goalkeeper goes while an opponent has the ball near his goal. He can't be everywhere, so he draws lots among the tiles
/// that make sense: the more dangerous a way into the goal is, and the more often they have tried it, the more often he bars it.
/// </summary>
/// <param name="pitch">To try on what both sides can do.</param>
internal sealed class GoalGuard(Pitch pitch, Random random)
{
    /// <summary>Whoever comes so near to the goal line with the ball is a danger without a shot, too.</summary>
    private const int NearRows = 3;

    /// <summary>What a sure shot in the next turn is worth beside a goal now: somebody may still get in the way.</summary>
    private const double NextShot = 0.8;

    /// <summary>A shot with a power-up costs points, so it comes more seldom.</summary>
    private const double PowerShot = 0.7;

    /// <summary>How much more somebody fears a way for each time that they have tried it.</summary>
    private const double Fear = 0.5;

    private const int FewestThoughts = 100;
    private const int MostThoughts = 200;

    private readonly Dictionary<FPoint, int> _aims = [];

    /// <param name="orders">What the opponents did in this turn.</param>
    public void Remember(PlayerAction[] orders)
    {
        if (FindAim(orders) is { } tile)
            _aims[tile] = _aims.GetValueOrDefault(tile) + 1;
    }

    /// <param name="isCareless">Somebody who just goes anywhere in his goal.</param>
    /// <returns>None when nobody can shoot.</returns>
    public FPoint? Choose(bool isCareless)
    {
        pitch.Match.ResetQueues();
        if (Array.Find(pitch.MyPlayers, player => player.IsGoalkeeper) is not { } keeper || pitch.Match.PlayerWithBall is not { } holder)
            return null;
        var ways = FindWays(holder);
        if (!ways.Exists(way => pitch.IsInMyGoal(way.Aim)))
            return null;
        if (isCareless)
            return new FPoint(random.Next(pitch.GoalX0, pitch.GoalX1 + 1), pitch.MyGoalY);
        FPoint[] posts = [.. pitch.ReachableTiles(keeper).Append(keeper.Position).Distinct()];
        var dangers = Array.ConvertAll(posts, post => ways.ConvertAll(way => Rate(keeper, post, holder, way)));
        // Nothing was meant so far.
        pitch.Match.ResetQueues();
        return posts[DrawLots(dangers)];
    }

    /// <summary>Both sides answer in turns what the other one has done so far. Nobody can tell where that stands after some time.</summary>
    /// <param name="dangers">For each choice of the keeper what each way is worth to the opponents.</param>
    private int DrawLots(List<double>[] dangers)
    {
        var (losses, gains) = (new double[dangers.Length], new double[dangers[0].Count]);
        var choice = 0;
        for (var thoughts = random.Next(FewestThoughts, MostThoughts); thoughts > 0; thoughts--)
        {
            var way = Array.IndexOf(gains, gains.Max());
            for (var i = 0; i < losses.Length; i++)
                losses[i] += dangers[i][way];
            choice = Array.IndexOf(losses, losses.Min());
            for (var i = 0; i < gains.Length; i++)
                gains[i] += dangers[choice][i];
        }
        return choice;
    }

    private FPoint? FindAim(PlayerAction[] orders) => orders.ElementAtOrDefault(Array.IndexOf(pitch.EnemyPlayers, pitch.Match.PlayerWithBall)) switch
    {
        { IsKicking: true } order => order.KickTarget,
        { IsMoving: true } order => order.MoveTarget,
        _ => null,
    };

    /// <summary>Every way into the goal, and every run close to it.</summary>
    private List<(FPoint Aim, PlayerAction Order)> FindWays(PlayerInstance holder)
    {
        List<(FPoint, PlayerAction)> ways = [];
        foreach (var tile in pitch.GoalTiles(pitch.MyGoalY))
        {
            if (holder.EnqueueKickTo(tile.X, tile.Y) || (pitch.UsePowerup(holder) && holder.EnqueueKickTo(tile.X, tile.Y)))
                ways.Add((tile, new PlayerAction(holder.Action)));
            holder.ResetAction();
        }
        foreach (var tile in pitch.ReachableTiles(holder).Where(tile => Math.Abs(tile.Y - pitch.MyGoalY) <= NearRows && tile != holder.Position).ToList())
        {
            if (holder.EnqueueMoveTo(tile.X, tile.Y))
                ways.Add((tile, new PlayerAction(holder.Action)));
            holder.ResetAction();
        }
        return ways;
    }

    private double Rate(PlayerInstance keeper, FPoint post, PlayerInstance holder, (FPoint Aim, PlayerAction Order) way)
    {
        keeper.ResetAction();
        if (post != keeper.Position)
            keeper.EnqueueMoveTo(post.X, post.Y);
        holder.ApplyAction(way.Order);
        var result = TurnProcessor.Process(pitch.Match, null, false);
        var danger = result.Type != TurnResultType.OK ? 1
            : result.BallLine.Last.Owner == holder ? NextShot * RateNextShot(holder, result.BallLine.Last.Position, post)
            : 0;
        return danger * (way.Order.Powerup.IsPowerup ? PowerShot : 1) * (1 + (Fear * _aims.GetValueOrDefault(way.Aim)));
    }

    /// <summary>A tile of the goal that the keeper can't reach is a goal; of the others he bars one.</summary>
    private double RateNextShot(PlayerInstance holder, FPoint from, FPoint post)
    {
        var open = pitch.GoalTiles(pitch.MyGoalY).Where(tile => Pitch.CouldKick(holder, from, tile)).ToList();
        return open.Count == 0 ? 0 : open.Exists(tile => Pitch.StepDistance(tile, post) > 1) ? 1 : 1 - (1.0 / open.Count);
    }
}

/*
 * Puts a price on tiles, for the side's own holder and for the opponents' carrier; the lower the
 * cost, the more a tile is worth. Both start from the distance to the goal, then add or subtract
 * weights for kicks, runs, receivers and opponents who can get there. The methods read positions
 * and _weights and change neither, so tiles can be priced in any order.
 */
namespace Zendria.Core.Simulation.Bots;

public sealed partial class NormalAI
{
    /// <summary>What it is worth to bring the ball to a tile.</summary>
    private Target CalculateTarget(PlayerInstance holder, FPoint tile, bool kick)
    {
        var fromCenter = Math.Abs(tile.X - Field.GoalCenter);
        // Two columns off the centre and five rows from the goal line: 3 * 2 + 2 * 5 = 16.
        var cost = (3 * fromCenter) + (2 * Math.Max(fromCenter, Math.Abs(tile.Y - Field.EnemyGoalY)));
        cost += kick ? KickCost(holder, tile) : RunCost(holder, tile);
        return new Target(tile, cost, kick);
    }

    private int KickCost(PlayerInstance holder, FPoint tile)
    {
        var high = Pitch.KickValue(holder, tile) == 2;
        var cost = high ? -_weights.LongPass : -_weights.ShortPass;
        if (Field.IsInEnemyGoal(tile))
            cost -= high ? _weights.LongKickGoal : _weights.ShortKickGoal;

        var reach = -1;
        foreach (var mate in Field.MyPlayers)
        {
            if (mate != holder && Field.IsMoveValid(mate, tile))
                reach = Math.Max(reach, Pitch.StepDistance(mate.Position, tile));
        }
        // Without a team-mate who can get there, reach is still -1. It is passed on as 0, so that
        // KickDanger counts each opponent who can move to the tile.
        cost += reach < 0 ? _weights.BadPass : -_weights.Pass;
        return cost + KickDanger(holder, tile, high, Math.Max(reach, 0));
    }

    private int KickDanger(PlayerInstance holder, FPoint tile, bool high, int reach)
    {
        var first = new FPoint(
            holder.PosX + LobStep(tile.X - holder.PosX),
            holder.PosY + LobStep(tile.Y - holder.PosY));
        var danger = 0;
        foreach (var enemy in Field.EnemyPlayers)
        {
            if (high && enemy.Position == first)
                danger += _weights.InterceptablePass;
            if (Pitch.StepDistance(enemy.Position, tile) >= reach && Field.IsMoveValid(enemy, tile))
                danger += _weights.InterceptedEndPass;
        }
        return danger;
    }

    /// <summary>
    /// An offset of 1 counts as straight: a kick by (3, -1) first passes the tile at (1, 0), one by
    /// (4, -4) that at (1, -1).
    /// </summary>
    private static int LobStep(int distance) => Math.Abs(distance) < 2 ? 0 : Math.Sign(distance);

    private int RunCost(PlayerInstance holder, FPoint tile)
    {
        // Counted for every player of the side, which makes a run into the goal hard to resist.
        var cost = Field.IsInEnemyGoal(tile) ? -_weights.ShortKickGoal * Field.MyPlayers.Length : 0;
        foreach (var enemy in Field.EnemyPlayers)
        {
            var weight = _weights.MoveIntercepted;
            for (var step = tile; step != holder.Position; step = StepTowards(step, holder.Position))
            {
                // A tie goes to the opponent. Each further tile where the same opponent can step
                // in adds half as much: 8, then 4, then 2.
                if (Pitch.StepDistance(holder.Position, step) < Pitch.StepDistance(enemy.Position, step) || !Field.IsMoveValid(enemy, step))
                    continue;
                cost += weight;
                weight /= 2;
            }
        }
        return cost;
    }

    /// <summary>Row by row until the diagonal or the holder's neighbourhood is reached.</summary>
    private static FPoint StepTowards(FPoint from, FPoint to)
    {
        var (dx, dy) = (to.X - from.X, to.Y - from.Y);
        // From (5, 6) to (2, 1) it goes to (5, 5) and (5, 4), then diagonally over (4, 3) and (3,
        // 2). RunCost's loop relies on arriving exactly at the holder.
        var sideways = Math.Abs(dx) == Math.Abs(dy) || Math.Abs(dy) < 2;
        return new FPoint(from.X + (sideways ? Math.Sign(dx) : 0), from.Y + Math.Sign(dy));
    }

    /// <summary>What a tile is worth to the opponents' carrier. Tiles left of the goal count as more urgent than those right of it.</summary>
    internal Target CalculateDefensiveTarget(FPoint tile, PlayerInstance carrier)
    {
        var fromCenter = tile.X - Field.GoalCenter;
        // The sign of fromCenter is kept: three rows from the goal, two columns left give -10 + 9
        // = -1, two columns right 10 + 9 = 19.
        var cost = (5 * fromCenter) + (3 * Math.Max(Math.Abs(fromCenter), Math.Abs(tile.Y - Field.MyGoalY)));
        var goal = Field.IsInMyGoal(tile) ? _weights.DefenceGoal : 0;
        var kick = Pitch.KickValue(carrier, tile);
        // A tile that can be both kicked and run to is priced as a kick. One out of reach gets a
        // flat 100, wherever it lies.
        if (kick >= 1)
            cost -= goal + ReceiverValue(tile, carrier, kick == 2);
        else if (Field.IsMoveValid(carrier, tile))
            cost -= goal > 0 ? goal : _weights.DefenceMove;
        else
            cost = 100;
        return new Target(tile, cost, false);
    }

    private int ReceiverValue(FPoint tile, PlayerInstance carrier, bool high)
    {
        var value = 0;
        var weight = high ? _weights.DefenceLongKick : _weights.DefenceShortKick;
        // The negative divisor makes receivers of a high kick alternate: a weight of 12 and a
        // divisor of -2 give 12 - 6 + 3 = 9, while a low kick with 2 gives 12 + 6 + 3 = 21.
        // ConsecutiveDefenceKick must not be 0, or the division throws.
        var divisor = high ? -_weights.ConsecutiveDefenceKick : _weights.ConsecutiveDefenceKick;
        var reach = high ? 0 : Pitch.StepDistance(carrier.Position, tile);
        foreach (var enemy in Field.EnemyPlayers)
        {
            if (enemy == carrier || Pitch.StepDistance(enemy.Position, tile) < reach || !Field.IsMoveValid(enemy, tile))
                continue;
            value += weight;
            weight /= divisor;
        }
        return value;
    }
}

/*
 * Orders a turn for the side that has the ball. FindTargets lists the holder's kicks and runs,
 * priced by CalculateTarget so that a lower cost is better. Attack then tries a shot and a pass if
 * the cheats allow them, or lets Play carry out one of the cheapest targets. In PlayMode.Losing
 * the interception checks are turned round. The result is the orders left on the players.
 */
namespace Zendria.Core.Simulation.Bots;

public sealed partial class NormalAI
{
    private void Attack(PlayerInstance holder, Cheats cheats)
    {
        if (Field.Match.PenaltyMode)
        {
            holder.EnqueueKickTo(PenaltyColumn(cheats.Penalty), Field.EnemyGoalY);
            return;
        }
        var targets = FindTargets(holder);
        MoveToGoalCenter(Field.MyPlayers[4]);
        if (Field.MyGoalY == 0)
            MoveTo(Field.MyPlayers[3], Field.MyGoal);
        var shot = cheats.GoalShoot && ShootWhereItPays(holder, targets);
        if (!shot && cheats.SafePass)
            PassWhereItPays(holder, targets);
        MoveToGoalCenter(Keeper);
        // PickCheap can't draw from an empty list, so having no targets must end the turn here.
        if (shot || cheats.SafePass || targets.Count == 0)
            return;
        Play(holder, PickCheap(targets));
    }

    private int PenaltyColumn(bool cheat)
    {
        if (!cheat)
            return Field.GoalX0 + _rnd.Next(GoalSize);
        // The last opponent in the array is taken for the keeper. A losing bot kicks into his
        // expected column, any other away from it.
        var keeper = ExpectedTile(Field.EnemyPlayers.Length - 1).X;
        return _mode == PlayMode.Losing ? keeper : ColumnAwayFrom(keeper);
    }

    /// <summary>Everything that the holder can do with the ball from one row behind him to the enemy goal line.</summary>
    private List<Target> FindTargets(PlayerInstance holder)
    {
        var firstRow = holder.PosY == Field.MyGoalY ? holder.PosY : holder.PosY + Field.Backwards;
        List<Target> targets = [];
        for (var x = 0; x < Field.Width; x++)
        {
            // With Backwards 1 and the enemy goal in row 0, a holder in row 5 gets rows 6 down to
            // 0; the loop stops at -1.
            for (var y = firstRow; y != Field.EnemyGoalY - Field.Backwards; y -= Field.Backwards)
            {
                var tile = new FPoint(x, y);
                if (Field.IsInMyGoal(tile) || tile == holder.Position)
                    continue;
                if (Pitch.KickValue(holder, tile) >= 1)
                    targets.Add(CalculateTarget(holder, tile, true));
                if (Field.IsMoveValid(holder, tile))
                    targets.Add(CalculateTarget(holder, tile, false));
            }
        }
        return targets;
    }

    /// <summary>One of the cheapest. Several ways into the goal make each of them better, or worse for a bot that is to lose.</summary>
    private Target PickCheap(List<Target> targets)
    {
        var goals = targets.Count(target => Field.IsInEnemyGoal(target.Point));
        // A kick and a run to the same goal tile count as two ways. With three ways each costs
        // twice ConsecutiveGoal less; a negative weight makes them dearer.
        var bonus = _weights.ConsecutiveGoal * (goals - 1);
        var sorted = targets
            .Select(target => Field.IsInEnemyGoal(target.Point) ? target with { Cost = target.Cost - bonus } : target)
            .OrderBy(target => target.Cost)
            .ToList();
        return sorted[_rnd.Next(Math.Min(MaxOffenseTargets, sorted.Count))];
    }

    private void Play(PlayerInstance holder, Target target)
    {
        var aim = target.Point;
        if (target.Kick)
            holder.EnqueueKickTo(aim.X, aim.Y);
        var received = false;
        foreach (var player in Field.MyPlayers.Take(Supporters))
        {
            // For a kick, the first team-mate in array order who can reach the tile receives it,
            // and the others line up. For a run, the holder himself goes there.
            if (target.Kick ? !received && player != holder && Field.IsMoveValid(player, aim) : player == holder)
            {
                MoveTo(player, aim);
                received = true;
            }
            else
            {
                MoveToInLine(player, aim);
            }
        }
    }

    /// <summary>Shoots past the opponents' plans, or into them when the bot is to lose.</summary>
    private bool ShootWhereItPays(PlayerInstance holder, List<Target> targets)
    {
        var keeper = ExpectedTile(Field.EnemyPlayers.Length - 1);
        foreach (var target in targets.Where(target => Field.IsInEnemyGoal(target.Point) && target.Point != keeper))
        {
            // The first target that passes wins, not the cheapest. A high kick without
            // InFrontOfMyLob is taken without asking Pays.
            var lob = target.Kick && Pitch.KickValue(holder, target.Point) == 2 && !InFrontOfMyLob(holder, target.Point);
            if (!lob && !Pays(target, holder))
                continue;
            if (target.Kick)
                holder.EnqueueKickTo(target.Point.X, target.Point.Y);
            else
                holder.EnqueueMoveTo(target.Point.X, target.Point.Y);
            return true;
        }
        return false;
    }

    private void PassWhereItPays(PlayerInstance holder, List<Target> targets)
    {
        // Sorted before it is filtered, so Pays is asked from the cheapest upwards and no further
        // than the first hit. An empty list means that no order is given.
        var choice = targets.OrderBy(target => target.Cost).Where(target => Pays(target, holder)).Take(1).ToList();
        if (choice is not [var target])
            return;
        var aim = target.Point;
        if (target.Kick)
            holder.EnqueueKickTo(aim.X, aim.Y);
        else
            holder.EnqueueMoveTo(aim.X, aim.Y);
        foreach (var player in Field.MyPlayers.SkipLast(2).Where(player => target.Kick || player != holder))
        {
            if (target.Kick && Field.IsMoveValid(player, aim))
                MoveTo(player, aim);
            else
                MoveToInLine(player, aim);
        }
    }

    /// <summary>
    /// True for a free way when the bot plays to win, and for an intercepted one when it is to
    /// lose.
    /// </summary>
    private bool Pays(Target target, PlayerInstance holder) =>
        IsInterceptedByOpp(target, holder) == (_mode == PlayMode.Losing);
}

/*
 * Orders the bot's side for a turn in which an opponent holds the ball. PlayTurn stores the
 * opponents' actions and then calls Defend, which handles penalties apart and otherwise ranks the
 * tiles the carrier threatens, split into goal and field tiles. In normal mode AnswerPlan goes
 * first and may use the carrier's stored plan; the keeper move and MarkTiles follow unless a
 * defensive cheat was drawn. Both steps take tiles out of the same list, so the order of calls
 * decides who gets which tile.
 */
namespace Zendria.Core.Simulation.Bots;

public sealed partial class NormalAI
{
    /// <summary>
    /// Limits goal and field tiles together: if three of the eight lie in the goal, five are left
    /// for the field players.
    /// </summary>
    private const int DefenceTargets = 8;

    private void Defend(PlayerInstance carrier, Cheats cheats)
    {
        if (Field.Match.PenaltyMode)
        {
            DefendPenalty(carrier, cheats.Penalty);
            return;
        }
        var targets = FindThreats(carrier);
        var goalTiles = targets.Where(Field.IsInMyGoal).ToList();
        var fieldTiles = targets.Where(tile => !Field.IsInMyGoal(tile)).ToList();
        if (_mode == PlayMode.Normal)
        {
            AnswerPlan(carrier, goalTiles, fieldTiles, cheats);
            // AnswerPlan has then answered the carrier's real plan, and returning keeps the
            // marking below from giving the same players other orders.
            if (cheats.Goalkeeper || cheats.DefenceIntercept)
                return;
        }
        // Pick indexes into the list and would throw on an empty one, hence the count check.
        if (goalTiles.Count > 0)
            MoveTo(Keeper, Pick(goalTiles));
        else if (Keeper.Position != Field.MyGoal)
            MoveTo(Keeper, Field.MyGoal);
        MarkTiles(carrier, fieldTiles);
    }

    private void DefendPenalty(PlayerInstance carrier, bool cheat)
    {
        if (cheat)
        {
            var column = _opponentsActions[Array.IndexOf(Field.EnemyPlayers, carrier)].KickTarget.X;
            MoveTo(Keeper, new FPoint(_mode == PlayMode.Losing ? ColumnAwayFrom(column) : column, Field.MyGoalY));
        }
        MoveTo(Keeper, new FPoint(Field.GoalX0 + _rnd.Next(GoalSize), Field.MyGoalY));
    }

    /// <summary>The tiles ahead of the carrier that are worth most to him, the best first.</summary>
    private List<FPoint> FindThreats(PlayerInstance carrier)
    {
        // Half the mask's height, with the carrier's own row counted as row 0: a height of 7 gives
        // 3, so four rows are scanned.
        var rows = carrier.CurrentKickMask.Height / 2;
        List<Target> targets = [];
        for (var x = 0; x < Field.Width; x++)
        {
            for (var row = 0; row <= rows; row++)
                targets.Add(CalculateDefensiveTarget(new FPoint(x, carrier.PosY + (row * Field.Backwards)), carrier));
        }
        return [.. targets.OrderBy(target => target.Cost).Take(DefenceTargets).Select(target => target.Point)];
    }

    /// <summary>
    /// Tiles are drawn at random and each goes to the nearest free marker, until either list runs
    /// out. Markers left over close in on the carrier. The caller's list is used up on the way.
    /// </summary>
    private void MarkTiles(PlayerInstance carrier, List<FPoint> tiles)
    {
        var markers = Field.MyPlayers.SkipLast(1).Where(player => !Blocks(player, carrier)).ToList();
        while (markers.Count > 0 && tiles.Count > 0)
        {
            var tile = Pick(tiles);
            tiles.Remove(tile);
            var nearest = markers.OrderBy(player => Pitch.StepDistance(player.Position, tile)).First();
            MoveDefensively(nearest, tile);
            markers.Remove(nearest);
        }
        foreach (var player in markers)
            MoveDefensively(player, carrier.Position);
    }

    /// <summary>Whether a player near the goal line already stands between the carrier and the goal.</summary>
    private bool Blocks(PlayerInstance player, PlayerInstance carrier)
    {
        // Only the row directly on the goal side of the carrier counts, and only within four rows
        // of the goal line.
        if (Math.Abs(player.PosY - Field.MyGoalY) > LobDistanceLimit || player.PosY != carrier.PosY + Field.Backwards)
            return false;
        var fromCenter = player.PosX - Field.GoalCenter;
        return (player.PosX - carrier.PosX) switch
        {
            0 => Math.Abs(fromCenter) <= 1,
            -1 => fromCenter >= 2,
            1 => fromCenter <= 0,
            _ => false,
        };
    }

    /// <summary>Sends the field players to the best tiles that they can reach, and on a cheat against what the carrier is about to do.</summary>
    private void AnswerPlan(PlayerInstance carrier, List<FPoint> goalTiles, List<FPoint> fieldTiles, Cheats cheats)
    {
        var interceptor = MeetCarrier(carrier, goalTiles, cheats);
        foreach (var player in Field.MyPlayers.SkipLast(1).Where(player => player != interceptor))
        {
            // The tiles are still sorted by cost, so the first valid one is the best this player
            // can reach. Earlier players choose first.
            var index = fieldTiles.FindIndex(tile => Field.IsMoveValid(player, tile));
            if (index < 0)
                continue;
            player.EnqueueMoveTo(fieldTiles[index].X, fieldTiles[index].Y);
            fieldTiles.RemoveAt(index);
        }
    }

    private PlayerInstance? MeetCarrier(PlayerInstance carrier, List<FPoint> goalTiles, Cheats cheats)
    {
        // Actions and enemy players are matched by index, so both must be in the same order and
        // the carrier must be an enemy.
        var plan = _opponentsActions[Array.IndexOf(Field.EnemyPlayers, carrier)];
        var aim = plan.IsKicking ? plan.KickTarget : plan.IsMoving ? plan.MoveTarget : carrier.Position;
        var inGoal = !plan.IsIdle && Field.IsInMyGoal(aim);
        var shot = plan.IsKicking && inGoal;
        if (cheats.Goalkeeper && inGoal)
        {
            if (GetSteps(carrier, aim, !shot)?.Any(Field.IsInMyGoal) == true)
                MoveTo(Field.MyPlayers[4], aim);
            return null;
        }
        if (!cheats.DefenceIntercept)
            return null;
        // Defend returns early on this cheat, so its own keeper move is not reached.
        if (goalTiles.Count > 0 && !cheats.Goalkeeper)
            MoveTo(Keeper, Pick(goalTiles));
        return (shot && Pitch.KickValue(carrier, aim) == 2 ? MeetLob(aim) : null) ?? InterceptByBot(aim, carrier, !shot);
    }

    /// <summary>Sends somebody to where an opponent waits for a high ball.</summary>
    private PlayerInstance? MeetLob(FPoint aim)
    {
        // Looks for an opponent running to the aim; one already standing there is not found, and
        // the null makes the caller try InterceptByBot.
        var receiver = _opponentsActions.FindIndex(action => action.IsMoving && action.MoveTarget == aim);
        if (receiver < 0)
            return null;
        var distance = Pitch.StepDistance(Field.EnemyPlayers[receiver].Position, aim);
        var player = Array.Find(
            Field.MyPlayers, player => Pitch.StepDistance(player.Position, aim) >= distance && Field.IsMoveValid(player, aim));
        player?.EnqueueMoveTo(aim.X, aim.Y);
        return player;
    }
}

namespace Zendria.Core.Simulation.Bots;

// Where runs and kicks meet, tile by tile. Only the cheats look at this.
public sealed partial class NormalAI
{
    /// <summary>The tiles that a run or a kick passes, the target last; none when it isn't possible or leads nowhere.</summary>
    private FPoint[]? GetSteps(PlayerInstance player, FPoint target, bool move)
    {
        if (move ? !Field.IsMoveValid(player, target) : Pitch.KickValue(player, target) < 1)
            return null;
        var mask = move ? player.CurrentMovementMask : player.CurrentKickMask;
        return StepPath.FindTiles(mask, player.Position, target, player.MatchTeamID == 1) is [_, ..] path ? path : null;
    }

    private FPoint[]? PlannedRun(int opponent) =>
        _opponentsActions[opponent].IsMoving
            ? GetSteps(Field.EnemyPlayers[opponent], _opponentsActions[opponent].MoveTarget, true)
            : null;

    private FPoint ExpectedTile(int opponent) =>
        _opponentsActions[opponent].IsMoving ? _opponentsActions[opponent].MoveTarget : Field.EnemyPlayers[opponent].Position;

    /// <summary>Whether an opponent stands still right in front of a high kick.</summary>
    private bool InFrontOfMyLob(PlayerInstance player, FPoint target)
    {
        if (GetSteps(player, target, false) is not [var first, ..])
            return false;
        var opponent = Array.FindIndex(Field.EnemyPlayers, enemy => enemy.Position == first);
        return opponent >= 0 && !_opponentsActions[opponent].IsMoving;
    }

    private bool IsInterceptedByOpp(Target target, PlayerInstance player)
    {
        if (GetSteps(player, target.Point, !target.Kick) is not { } path)
            return false;
        for (var i = 0; i < Field.EnemyPlayers.Length; i++)
        {
            var run = PlannedRun(i) ?? [Field.EnemyPlayers[i].Position];
            if (Meets(run, path))
                return true;
        }
        return false;
    }

    /// <summary>Whether a run is on some tile of the path in the same step, or waits at its own end, or comes to the path's end later.</summary>
    private static bool Meets(FPoint[] run, FPoint[] path)
    {
        for (var step = 0; step < path.Length; step++)
        {
            if (run[Math.Min(step, run.Length - 1)] == path[step])
                return true;
        }
        return run.Skip(path.Length).Contains(path[^1]);
    }

    /// <summary>Sends one of the bot's players to cut the way of the opponents' carrier.</summary>
    private PlayerInstance? InterceptByBot(FPoint target, PlayerInstance carrier, bool isMoving)
    {
        if (GetSteps(carrier, target, isMoving) is not { } path)
            return null;
        for (var step = 0; step < path.Length; step++)
        {
            foreach (var player in Field.MyPlayers)
            {
                if (GetSteps(player, path[step], true) is { } run && CanCut(run, path, step))
                {
                    MoveTo(player, path[step]);
                    return player;
                }
            }
        }
        return null;
    }

    private bool CanCut(FPoint[] run, FPoint[] path, int step)
    {
        var tile = path[step];
        var inTime = run[Math.Min(step, run.Length - 1)] == tile;
        return (inTime && !IsContested(tile, step))
            || (step == path.Length - 1 && run.Skip(step + 1).Contains(tile));
    }

    private bool IsContested(FPoint tile, int step)
    {
        for (var i = 0; i < Field.EnemyPlayers.Length; i++)
        {
            var enemy = Field.EnemyPlayers[i];
            if ((!enemy.BallPossesion || enemy.IsGoalkeeper) && PlannedRun(i)?.Skip(step).Contains(tile) == true)
                return true;
        }
        return false;
    }
}

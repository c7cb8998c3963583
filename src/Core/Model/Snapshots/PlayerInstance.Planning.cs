namespace Zendria.Core.Model;

public sealed partial class PlayerInstance
{
    public bool EnqueueMoveTo(int tX, int tY, int step) => EnqueueMoveTo(tX, tY);

    public bool EnqueueKickTo(int tX, int tY, int step) => EnqueueKickTo(tX, tY);

    /// <summary>Plans a run; the player's own tile clears the whole plan.</summary>
    /// <returns>Whether the plan was taken. If not, nothing has changed.</returns>
    public bool EnqueueMoveTo(int tX, int tY)
    {
        var target = new FPoint(tX, tY);
        if (target == _pos)
        {
            // A team-mate may have counted on this tile becoming free.
            ResetAction();
            return true;
        }

        if (!CanRunTo(target))
            return false;

        var powerup = Action.Powerup;
        if (powerup.IsPowerup)
        {
            if (powerup.MustBeMoving == RequirementValue.MustNot)
                CancelPowerup();

            if (Action.Powerup.MustBeKicking == RequirementValue.MustNot)
                Action.IsKicking = false;
        }

        Action.IsMoving = true;
        Action.MoveTarget = target;
        CalculateActionSteps();
        return true;
    }

    /// <summary>Plans a kick; the ball's own tile clears the whole plan.</summary>
    /// <returns>Whether the plan was taken. If not, nothing has changed.</returns>
    public bool EnqueueKickTo(int tX, int tY)
    {
        var target = new FPoint(tX, tY);
        if (!Action.Powerup.RelayBall && (!BallPossesion || RequiredMatch.BallPosition != _pos))
            return false;

        if (BallPossesion && target == _pos)
        {
            ResetAction();
            return true;
        }

        var value = GetKickValueForField(tX, tY, -1);
        if (value == 0 || StepPath.FindPath(CurrentKickMask, _pos, target, IsAway) is null)
            return false;

        if (Action.Powerup.MustBeKicking == RequirementValue.MustNot)
            CancelPowerup();

        Action.IsKicking = true;
        Action.IsHighKicking = value == 2;
        Action.KickTarget = target;
        if (Action.Powerup is { IsPowerup: true, MustBeMoving: RequirementValue.MustNot })
            Action.IsMoving = false;

        CalculateActionSteps();
        return true;
    }

    private bool CanRunTo(FPoint target) =>
        GetMoveValueForField(target.X, target.Y, -1, true) != 0
        && Match?.IsTileQueued(MatchTeamID, target.X, target.Y) != true
        && StepPath.FindPath(CurrentMovementMask, _pos, target, IsAway) is not null;
}

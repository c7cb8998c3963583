/*
 * Gives read access to a player's plan and changes it: a plan is applied as a whole, a power-up is
 * added or given up, or everything is cleared. Clearing can spoil the plans of team-mates, so
 * ResetAction has the match check the whole side again. Without a match, clearing touches only
 * this player, while asking whether a power-up can be activated throws.
 */
namespace Zendria.Core.Model;

public sealed partial class PlayerInstance
{
    /// <summary>
    /// A copy of its own, since this object is changed in place and the idle action is shared.
    /// </summary>
    public PlayerAction Action { get; } = new(IdleAction);

    public bool IsMoving => Action.IsMoving;

    public bool IsKicking => Action.IsKicking;

    public bool IsHighKicking => IsKicking && Action.IsHighKicking;

    public bool IsLowKicking => IsKicking && !Action.IsHighKicking;

    public bool IsIdle => Action.IsIdle;

    public FPoint MoveTarget => Action.MoveTarget;

    public int MoveTargetX => Action.MoveTargetX;

    public int MoveTargetY => Action.MoveTargetY;

    public FPoint KickTarget => Action.KickTarget;

    public int KickTargetX => Action.KickTargetX;

    public int KickTargetY => Action.KickTargetY;

    public int QueueMoveTargetX => Action.MoveTargetX;

    public int QueueMoveTargetY => Action.MoveTargetY;

    public int QueueKickTargetX => Action.KickTargetX;

    public int QueueKickTargetY => Action.KickTargetY;

    public void ApplyAction(PlayerAction action)
    {
        Action.CopyFrom(action);
        CalculateActionSteps();
    }

    public void ActivatePowerup() => Action.Powerup = BasePlayer.Type.Powerup;

    /// <summary>Gives the power-up up, with the moves and kicks that only it allowed.</summary>
    public void CancelPowerup()
    {
        // Read before it is replaced, as its masks decide what falls: KickMask 2 with MoveMask -1
        // drops the kick and keeps the run.
        var powerup = Action.Powerup;
        if (powerup.KickMask >= 0 || powerup.RelayBall)
            Action.IsKicking = false;

        if (powerup.MoveMask >= 0)
            Action.IsMoving = false;

        Action.Powerup = PowerupDefinition.NoPowerup;
    }

    public CheckResult CanActivatePowerup(bool prepPhase) => CanActivatePowerup(prepPhase, out _);

    public CheckResult CanActivatePowerup(
        bool prepPhase, out (ActivationRequirement, RequirementValue) unfulfilledRequirement) =>
        BasePlayer.Type.Powerup.CanPlayerActivate(prepPhase, RequiredMatch, this, out unfulfilledRequirement);

    /// <summary>Clears the plan, then those of team-mates that relied on it.</summary>
    public void ResetAction()
    {
        ClearPlan();
        // One cleared plan can spoil the next: a player who now stays at (3,4) bars a mate heading
        // there, so each search starts again from the first player. It ends because a cleared plan
        // is idle, and idle plans are valid.
        while (FindRejectedTeamMate() is { } mate)
            mate.ClearPlan();
    }

    private MatchSnapshot RequiredMatch =>
        Match ?? throw new InvalidOperationException($"{StringID} is in no match.");

    private void ClearPlan()
    {
        Action.Powerup = PowerupDefinition.NoPowerup;
        Action.IsIdle = true;
    }

    private PlayerInstance? FindRejectedTeamMate()
    {
        for (var i = 0; Match?.GetPlayer(MatchTeamID, i) is { } mate; i++)
        {
            if (!Match.IsActionValid(mate))
                return mate;
        }

        return null;
    }
}

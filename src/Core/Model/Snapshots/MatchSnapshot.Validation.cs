/*
 * Decides whether a player's action is allowed in the present state of the match. An idle action
 * passes at once; otherwise checks for the ball, the pitch bounds, the power-up and the reachable
 * fields run in turn, and the first fault found becomes the result's message. The verdict also
 * depends on the plans of team-mates, so it can change when one of them gets another plan, which
 * is why PlayerInstance.ResetAction asks again after each plan it clears.
 */
namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    public CheckResult IsActionValid(PlayerInstance player) => IsActionValid(player, player.Action);

    /// <summary>Whether a player may do this now; the result says why not.</summary>
    public CheckResult IsActionValid(PlayerInstance player, PlayerAction action)
    {
        if (action.IsIdle)
            return CheckResult.OK;

        // The order counts: ?? stops at the first fault, so the masks are only looked up for
        // targets on the pitch.
        var fault = FindBallFault(player, action)
            ?? FindBoundsFault(action)
            ?? FindPowerupFault(player, action)
            ?? FindMaskFault(player, action);
        return fault is null ? CheckResult.OK : new CheckResult(fault);
    }

    private string? FindBallFault(PlayerInstance player, PlayerAction action)
    {
        // A power-up that relays the ball lets a player kick without holding it.
        if (!action.IsKicking || action.Powerup.RelayBall)
            return null;

        if (_playerWithBall is null)
            return "Can't kick if noone has the ball";

        // Compares codes, not references, so another instance with the same code counts as the
        // holder.
        return _playerWithBall.MatchCode == player.MatchCode
            ? null
            : "Can't kick when this isn't the player with the ball";
    }

    private string? FindBoundsFault(PlayerAction action)
    {
        if (action.IsMoving && !IsOnPitch(action.MoveTargetX, action.MoveTargetY))
            return "Trying to move out of bounds";

        return action.IsKicking && !IsOnPitch(action.KickTargetX, action.KickTargetY)
            ? "Trying to kick out of bounds"
            : null;
    }

    private string? FindPowerupFault(PlayerInstance player, PlayerAction action)
    {
        if (action.PowerupID == -1)
            return null;

        var tag = player.Action.Powerup.Tag;
        if (!Rules.PowerupsEnabled)
            return $"Trying to use a powerup ({tag}), but powerups are disabled";

        if (GetPowerupPts(player.MatchTeamID) < action.Powerup.Cost)
            return $"Not enough points for powerup ({tag}) activation";

        var activation = player.CanActivatePowerup(false);
        return activation ? null : $"Powerup ({tag}) constraint is not satisfied:\n{activation.Message}";
    }

    private string? FindMaskFault(PlayerInstance player, PlayerAction action)
    {
        // A penalty has masks of its own, which no override may replace.
        var powerup = action.Powerup;
        // Outside penalties a mask below 0 becomes 0, the value used without a power-up: a
        // MoveMask of -1 gives 0, one of 3 stays 3.
        var moveMask = PenaltyMode ? -1 : powerup.IsPowerup ? Math.Max(powerup.MoveMask, 0) : 0;
        var kickMask = PenaltyMode ? -1 : powerup.IsPowerup ? Math.Max(powerup.KickMask, 0) : 0;
        // The field's value must not be 0 and must fit the kind of kick: 2 passes only as a high
        // kick, 1 only as a low one.
        if (action.IsKicking && !CanKick(player, action, kickMask))
            return "Can't kick to this field";

        if (!action.IsMoving)
            return null;

        // The run of a kicking player needs only a way to its end.
        if (action.MoveTarget == player.Position
            || player.GetMoveValueForField(action.MoveTargetX, action.MoveTargetY, moveMask, !action.IsKicking) == 0)
            return "Can't move to this field";

        return action.IsKicking ? null : FindTeamMateFault(player, action);
    }

    // The mask alone decides whether a kick is high. A player who relays the ball may send it back to where he started.
    private static bool CanKick(PlayerInstance player, PlayerAction action, int mask) =>
        player.GetKickValueForField(action.KickTargetX, action.KickTargetY, mask) is not 0 and var value
        && action.IsHighKicking == (value == 2)
        && !(player.BallPossesion && action.KickTarget == player.Position);

    private string? FindTeamMateFault(PlayerInstance player, PlayerAction action)
    {
        foreach (var mate in RequiredPlayers[player.MatchTeamID].Where(mate => mate.MatchCode != player.MatchCode))
        {
            // A team-mate on the move blocks his target but not the tile he leaves: going from
            // (3,4) to (5,4), he frees (3,4).
            if (mate.IsMoving && mate.MoveTarget == action.MoveTarget)
                return "Can't move, another player is, or will be, at the same tile";

            if (!mate.IsMoving && mate.Position == action.MoveTarget)
                return "Move to the same tile is invalid";
        }

        return null;
    }
}

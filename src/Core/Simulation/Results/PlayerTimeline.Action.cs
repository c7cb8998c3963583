/*
 * Turns a player's chosen action into his timeline. Step 0 is where he stands; AddMove then
 * appends the steps of his way, and AddKick marks step 0 with the kick. A move or kick that
 * contradicts the player's state ends in a TurnProcessingException.
 */
namespace Zendria.Core.Simulation.Results;

public sealed partial class PlayerTimeline
{
    /// <summary>What the player would do if nobody got in his way.</summary>
    public static PlayerTimeline ConstructFromAction(PlayerInstance player, PlayerAction action)
    {
        // Without a match the action can't be validated, and only the checks in AddMove and
        // AddKick apply.
        if (player.Match is { } match && match.IsActionValid(player, action) is { IsOK: false } check)
            throw new TurnProcessingException($"{action} isn't valid for player {player.MatchCode}:\n{check.Message}", player);

        var timeline = new PlayerTimeline { StartingPoint = player.Position };
        timeline.Slices.Add(new PlayerTimeSlice(timeline)
        {
            T = 0,
            BallPossesion = player.BallPossesion,
            Position = player.Position,
        });

        // Whoever relays the ball kicks when it reaches him: the processor adds that kick.
        var kicksNow = player.IsKicking && (!action.Powerup.RelayBall || player.BallPossesion);
        if (player.IsMoving)
        {
            // The kick takes step 0, so he stands one step more before leaving: a queue of 3 gives
            // moving steps 2 to 4 instead of 1 to 3.
            if (kicksNow)
                timeline.Append(player.Position);
            timeline.AddMove(player, action);
        }
        if (kicksNow)
            timeline.AddKick(player, action);
        return timeline;
    }

    private void AddMove(PlayerInstance player, PlayerAction action)
    {
        if (player.MoveTarget == player.Position)
            throw new TurnProcessingException($"Player {player.MatchCode} is moving to the same spot where he's standing: {player.Position}");
        if (player.MoveQueueLength < 1)
            throw new TurnProcessingException($"Player {player.MatchCode} 'IsMoving' is true, but MoveQueueLength is {player.MoveQueueLength}");

        var arrival = player.GetMoveQueueStep(player.MoveQueueLength - 1);
        if (action.Powerup.MoveFieldSkip)
        {
            // The jump is a single moving slice that is already on the arrival tile, however long
            // the queue is.
            var skip = Append(arrival);
            (skip.Movement, skip.SkipMove, skip.PowerupActiveID) = (true, true, action.PowerupID);
        }
        else
        {
            AddSteps(player, action);
        }
        // Ends the way with a slice that doesn't move, so a queue of 3 without a kick makes 5
        // slices, T = 0 to 4.
        Append(arrival);
    }

    private void AddSteps(PlayerInstance player, PlayerAction action)
    {
        // Marks the standing step too, so this effect already shows before he moves.
        if (action.Powerup.BallImmunity)
            First.PowerupActiveID = action.PowerupID;
        for (var i = 0; i < player.MoveQueueLength; i++)
        {
            var step = Append(player.GetMoveQueueStep(i));
            (step.Movement, step.PowerupActiveID) = (true, action.PowerupID);
        }
    }

    private void AddKick(PlayerInstance player, PlayerAction action)
    {
        if (!player.BallPossesion)
            throw new TurnProcessingException($"Player {player.MatchCode} wants to kick, but doesn't have the ball.", player);
        if (player.KickTarget == player.Position)
            throw new TurnProcessingException($"Player {player.MatchCode} is kicking to the same spot where he's standing: {player.Position}");

        First.Kicking = player.IsHighKicking ? KickMode.High : KickMode.Low;
        First.KickTarget = action.KickTarget;
        if (action.Powerup.KickFieldSkip || action.Powerup.KickMask >= 1)
            First.PowerupActiveID = action.PowerupID;
    }

    private PlayerTimeSlice Append(FPoint position)
    {
        // Takes the number from the last slice and leaves possession false, even for a player who
        // held the ball in step 0.
        var slice = new PlayerTimeSlice(this) { T = Last.T + 1, Position = position };
        Slices.Add(slice);
        return slice;
    }
}

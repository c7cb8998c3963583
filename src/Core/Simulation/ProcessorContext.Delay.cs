/*
 * Keeps players with ActionDelay standing until a kick comes their way. Each step without a
 * fitting kick puts one more standing slice into their timeline; MeetKick then adds the last wait
 * and sets DelayDone. The kick of step a must already be registered when DelayStarts runs.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    /// <summary>Holds back the players who wait for a kick, so that they meet the ball where it lands.</summary>
    private void DelayStarts(BallTimeSlice ball, int a)
    {
        foreach (var actor in _actors)
        {
            if (!actor.Powerup.ActionDelay)
                continue;
            if (!actor.Line.DelayDone && ball.Kicked && _lastKickTime == a && _lastKicker is { } kicker)
                MeetKick(actor, a, kicker);
            if (!actor.Line.DelayDone)
                actor.Line.AddStartingDelay(1);
        }
    }

    private void MeetKick(Actor actor, int a, PlayerInstance kicker)
    {
        for (var m = -1; m < actor.Player.MoveQueueLength; m++)
        {
            var tile = m < 0 ? actor.Line.First.Position : actor.Player.GetMoveQueueStep(m);
            if (tile != kicker.KickTarget)
                continue;
            actor.Line.DelayDone = true;
            // If the ball flies 5 tiles and he reaches its target with his third move (m = 2), he
            // waits 2 more steps. A negative result means that he needs longer than the ball, so
            // he starts without waiting.
            var delay = kicker.KickQueueLength - (m + 1);
            if (delay >= 0)
            {
                actor.Line.AddStartingDelay(delay);
                actor.ShowPowerup(a + delay);
                PutEvent(a + delay, GameplayEvent.Tactics(actor.Player, actor.Line.PositionAt(a + delay)));
            }
            _specualtiveMax = Math.Max(_specualtiveMax, actor.Line.Length);
        }
    }
}

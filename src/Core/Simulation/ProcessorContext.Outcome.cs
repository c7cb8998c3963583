using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    private void FindFouls(int a)
    {
        if (_foul[0] || _foul[1])
            return;
        foreach (var actor in _actors)
        {
            var tile = actor.Line.PositionAt(a);
            if (!actor.Powerup.ProvokePenalty || !_rules.IsPositionInPenaltyArea(tile, 1 - actor.Side))
                continue;
            foreach (var opponent in _actors)
            {
                if (opponent.Side == actor.Side || opponent.Player.IsGoalkeeper || opponent.Line.PositionAt(a) != tile)
                    continue;
                actor.ShowPowerup(a);
                PutEvent(a, GameplayEvent.Foul(actor.Player, tile));
                _foul[actor.Side] = true;
            }
        }
    }

    private void FindGoals(BallTimeSlice ball, int a)
    {
        for (var defending = 0; defending < 2; defending++)
        {
            if (!ball.HighFly
                && _lastBallPossesion?.MatchTeamID != defending
                && _rules.IsPositionInGoalArea(ball.Position, defending)
                && ball.Owner?.MatchTeamID != defending)
            {
                Score(ball, a, defending);
            }
        }
    }

    private void Score(BallTimeSlice ball, int a, int defending)
    {
        var scoring = 1 - defending;
        _goal[scoring] = true;
        if (ball.Owner != null)
            _stats[scoring].ShotsOnTarget++;

        // A ball that already lay in the goal has neither owner nor kicker.
        var (scorer, step) = ball.Owner != null ? (ball.Owner, a) : (_lastKicker, _lastKickTime);
        if (scorer != null)
            PutEvent(a, GameplayEvent.Goal(scorer, ActorOf(scorer).Line.PositionAt(step)));
        ball.HomeGoalReached |= defending == 0;
        ball.AwayGoalReached |= defending == 1;
    }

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

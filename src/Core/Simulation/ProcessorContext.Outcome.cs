/*
 * Looks for fouls and goals at one step and notes them by side in _foul and _goal, with events for
 * both. FindGoals checks both goal areas and leaves the bookkeeping to Score, which relies on the
 * owner and the last kick to name the scorer.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    private void FindFouls(int a)
    {
        // One foul ends the search for later steps, but within the same step both sides can still
        // get one.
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
            // A lob passes over the goal, and a side can't concede while it has the ball or was
            // the last to have it. If nobody has had the ball yet, it can still count.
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
        // A kick aimed at the goal was counted when it was taken, so only a ball with an owner
        // adds a shot here.
        if (ball.Owner != null)
            _stats[scoring].ShotsOnTarget++;

        // A ball that already lay in the goal has neither owner nor kicker.
        var (scorer, step) = ball.Owner != null ? (ball.Owner, a) : (_lastKicker, _lastKickTime);
        if (scorer != null)
            PutEvent(a, GameplayEvent.Goal(scorer, ActorOf(scorer).Line.PositionAt(step)));
        ball.HomeGoalReached |= defending == 0;
        ball.AwayGoalReached |= defending == 1;
    }
}

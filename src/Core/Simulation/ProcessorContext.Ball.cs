/*
 * Moves the ball by one step and starts kicks. MoveBall lets the ball follow its owner, or carries
 * it along the kicker's queued tiles until Land ends the flight. Kick leaves _lastKicker,
 * _lastKickTime and _kickStart behind, and later steps work out from these how far the ball has
 * flown. Values of the kick itself are copied from slice to slice, so steps have to be handled in
 * rising order.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

internal sealed partial class ProcessorContext
{
    private void MoveBall(BallTimeSlice ball, int a)
    {
        if (ball.Kicked && _lastKickTime < a && _lastKicker is { } kicker)
            Fly(ball, a, kicker);
        else if (ball is { Owner: { } owner, Kicked: false })
            Follow(ball, a, ActorOf(owner).Line);
    }

    private static void Follow(BallTimeSlice ball, int a, PlayerTimeline owner)
    {
        // An owner whose timeline has ended gets standing steps, so the ball rests with him on his
        // last tile.
        owner.ExtendTo(a);
        ball.Position = owner[a].Position;
    }

    private void Fly(BallTimeSlice ball, int a, PlayerInstance kicker)
    {
        // A kick at step 4 with 3 queued tiles gives 1, 2 and 3 at steps 5, 6 and 7; these read
        // queue steps 0, 1 and 2, and the ball lands at step 7.
        var flown = a - _lastKickTime;
        // A flying ball must have no owner, or FindBestContender could leave it with the kicker.
        ball.Owner = null;
        if (flown == 1 && kicker is { Action.Powerup.KickFieldSkip: true, KickQueueLength: > 0 })
        {
            // Jumps to the second tile of the kick; a shorter kick has only its target.
            _ballLine[a - 1].SkipKick = true;
            ball.Position = kicker.GetKickQueueStep(Math.Min(1, kicker.KickQueueLength - 1));
            Land(ball, _ballLine[_lastKickTime]);
            PutEvent(a, GameplayEvent.Blitz(kicker, ActorOf(kicker).Line.PositionAt(_lastKickTime)));
            return;
        }

        // With an empty queue the position is left alone and the ball lands at once.
        if (flown <= kicker.KickQueueLength)
            ball.Position = kicker.GetKickQueueStep(flown - 1);
        if (flown < kicker.KickQueueLength)
        {
            ContinueFlight(ball, _ballLine[a - 1]);
            ball.HighFly = kicker.IsHighKicking;
        }
        else
        {
            Land(ball, _ballLine[a - 1]);
        }
    }

    private void Land(BallTimeSlice ball, BallTimeSlice before)
    {
        ContinueFlight(ball, before);
        ball.Kicked = ball.HighFly = false;
        // The slice of the kick learns the real landing tile too; until now it held the tile aimed
        // at.
        ball.KickDestination = _ballLine[_lastKickTime].KickDestination = ball.Position;
    }

    private static void ContinueFlight(BallTimeSlice ball, BallTimeSlice before)
    {
        ball.KickStep = before.KickStep + 1;
        ball.KickStart = before.KickStart;
        ball.KickTarget = before.KickTarget;
        ball.KickLength = before.KickLength;
    }

    private void Kick(BallTimeSlice ball, int a)
    {
        if (ball.Owner is not { } kicker)
            return;
        var line = ActorOf(kicker).Line;
        line.ExtendTo(a);
        var slice = line[a];
        if (slice.Kicking.IsNotKicking())
            return;

        // The kicker stays the owner in this step; the flight starts in the next one.
        ball.Kicked = true;
        ball.Possesion = false;
        ball.HighFly = slice.Kicking == KickMode.High;
        ball.WillBeIntercepted = false;
        ball.KickStart = slice.Position;
        ball.KickTarget = ball.KickDestination = slice.KickTarget;
        ball.KickLength = kicker.KickQueueLength;
        ball.KickStep = 0;
        // The aim alone counts here, so a shot that is caught later still counts.
        if (_rules.IsPositionInGoalArea(slice.KickTarget, 1 - kicker.MatchTeamID))
            _stats[kicker.MatchTeamID].ShotsOnTarget++;

        // A kick at step 4 over 3 tiles lands at step 7, so 8 steps are needed. Each new kick
        // replaces the value of the one before.
        _specualtiveMax = Math.Max(_maxTimeline, a + kicker.KickQueueLength + 1);
        _lastKicker = kicker;
        _lastKickTime = a;
        _kickStart = ball.Position;
        PutEvent(a, GameplayEvent.Kick(kicker, slice.Position));
    }
}

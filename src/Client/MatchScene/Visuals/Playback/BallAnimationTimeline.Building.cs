/*
 * Builds the ball's keys in step order: the place before the turn first, then the key of step n at
 * index n + 1. Each key is in flight, landing or at rest, is moved into the net after a goal, and
 * joins the list only when finished, so the helpers find the previous step's key last. Touch
 * offsets follow once all keys exist.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class BallAnimationTimeline
{
    /// <summary>How far behind the line a ball lies in the goal.</summary>
    private const float GoalDepth = 1;

    /// <summary>
    /// Halves a lob's arch in penalties: over 10 units it peaks at 2 instead of 4. Low kicks ignore
    /// it.
    /// </summary>
    private float LobFactor => _turn.Type is TurnResultType.HomePenalty or TurnResultType.AwayPenalty ? 0.5f : 1;

    public void generateKeyframes()
    {
        keyFrames.Clear();
        keyFrames.Add(new Keyframe(this) { position = _lastPos });
        for (var step = 0; step < _ballLine.Length; step++)
        {
            var (key, slice) = (new Keyframe(this) { t = step + 0.5f, trStep = step }, _ballLine[step]);
            if (slice.Kicked) Fly(key, slice, slice.KickStep);
            else if (step > 0 && _ballLine[step - 1].Kicked) Land(key, slice, _ballLine[step - 1]);
            else PlaceAtRest(key, slice, step);
            // Landing has set the flight's type and used it for the position; from here on the
            // ball rests.
            if (!slice.Kicked) key.animType = KindAtRest(slice, step);
            if (slice.HomeGoalReached) PutIntoGoal(key, step, -GoalDepth);
            else if (slice.AwayGoalReached) PutIntoGoal(key, step, GoalDepth);
            Check(key);
            keyFrames.Add(key);
        }

        FindTouches();
    }

    private void Fly(Keyframe key, BallTimeSlice slice, int flown)
    {
        // All keys of a flight begin where the ball lay before the kick.
        key.kickStart = keyFrames[Math.Max(keyFrames.Count - 1 - slice.KickStep, 0)].position;
        key.kickTarget = _grid.ToWorld(slice.KickTarget);
        // With a KickLength of 3 the flying keys get 0, 1/3 and 2/3, and landing gets 1. Length 0
        // counts as arrived, which avoids dividing by zero.
        key.flyPhase = slice.KickLength == 0 ? 1 : (float)flown / slice.KickLength;
        key.animType = slice.HighFly ? AnimType.HighKick : AnimType.LowKick;
        key.position = GetInterpolatedBallPosition(key, null, key.flyPhase, key.flyPhase, key.animType, LobFactor);
    }

    private void Land(Keyframe key, BallTimeSlice slice, BallTimeSlice flight) => Fly(key, flight, flight.KickStep + 1);

    private void PlaceAtRest(Keyframe key, BallTimeSlice slice, int step) =>
        key.position = slice.Owner is { } owner ? AtFeet(owner, step) : _grid.ToWorld(slice.Position);

    private AnimType KindAtRest(BallTimeSlice slice, int step)
    {
        if (slice.Owner is not { } owner) return AnimType.Idle;
        var line = _playerLines[owner.MatchTeamID][owner.MatchPlayerID].LogicTimeline;
        // The type governs the way to the next key, so a carrier who only sets off in the next
        // step counts as moving already.
        return line[step].Movement || line[step + 1].Movement ? AnimType.MoveWithPlayer : AnimType.StandWithPlayer;
    }

    /// <summary>Aims the whole flight that ended in the goal at the net.</summary>
    private void PutIntoGoal(Keyframe key, int step, float depth)
    {
        var way = new Vector3(0, 0, depth);
        (key.position, key.kickTarget) = (key.position + way, key.kickTarget + way);
        if (step == 0) return;
        // The current key isn't in the list yet. After a last KickStep of 2, the three latest keys
        // are re-aimed; their positions stay, but frames sampled between them follow the new
        // target.
        var flown = Math.Min(_ballLine[step - 1].KickStep + 1, keyFrames.Count);
        for (var i = 1; i <= flown; i++) keyFrames[^i].kickTarget += way;
    }

    private static void Check(Keyframe key)
    {
        if (float.IsNaN(key.position.X)) EngineLog.Error("NaN Batman! X");
        if (float.IsNaN(key.position.Y)) EngineLog.Error("NaN Batman! Y");
        if (float.IsNaN(key.position.Z)) EngineLog.Error("NaN Batman! Z");
    }
}

/*
 * Turns a player's slices and events into keyframes, two for each step. Even keys lie halfway
 * between two cells at whole times, odd keys belong to a step's cell half a step later, and a key
 * at rest closes each end. Positions come first, then actions from kicks and events, then angles
 * and last the deltas, as the later stages read what the earlier ones wrote.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class PlayerAnimationTimeline
{
    public void generateKeyframes()
    {
        keyFrames.Clear();
        // With _maxLen 3 there are 8 keys: 0 and 7 at rest, 2, 4 and 6 between cells, 1, 3 and 5
        // on them.
        for (var i = 0; i < 2 * _maxLen + 2; i++) keyFrames.Add(new Keyframe(this));
        PlaceAtRest(keyFrames[0], 0, _timeline[0]);
        PlaceBetweenCells();
        PlaceAtRest(keyFrames[^1], 2 * _maxLen + 0.5f, _timeline.Last);
        PlaceOnCells();
        for (var step = 0; step < _maxLen; step++) AddAction(step);
        keyFrames[^1].postGoal = _turn.Type is TurnResultType.HomeGoal or TurnResultType.AwayGoal;
        // Has to follow AddAction, so that keys with an action are passed over, and to precede
        // ComputeDeltas, which compares the final angles.
        ComputeAngles();
        ComputeDeltas();
    }

    /// <summary>The curve between two points. Outer points that repeat an end are moved out half the way.</summary>
    public static Vector3 endpointCatmull(Vector3 c0, Vector3 c1, Vector3 c2, Vector3 c3, float f)
    {
        var lead = 0.5f * (c2 - c1);
        // The distance is squared, so points nearer than about 0.32 count as the same.
        if (Vector3.DistanceSquared(c0, c1) < 0.1f) c0 = c1 - lead;
        if (Vector3.DistanceSquared(c3, c2) < 0.1f) c3 = c2 + lead;
        return Util.CatmullRomInterpolate(c0, c1, c2, c3, f);
    }

    /// <summary>
    /// The angle set here matters for the first key; ComputeAngles overwrites it in the last.
    /// </summary>
    private void PlaceAtRest(Keyframe key, float t, PlayerTimeSlice slice)
    {
        (key.t, key.trKeyframe, key.tilePos) = (t, slice, slice.Position);
        (key.position, key.angle) = (Grid.ToWorld(slice.Position), Util.WrapAngle(_prevAngle));
    }

    private void PlaceBetweenCells()
    {
        // Goes one step further than PlaceOnCells, so that the last cell's key has a point on
        // either side.
        for (var step = 1; step <= _maxLen; step++)
        {
            var key = keyFrames[2 * step];
            // Read one after the other: behind the end of the timeline both are the same object.
            var from = Grid.ToWorld(_timeline[step - 1].Position);
            var slice = _timeline[step];
            (key.t, key.trKeyframe, key.tilePos) = (step, slice, slice.Position);
            key.position = Vector3.Lerp(from, Grid.ToWorld(slice.Position), 0.5f);
        }
    }

    /// <summary>Lays each step's key on the smooth way through the points between the cells, which cuts the corners.</summary>
    private void PlaceOnCells()
    {
        for (var step = 0; step < _maxLen; step++)
        {
            var (i, slice) = (2 * step + 1, _timeline[step]);
            var key = keyFrames[i];
            key.t = step + 0.5f;
            key.trStep = step;
            key.trKeyframe = slice;
            key.tilePos = slice.Position;
            // The last step has no point three keys on and takes the middle: between (0.5, 0) and
            // (1, 0.5) that is (0.75, 0.25), while tilePos stays the true cell (1, 0).
            if (step == 0) key.position = Grid.ToWorld(slice.Position);
            else if (i < keyFrames.Count - 3) key.position = endpointCatmull(At(i - 3), At(i - 1), At(i + 1), At(i + 3), 0.5f);
            else key.position = Vector3.Lerp(At(i - 1), At(i + 1), 0.5f);
        }

        Vector3 At(int i) => keyFrames[i].position;
    }

    private void AddAction(int step)
    {
        var (key, before, slice) = (keyFrames[2 * step + 1], keyFrames[2 * step], _timeline[step]);
        key.gEvent = FindEvent(step);
        // A kick outranks the step's event and sits on the cell's own key. The movements below go
        // to the key before, so that they lead up to the cell.
        if (slice.Kicking.IsKicking())
        {
            key.animType = slice.Kicking == KickMode.High ? AnimType.KickHigh : AnimType.KickLow;
            key.angle = FacingFrom(slice.Position, slice.KickTarget);
            return;
        }

        switch (key.gEvent)
        {
            case GameplayEventType.PickUp when _timeline[step + 1].Movement:
                (before.animType, before.facesNowhere) = (AnimType.InterceptLow, true);
                break;
            case GameplayEventType.Intercept:
                if (!slice.Movement) FaceKicker(step);
                (before.animType, before.facesNowhere) = (AnimType.StealBall, slice.Movement);
                break;
            case GameplayEventType.InterceptLob:
                FaceKicker(step);
                before.animType = AnimType.InterceptHigh;
                break;
            case GameplayEventType.ShortPass or GameplayEventType.LongPass when !slice.Movement:
                FaceKicker(step);
                before.animType = AnimType.ReceiveBall;
                break;
        }
    }

    /// <summary>Only the first event counts when a player has several in one step.</summary>
    private GameplayEventType FindEvent(int step)
    {
        // The events may cover fewer steps than the timeline.
        if (step >= _turn.Events.Count) return GameplayEventType.None;
        return _turn.Events[step].Find(happened => happened.PlayerCode == _pmgr.MatchCode)?.EventType ?? GameplayEventType.None;
    }

    /// <summary>
    /// Both keys get the same angle, so that sampling between them shows no turn.
    /// </summary>
    private void FaceKicker(int step) => keyFrames[2 * step].angle = keyFrames[2 * step + 1].angle =
        FacingFrom(_timeline[step].Position, _ballLine[step - 1].KickStart);

    private static float FacingFrom(FPoint from, FPoint to) => Facing(to.X - from.X, to.Y - from.Y);
}

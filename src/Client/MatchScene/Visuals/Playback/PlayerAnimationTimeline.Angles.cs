namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class PlayerAnimationTimeline
{
    /// <summary>The share of a turn that becomes sideways lean.</summary>
    private const float SideTiltFactor = 0.5f;
    private const float SideTiltAngleMax = 10;

    /// <summary>Degrees of forward lean for each cell per step of speed gained.</summary>
    private const float ForwardTiltAngle = 20;

    /// <summary>Between two keys. Less is standing.</summary>
    private const float MinRun = 0.1f;

    /// <summary>Finds running, facing, speed and lean from the way between the keys.</summary>
    public void ComputeAngles()
    {
        (keyFrames[0].speed, keyFrames[0].forwardTilt) = (0, 0);
        for (var i = 1; i < keyFrames.Count; i++)
        {
            if (keyFrames[i].animType == AnimType.Idle) ComputeAngles(i);
        }

        (keyFrames[^1].speed, keyFrames[^1].forwardTilt) = (0, 0);
        if (keyFrames.Count <= 2 || !_timeline[0].Kicking.IsNotKicking()) return;
        // He turns to his first move from the start.
        (keyFrames[1].angle, keyFrames[1].moving) = (keyFrames[2].angle, keyFrames[2].moving);
    }

    /// <summary>Finds how each key leads to the next one, which is what the body's movements follow.</summary>
    public void ComputeDeltas()
    {
        for (var i = 0; i + 1 < keyFrames.Count; i++)
        {
            var (key, next) = (keyFrames[i], keyFrames[i + 1]);
            key.deltaAngle = Util.WrapAngle(next.angle - key.angle);
            key.deltaMovement = AsSeen(next.position - key.position, key.angle);
            key.travelled = key.deltaMovement.Length();
        }
    }

    /// <summary>A way over the ground for somebody who faces an angle: x to his right, y ahead.</summary>
    internal static Vector2 AsSeen(Vector3 way, float angle)
    {
        var flat = new Vector2(way.X, way.Z);
        if (flat.Length() < 0.01f) return Vector2.Zero;
        var (sin, cos) = MathF.SinCos(Util.DegToRad(90 - angle));
        return new Vector2(Vector2.Dot(flat, new Vector2(sin, -cos)), Vector2.Dot(flat, new Vector2(cos, sin)));
    }

    private void ComputeAngles(int i)
    {
        var (before, key) = (keyFrames[i - 1], keyFrames[i]);
        var way = key.position - before.position;
        if (way.Length() > MinRun)
        {
            Run(before, key, way);
        }
        else
        {
            key.angle = before.angle;
            if (before.moving) (before.animType, before.forwardTilt) = (AnimType.StopRun, 0);
        }

        // Keys lie half a step apart, so the two ways make the speed of a whole step.
        var onwards = i + 1 < keyFrames.Count ? Vector3.Distance(keyFrames[i + 1].position, key.position) : 0;
        key.speed = way.Length() + onwards;
        key.sideTilt *= Math.Clamp(key.speed, 0, 1);
        key.forwardTilt = key.animType is AnimType.Run or AnimType.StartRun ? (key.speed - before.speed) * ForwardTiltAngle : 0;
    }

    private void Run(Keyframe before, Keyframe key, Vector3 way)
    {
        // A goalkeeper in his goal runs sideways.
        key.angle = _pmgr.KeepsGoalAt(key.tilePos) ? _pmgr.MatchTeamID == 0 ? 0 : 180 : Facing(way);
        (key.moving, key.animType) = (true, AnimType.Run);
        if (before.animType != AnimType.Run && !IsTaking(before)) before.animType = AnimType.StartRun;
        key.sideTilt = Math.Clamp(Util.WrapAngle(before.angle - key.angle) * SideTiltFactor, -SideTiltAngleMax, SideTiltAngleMax);
    }

    /// <summary>Whoever wins the ball on the run still has to be seen doing it.</summary>
    private static bool IsTaking(Keyframe key) =>
        key.animType is AnimType.StealBall or AnimType.InterceptLow or AnimType.InterceptHigh;
}

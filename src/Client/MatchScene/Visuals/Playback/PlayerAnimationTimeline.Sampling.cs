/*
 * Finds how a player stands at a moment of playback by blending the two keys around it.
 * GetInterpolatedFrame picks the pair, Mix eases and blends it, and OnCurve bends the way if he
 * moves in both. At or beyond either end the stored key itself is returned, otherwise a new one
 * that isn't in keyFrames.
 */
namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class PlayerAnimationTimeline
{
    /// <summary>The player at a playback time in seconds, of which a step takes half of one.</summary>
    /// <param name="frameA">The key before.</param>
    /// <param name="frameB">The key after.</param>
    public Keyframe? GetInterpolatedFrame(float time, out Keyframe? frameA, out Keyframe? frameB)
    {
        var t = 2 * time;
        if (keyFrames.Count < 2 || t <= StartTime) return frameA = frameB = keyFrames.FirstOrDefault();
        if (t >= EndTime) return frameA = frameB = keyFrames[^1];
        // Relies on the order of time. At 0.6 seconds t is 1.2, so the keys at 1 and 1.5 are taken
        // and f is 0.4.
        var i = keyFrames.FindIndex(key => key.t > t) - 1;
        (frameA, frameB) = (keyFrames[i], keyFrames[i + 1]);
        return Mix(i, (t - frameA.t) / (frameB.t - frameA.t), t);
    }

    private Keyframe Mix(int i, float f, float t)
    {
        var (a, b) = (keyFrames[i], keyFrames[i + 1]);
        // Halfway in time he has covered 0.65 of the way when stopping and 0.35 when starting, so
        // his speed fades to or from zero.
        if (a.moving && !b.moving) f = 1 - MathF.Pow(1 - f, 1.5f);
        else if (!a.moving && b.moving) f = MathF.Pow(f, 1.5f);
        var smooth = Theme.Motions.Smooth(f);
        var nearer = f >= 0.5f ? b : a;
        return new Keyframe(this)
        {
            t = t,
            position = a.moving && b.moving ? OnCurve(i, f) : Vector3.Lerp(a.position, b.position, f),
            angle = a.angle + ShortWay(b.angle - a.angle) * f,
            forwardTilt = float.Lerp(a.forwardTilt, b.forwardTilt, smooth),
            sideTilt = float.Lerp(a.sideTilt, b.sideTilt, smooth),
            speed = float.Lerp(a.speed, b.speed, f),
            animCount = a.animCount, animType = a.animType, trStep = a.trStep, id = a.id,
            deltaMovement = a.deltaMovement, deltaAngle = a.deltaAngle, travelled = a.travelled,
            moving = a.moving || b.moving,
            tilePos = nearer.tilePos, trKeyframe = nearer.trKeyframe,
        };
    }

    private Vector3 OnCurve(int i, float f)
    {
        var (a, b) = (keyFrames[i].position, keyFrames[i + 1].position);
        var lead = 0.5f * (b - a);
        // Without a distinct neighbour the line is extended: from 2 to 3 the outer points are 1.5
        // and 3.5.
        var before = i == 0 || keyFrames[i - 1].position == a ? a - lead : keyFrames[i - 1].position;
        var after = i + 2 >= keyFrames.Count || keyFrames[i + 2].position == b ? b + lead : keyFrames[i + 2].position;
        return endpointCatmull(before, a, b, after, f);
    }

    /// <summary>The same turn above -180 and up to 180 degrees.</summary>
    private static float ShortWay(float degrees)
    {
        while (degrees > 180) degrees -= 360;
        while (degrees <= -180) degrees += 360;
        // From 170 to -170 the difference of -340 becomes 20, so he turns on to 190 and not back
        // through 0.
        return degrees;
    }
}

using Keyframe = Zendria.Client.MatchScene.Visuals.Playback.PlayerAnimationTimeline.Keyframe;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>
/// Lets a runner look where he runs while he takes the ball. The key of that moment has no facing, and without this
/// he would flick towards the far goal for a quarter of a second.
/// </summary>
public static class RunningTurn
{
    /// <param name="frame">What is shown, between the two keys.</param>
    public static void Smooth(Keyframe frame, Keyframe before, Keyframe after)
    {
        if (before == after || !before.facesNowhere && !after.facesNowhere) return;
        var (from, to) = (FacingOf(before), FacingOf(after));
        var f = (frame.t - before.t) / (after.t - before.t);
        frame.angle = from + Util.WrapAngle(to - from) * f;
        frame.deltaAngle = Util.WrapAngle(to - from);
        frame.deltaMovement = PlayerAnimationTimeline.AsSeen(after.position - before.position, from);
    }

    private static float FacingOf(Keyframe key)
    {
        if (!key.facesNowhere || key.Next is not { } next) return key.angle;
        var from = key.Prev?.angle ?? next.angle;
        return from + Util.WrapAngle(next.angle - from) / 2;
    }
}

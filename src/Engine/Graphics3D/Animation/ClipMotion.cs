/*
 * Plays a single clip, with the speed applied to its length alone: a clip of 1 second at speed 2
 * lasts 0.5, so the phase runs twice as fast.
 */
namespace Zendria.Engine.Graphics3D;

internal sealed class ClipMotion : Motion
{
    private readonly string _clip;

    public ClipMotion(string clip, bool loops, float speed) => (_clip, Loops, Speed) = (clip, loops, speed);

    internal override float Length(MotionContext context) => context.Clip(_clip).Length / Speed;

    internal override void Sample(MotionContext context, float phase, Span<BonePose> result) =>
        context.Clip(_clip).Sample(phase, result);
}

namespace Zendria.Engine.Graphics3D;

/// <summary>What a figure does in a state: one clip, or a mix of several.</summary>
public abstract class Motion
{
    public bool Loops { get; protected init; }

    public float Speed { get; protected init; } = 1f;

    public static Motion Loop(string clip) => new ClipMotion(clip, loops: true, speed: 1);

    public static Motion Once(string clip, float speed = 1f) => new ClipMotion(clip, loops: false, speed);

    /// <summary>Seconds from start to end at the animator's present parameters.</summary>
    internal abstract float Length(MotionContext context);

    internal abstract void Sample(MotionContext context, float phase, Span<BonePose> result);
}

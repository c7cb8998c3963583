namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class BallAnimationTimeline
{
    /// <summary>The share of a lob after which the ball first touches the ground, and after which it only rolls.</summary>
    private const float Bounce = 0.85f, Roll = 0.95f;

    private const float Height = 0.4f, HopHeight = 0.05f;

    /// <param name="b">Not needed for kicks.</param>
    public static Vector3 GetInterpolatedBallPosition(
        Keyframe a, Keyframe? b, float f, float flyPhase, AnimType kind, float lobFactor) => kind switch
    {
        AnimType.HighKick => GetLobPoint(a.kickStart, a.kickTarget, flyPhase, lobFactor),
        AnimType.LowKick => Mix(a.kickStart, a.kickTarget, 1 - MathF.Pow(1 - flyPhase, 1.5f)),
        AnimType.Idle => Mix(a.position, (b ?? a).position, f),
        _ => Mix(a.position, (b ?? a).position, 1 - (1 - f) * (1 - f)),
    };

    public static Vector3 GetLobPoint(Vector3 start, Vector3 end, float phase, float lobFactor) =>
        GetLobPoint(start, end, phase, lobFactor, 0, out _);

    /// <summary>A high arch, a small hop, and the rest on the ground.</summary>
    /// <param name="bounce">The ball had touched the ground already one phase step before.</param>
    public static Vector3 GetLobPoint(
        Vector3 start, Vector3 end, float phase, float lobFactor, float phaseStep, out bool bounce)
    {
        var distance = Vector3.Distance(start, end);
        bounce = distance >= 0.001f && phase - phaseStep >= Bounce;
        if (distance < 0.001f) return start;
        var height = distance * Height * lobFactor * phase switch
        {
            < Bounce => MathF.Sin(phase * 1.1764705f * MathF.PI),
            < Roll => MathF.Sin((Roll - phase) * 10 * MathF.PI) * HopHeight,
            _ => 0,
        };
        var point = Mix(start, end, phase is >= Roll and < 1 ? Slow(phase) : phase);
        point.Y += height;
        if (float.IsNaN(point.X + point.Y + point.Z)) EngineLog.Error($"NaN Batman! {phase}");
        return point;
    }

    private static float Slow(float phase) => Roll + (1 - Roll) * (1 - MathF.Pow(1 - (phase - Roll) * 20, 1.5f));

    private static Vector3 Mix(Vector3 from, Vector3 to, float f) => Vector3.Lerp(from, to, Math.Clamp(f, 0, 1));
}

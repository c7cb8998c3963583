namespace Zendria.Client.MatchScene.Visuals;

/// <summary>How a player moves through a turn.</summary>
public sealed partial class PlayerAnimationTimeline
{
    public float LastAngle { get; }

    public sealed class Keyframe
    {
        public bool moving { get; set; }
    }
}

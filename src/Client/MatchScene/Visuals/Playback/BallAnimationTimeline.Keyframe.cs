namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class BallAnimationTimeline
{
    public enum AnimType
    {
        /// <summary>Nobody has it.</summary>
        Idle = 0,
        HighKick = 1,
        LowKick = 2,
        StandWithPlayer = 3,
        MoveWithPlayer = 4,
    }

    public sealed class Keyframe(BallAnimationTimeline parent) : TurnKey
    {
        /// <summary>A new key at the same place and time, not yet on its flight.</summary>
        public Keyframe(Keyframe other) : this(other.parent)
        {
            t = other.t;
            position = other.position;
            trStep = other.trStep;
            animType = other.animType;
            (kickStart, kickTarget) = (other.kickStart, other.kickTarget);
        }

        public Vector3 kickStart { get; set; }

        public Vector3 kickTarget { get; set; }

        public AnimType animType { get; set; }

        public BallAnimationTimeline parent { get; } = parent;

        /// <summary>The share of the flight that lies behind the ball.</summary>
        public float flyPhase { get; set; }

        /// <summary>From here to the foot or the head that the ball meets. See <see cref="GetShownPosition"/>.</summary>
        public Vector3 touch { get; set; }

        public Keyframe? Prev => parent.GetPrev(this);

        public Keyframe? Next => parent.GetNext(this);
    }
}

using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

public sealed partial class PlayerAnimationTimeline
{
    public sealed class Keyframe(PlayerAnimationTimeline parent) : TurnKey
    {
        /// <summary>A new key at the same place and time. What follows from its neighbours is left out.</summary>
        public Keyframe(Keyframe other) : this(other.parent)
        {
            (t, position, angle) = (other.t, other.position, other.angle);
            (forwardTilt, sideTilt, speed) = (other.forwardTilt, other.sideTilt, other.speed);
            animCount = other.animCount;
            trStep = other.trStep;
            moving = other.moving;
            animType = other.animType;
            (tilePos, postGoal) = (other.tilePos, other.postGoal);
        }

        /// <summary>The facing in degrees: 0 towards row 0, 90 towards higher columns.</summary>
        public float angle { get; set; }

        /// <summary>The key has an action but no facing of its own. See <see cref="RunningTurn"/>.</summary>
        public bool facesNowhere { get; set; }

        /// <summary>Degrees, positive when the player gains speed.</summary>
        public float forwardTilt { get; set; }

        /// <summary>Degrees into a turn.</summary>
        public float sideTilt { get; set; }

        /// <summary>Cells per step.</summary>
        public float speed { get; set; } = 1;

        public int animCount { get; set; }

        public bool moving { get; set; }

        public AnimType animType { get; set; }

        public PlayerAnimationTimeline parent { get; } = parent;

        public PlayerTimeSlice? trKeyframe { get; set; }

        public FPoint tilePos { get; set; } = new(-1, -1);

        /// <summary>Moved aside already, because others stand on the same cell.</summary>
        public bool offsetApplied { get; set; }

        public GameplayEventType gEvent { get; set; }

        /// <summary>The way to the next key as the player sees it: x to his right, y ahead.</summary>
        public Vector2 deltaMovement { get; set; }

        public float travelled { get; set; }

        public float deltaAngle { get; set; }

        /// <summary>The turn ends with a goal here.</summary>
        public bool postGoal { get; set; }

        public Keyframe? Prev => parent.GetPrev(this);

        public Keyframe? Next => parent.GetNext(this);
    }
}

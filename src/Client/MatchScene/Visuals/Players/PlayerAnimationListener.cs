/*
 * Once a frame it looks for something worth a look, and moves a gaze point and a weight towards it
 * before handing both to the animator. FindTarget chooses the point and IsBefore rejects what the
 * head can't turn to. Both values last between frames, so that the head turns gradually.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>Turns a player's head to the ball while it lies before him, or up to his manager.</summary>
public sealed class PlayerAnimationListener : Component
{
    private const float EyeHeight = 0.9f, ManagerDistance = 3;

    private Animator? _animator;
    private Vector3 _gazePoint;
    private float _gazeWeight;

    public PlayerManager? pmgr { get; set; }

    public PlayerCustomizationController? cust { get; set; }

    // After the player and the ball have moved.
    public override int Order => 2;

    protected override void OnFirstFrame() => _animator = Object.GetComponent<Animator>();

    protected override void OnFrame()
    {
        if (MatchDirector.Instance is not { Enabled: true } scene || pmgr is not { } view) return;
        var time = App.Clock.Delta * scene.Timescale;
        if (!MatchDirector.postGoal && MatchDirector.State != MatchState.MatchOver && FindTarget(scene, view) is { } target)
        {
            // With the weight near zero the point may jump unseen; otherwise the head would sweep
            // over from an old target.
            if (_gazeWeight < 0.02f) _gazePoint = target;
            _gazeWeight = Math.Clamp(_gazeWeight + time, 0, 1);
            _gazePoint += (target - _gazePoint) * 0.1f * scene.Timescale;
        }
        else
        {
            // The old point stays while the weight fades, about two thirds of a second from full,
            // so the head turns back from where it looked.
            _gazeWeight = Math.Clamp(_gazeWeight - 1.5f * time, 0, 1);
        }

        if (_animator is not { } animator) return;
        animator.LookPoint = _gazePoint;
        animator.LookWeight = _gazeWeight > 0.01f ? Theme.Motions.Smooth(_gazeWeight) : 0;
    }

    /// <summary>The manager while he waits, otherwise the ball or whoever has it. None when that isn't worth a look.</summary>
    private Vector3? FindTarget(MatchDirector scene, PlayerManager view)
    {
        if (cust?.WayToManager is { } way) return view.Transform.Position + Vector3.UnitY * EyeHeight + way * ManagerDistance;
        var lift = 0f;
        if (scene.ball is { TimelineAnimating: true, CurrentKeyframe: { } ball })
        {
            if (view.CurrentKeyframe is { postGoal: true }) return null;
            if (ball.animType == BallAnimationTimeline.AnimType.StandWithPlayer) lift = EyeHeight;
        }
        else if (view.Match?.PlayerWithBall is { } holder)
        {
            // The carrier doesn't look at himself.
            if (holder == view.PlayerInstance) return null;
            lift = EyeHeight;
        }

        var target = scene.ball.Transform.Position + Vector3.UnitY * lift;
        return IsBefore(view.modelContainer.Transform, target) ? target : null;
    }

    private bool IsBefore(Transform body, Vector3 target)
    {
        var way = target - (body.Position + Vector3.UnitY * EyeHeight);
        // Too near to give a direction; this also keeps a zero vector from being normalized.
        if (new Vector2(way.X, way.Z).Length() <= 0.3f) return false;
        way = Vector3.Normalize(way);
        var up = cust?.Transform.Up ?? Vector3.UnitY;
        // Within about 57 degrees of straight ahead, or about 53 degrees of halfway between ahead
        // and up, which admits high balls.
        return Vector3.Dot(way, body.Forward) > 0.55f || Vector3.Dot(way, Vector3.Normalize(body.Forward + up)) > 0.6f;
    }
}

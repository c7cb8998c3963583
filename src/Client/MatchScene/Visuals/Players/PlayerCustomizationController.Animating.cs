/*
 * Turns the state of the player's timeline into animator parameters, triggers and speed.
 * DriveAnimator picks one of three sources: a goalkeeper's penalty movement, the current keyframe,
 * or rest. Follow handles keyframes: it remembers the pair on either side of the current time, so
 * that a trigger fires once for each pair and not in every frame. Later steps in DriveAnimator may
 * override the speed that the source has set, so their order matters.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Results;
using AnimType = Zendria.Client.MatchScene.Visuals.Playback.PlayerAnimationTimeline.AnimType;
using Keyframe = Zendria.Client.MatchScene.Visuals.Playback.PlayerAnimationTimeline.Keyframe;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerCustomizationController
{
    /// <summary>Seconds before the contact with the ball at which a kick may begin.</summary>
    private const float KickLead = 0.5f;

    // Share of the way per second in which they turn to the camera after a goal.
    private const float MoodTurn = 6;

    private static readonly int
        s_running = Animator.ParameterId("Running"), s_goalkeeper = Animator.ParameterId("Goalkeeper"),
        s_kickLow = Animator.ParameterId("LowKick"), s_kickHigh = Animator.ParameterId("HighKick"),
        s_movementX = Animator.ParameterId("MovementX"), s_movementY = Animator.ParameterId("MovementY"),
        s_spin = Animator.ParameterId("Spin"), s_absSpin = Animator.ParameterId("Abs Spin"),
        s_stepping = Animator.ParameterId("Stepping"), s_travelled = Animator.ParameterId("Distance Travelled"),
        s_stealBall = Animator.ParameterId("Steal Ball"), s_loseBall = Animator.ParameterId("Lose Ball"),
        s_lobIntercept = Animator.ParameterId("Lob Intercept"), s_defending = Animator.ParameterId("Goalkeeper Defending");

    /// <summary>
    /// The pair that Follow saw last; Rest sets both to null.
    /// </summary>
    private Keyframe? _curKfA;
    private Keyframe? _curKfB;
    /// <summary>
    /// True once the kick that leads to the second keyframe has been triggered.
    /// </summary>
    private bool _anticipatedFrame;
    /// <summary>
    /// Whether the dive had begun at the last look, so that Dive starts its animation only once.
    /// </summary>
    private bool _dives;
    /// <summary>
    /// The last value sent for running, which DriveAnimator also reads to tell whether the player
    /// stands.
    /// </summary>
    private bool _lastRunning;
    private bool _firstUpdate = true;

    public void StartTurnPlayback() => _anticipatedFrame = _dives = false;

    /// <summary>Back to the first pose, with all that was set forgotten.</summary>
    public void ResetAnimations()
    {
        // The remembered running flag has to be cleared along with this: if it stayed true, the
        // next SetRunning(true) would return early and the animator would never hear of it.
        animator?.Rebind();
        RecenterModel();
        (_lastRunning, _mood) = (false, null);
    }

    public void ResetToIdle()
    {
        RecenterModel();
        // Joy and grief end with their turn.
        if (_mood != null) ResetAnimations();
        // Comes after a possible reset, so the standing values are what remains.
        if (animator is { } body) StandStill(body);
    }

    private void DriveAnimator()
    {
        // In the front end's editors the animator runs on its own.
        if (animator is not { } body || MatchDirector.Instance is not { } scene) return;
        if (_firstUpdate) RecenterModel();
        _firstUpdate = false;
        // Only a starting value: FollowRun and Rest replace it, except during a kick frame whose
        // keyframe pair isn't new.
        body.Speed = scene.Timescale;
        if (pod is { TimelineAnimating: true, PenaltyKeeping: { } keeping }) FacePenalty(body, keeping);
        else if (pod is { TimelineAnimating: true, CurrentKeyframe: { } frame }) Follow(body, frame);
        else Rest(body);
        TurnToManager();
        ShowLateMood(body);
        // The mood is for the users to see.
        if (_mood != null && MatchDirector.postGoal && !_lastRunning && !IsStar && MatchDirector.State == MatchState.TurnPlayback && scene.currentCamera.OrNone() is { } camera && pod is { Save: null, PenaltyKeeping: null })
            TurnTowards(camera.Transform.Position, MoodTurn * App.Clock.Delta);
        // Whoever is beaten doesn't jump up as if nothing had happened.
        if (pod.Save is { Holds: false } vain && pod.TimelineTime >= vain.Meets - KeeperSave.Lead + KeeperSave.Fall) body.Speed = 0;
        // Comes last, so a star who isn't running plays at normal speed whatever was set above.
        if (IsStar && !_lastRunning) body.Speed = 1;
    }

    private void Follow(Animator body, Keyframe frame)
    {
        // Either end changing makes a new pair, which also allows the next kick to be triggered.
        var isNew = pod.KeyframeA != _curKfA || pod.KeyframeB != _curKfB;
        if (isNew) (_curKfA, _curKfB, _anticipatedFrame) = (pod.KeyframeA, pod.KeyframeB, false);
        FollowRun(body, frame, isNew);
        if (pod.Save is { } save) Dive(body, save);
        else if (isNew) FightForBall(body, frame);
        // Tried in every frame until it triggers a kick or the pair changes.
        if (!_anticipatedFrame && pod.KeyframeB is { } next) Anticipate(body, next);
        SetMovement(body, frame.deltaMovement, frame.deltaAngle, frame.travelled);
        var steps = MathF.Abs(frame.deltaMovement.X) > 0.1f || MathF.Abs(frame.deltaMovement.Y) > 0.1f;
        body.SetBool(s_stepping, steps && !frame.moving);
        body.SetBool(s_defending, pod.KeepsGoalAt(frame.tilePos));
    }

    private void FollowRun(Animator body, Keyframe frame, bool isNew)
    {
        if (frame.animType is AnimType.StartRun or AnimType.Run)
        {
            // A slow run slows the animation, but a fast one doesn't speed it up: 0.5 plays at
            // half of AnimationSpeed, 2 at just AnimationSpeed.
            body.Speed = Math.Min(1, frame.speed) * pod.AnimationSpeed;
            SetRunning(body, true);
        }
        else if (isNew || frame.animType is not (AnimType.KickLow or AnimType.KickHigh))
        {
            // A kick frame within the same pair skips this branch, so it leaves the running flag
            // as it was.
            body.Speed = pod.AnimationSpeed;
            SetRunning(body, false);
        }
    }

    /// <summary>Half a step before the ball arrives, which is when these movements reach it.</summary>
    private void FightForBall(Animator body, Keyframe frame)
    {
        // A steal is read from the keyframe ahead, so the movement starts before it. A lost ball
        // is read from the keyframe behind, so that reaction follows the event.
        if (frame.animType is AnimType.StealBall or AnimType.InterceptLow || pod.KeyframeB?.gEvent == GameplayEventType.Steal)
            body.SetTrigger(s_stealBall);
        if (frame.animType == AnimType.InterceptHigh) body.SetTrigger(s_lobIntercept);
        if (frame.animType == AnimType.LoseBall || pod.KeyframeA?.gEvent == GameplayEventType.LostBall) body.SetTrigger(s_loseBall);
    }

    private void Dive(Animator body, KeeperSave save)
    {
        // With Meets at 2 seconds the dive starts at 1.58. If the ball isn't held, DriveAnimator
        // freezes the pose from 2.13 on, when the fall is over. Should the time go back before the
        // start, the flag clears and the dive can play again.
        var dives = pod.TimelineTime >= save.Meets - KeeperSave.Lead;
        if (dives && !_dives) body.Play(save.State, 0.08f);
        _dives = dives;
    }

    /// <summary>Begins a kick early enough for the foot to be there when the ball leaves.</summary>
    private void Anticipate(Animator body, Keyframe next)
    {
        // Keyframe times count steps, hence the conversion to seconds. For a kick at 2 seconds
        // nothing happens until the timeline has passed 1.5; the flag stays false meanwhile, so
        // later frames ask again.
        if (next.t * TurnResult.SecondsPerStep - pod.TimelineTime >= KickLead) return;
        _anticipatedFrame = next.animType is AnimType.KickHigh or AnimType.KickLow || IsLastTouch(next);
        // A last touch before a goal isn't a high kick, so it uses the low one.
        if (_anticipatedFrame) body.SetTrigger(next.animType == AnimType.KickHigh ? s_kickHigh : s_kickLow);
    }

    /// <summary>Whoever runs into the goal with the ball pushes it over the line in his last step.</summary>
    private static bool IsLastTouch(Keyframe key) => key is { trStep: >= 0, trKeyframe.BallPossesion: true }
        && key.parent.GetFrameForStep(key.trStep + 1) is { gEvent: GameplayEventType.Goal, trKeyframe.BallPossesion: true };

    private void Rest(Animator body)
    {
        var player = pod.PlayerInstance;
        // Without a keyframe, the player's position in the match decides whether he keeps the
        // goal.
        body.SetBool(s_defending, player != null && pod.KeepsGoalAt(player.Position));
        body.Speed = pod.AnimationSpeed;
        StandStill(body);
        (_curKfA, _curKfB) = (null, null);
    }

    private void StandStill(Animator body)
    {
        SetRunning(body, false);
        SetMovement(body, Vector2.Zero, 0, 0);
        body.SetBool(s_stepping, false);
    }

    private void SetRunning(Animator body, bool running)
    {
        // The animator is told only of changes, so whatever resets its parameters must reset the
        // remembered value too.
        if (running == _lastRunning) return;
        _lastRunning = running;
        body.SetBool(s_running, running);
    }

    private static void SetMovement(Animator body, Vector2 movement, float spin, float travelled)
    {
        // Scaled by ten, the 0.1 above which Follow sees a step arrives as 1.
        body.SetFloat(s_movementX, movement.X * 10);
        body.SetFloat(s_movementY, movement.Y * 10);
        body.SetFloat(s_spin, spin);
        // The size goes separately from the sign: a spin of -30 is sent as -30 and as 30.
        body.SetFloat(s_absSpin, MathF.Abs(spin));
        body.SetFloat(s_travelled, travelled);
    }
}

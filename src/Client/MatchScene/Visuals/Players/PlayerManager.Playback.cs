using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerManager
{
    private float _animLength;
    private int _animLastID = -1;

    /// <summary>The player at this moment of the turn; none between turns.</summary>
    public PlayerAnimationTimeline.Keyframe? CurrentKeyframe { get; private set; }

    /// <summary>The keys around this moment.</summary>
    public PlayerAnimationTimeline.Keyframe? KeyframeA { get; private set; }

    public PlayerAnimationTimeline.Keyframe? KeyframeB { get; private set; }

    /// <summary>Seconds at normal speed.</summary>
    public float TimelineTime { get; private set; }

    /// <summary>The same in steps of the turn.</summary>
    private float TimelineStep => TimelineTime / TurnResult.SecondsPerStep;

    public float AnimationSpeed { get; private set; } = 1;

    public PlayerAnimationTimeline? AnimationTimeline
    {
        get;
        set
        {
            field = value;
            if (value != null) _animLength = value.Length;
            else (_animating, CurrentKeyframe) = (false, null);
        }
    }

    private bool _animating;

    /// <summary>Can only be set while there is a timeline.</summary>
    public bool TimelineAnimating
    {
        get => _animating;
        set => _animating = AnimationTimeline == null ? _animating : value;
    }

    public bool CurrentPowerupActive => PlayerInstance != null && PlayedKeyframe is { trKeyframe.PowerupActiveID: >= 0 };

    public bool CurrentBallPossession =>
        PlayerInstance is { } player && (PlayedKeyframe?.trKeyframe?.BallPossesion ?? player.BallPossesion);

    /// <summary>He has the ball, has just lost it, or gets it in the next step.</summary>
    internal bool PlaysBall
    {
        get
        {
            if (!TimelineAnimating || AnimationTimeline?.LogicTimeline is not { } line) return CurrentBallPossession;
            var step = (int)TimelineStep;
            return line[step - 1].BallPossesion || line[step].BallPossesion || line[step + 1].BallPossesion;
        }
    }

    /// <summary>He plays his part in a turn, and not in a penalty.</summary>
    internal bool IsWatched =>
        this is { TimelineAnimating: true, Match.PenaltyMode: false } && MatchDirector.State is MatchState.TurnPlayback or MatchState.PostGoal;

    /// <summary>From where he is seen to the middle of his body, while he dives.</summary>
    internal Vector3 Dive =>
        this is { TimelineAnimating: true, Save: { } save } && TimelineTime > save.Meets - KeeperSave.Lead ? new Vector3(save.Way * KeeperSave.BodyReach, 0, 0) : Vector3.Zero;

    /// <summary>Who plays a part in the turn that is watched.</summary>
    internal TurnDuels? TurnDuels { get; set; }

    /// <summary>The duel that is told at this moment.</summary>
    internal Duel? Duel => TimelineAnimating ? TurnDuels?.FindDuel(TimelineTime) : null;

    /// <summary>At this moment he neither gets the ball nor fights for it: he leaves the stage to the others.</summary>
    public bool IsExtra => TimelineAnimating && PlayerInstance is { IsGoalkeeper: false } && TurnDuels?.Includes(MatchCode, TimelineTime) == false && !IsExplained;

    /// <summary>Words above him tell why his effort was in vain.</summary>
    private bool IsExplained => MatchDirector.Instance?.Vain is { } vain && vain.Player == MatchCode && TimelineStep >= vain.Step;

    /// <summary>Two others fight for the ball.</summary>
    internal bool IsOutshone => Duel is { } duel && !duel.Has(MatchCode);

    public bool CurrentlyMoving => PlayedKeyframe is { moving: true };

    public FPoint CurrentTilePosition =>
        PlayerInstance is { } player ? PlayedKeyframe?.trKeyframe?.Position ?? player.Position : default;

    private PlayerAnimationTimeline.Keyframe? PlayedKeyframe => TimelineAnimating ? CurrentKeyframe : null;

    public void PlayTurn(float startTime, float animSpeed)
    {
        if (AnimationTimeline == null) return;
        (_animLength, AnimationSpeed, TimelineTime) = (AnimationTimeline.Length, animSpeed, startTime);
        (_animating, _animLastID) = (true, -1);
        custController?.StartTurnPlayback();
        UpdateMarker();
    }

    /// <summary>For the rest of the turn, or until it changes again.</summary>
    internal void SetPace(float pace) => AnimationSpeed = pace;

    private void FollowTimeline()
    {
        TimelineTime += App.Clock.Delta * AnimationSpeed;
        if (TimelineTime > _animLength) _animating = false;
        if (AnimationTimeline?.GetInterpolatedFrame(TimelineTime, out var before, out var after) is not { } frame) return;
        (CurrentKeyframe, KeyframeA, KeyframeB) = (frame, before, after);
        if (before != null && after != null) RunningTurn.Smooth(frame, before, after);
        if (frame.id != _animLastID) ReachKey(frame);
        lastSetRotation = frame.angle;
        if (PenaltyKeeping == null)
        {
            Transform.LocalPosition = frame.position;
            Lean(frame);
            Fight();
        }
        else Face(frame.angle);
        if (!_animating) CurrentKeyframe = null;
    }

    /// <summary>The match moves on with what is seen.</summary>
    private void ReachKey(PlayerAnimationTimeline.Keyframe frame)
    {
        _animLastID = frame.id;
        if (PlayerInstance is { } player && frame.trKeyframe is { } slice) player.Position = slice.Position;
        UpdateMarker();
    }
}

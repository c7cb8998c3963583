using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using AnimType = Zendria.Client.MatchScene.Visuals.Playback.BallAnimationTimeline.AnimType;

namespace Zendria.Client.MatchScene.Visuals.Ball;

/// <summary>The view of the ball. Its object moves over the ground; the model below carries height and spin.</summary>
public sealed partial class BallController : Component
{
    /// <summary>How far before its carrier's middle the ball lies.</summary>
    internal const float FeetAhead = 0.2f;

    private const float RollRadius = 0.3f;

    // A little more than is seen.
    private const float TapRadius = 0.15f;

    /// <summary>In steps.</summary>
    private const float AsGoodAsThere = 0.9f;

    private Vector3 _rememberedPosition;
    private float _animTime;
    private float _animSpeed = 1;
    private float _animLength;
    private bool _animating;

    public SceneObject? ballObject { get; set; }

    /// <summary>The height of the resting ball's middle.</summary>
    public float ballHeight { get; set; } = BallBuilder.Radius;

    /// <summary>Whose match the ball belongs to, and who can hold it.</summary>
    public PlayerWrangler? wrangler { get; set; }

    /// <summary>The ball at this moment of the turn; none between turns.</summary>
    public BallAnimationTimeline.Keyframe? CurrentKeyframe { get; private set; }

    public BallAnimationTimeline? AnimationTimeline
    {
        get;
        set
        {
            field = value;
            if (value != null) _animLength = value.Length;
            else (_animating, CurrentKeyframe) = (false, null);
        }
    }

    /// <summary>Can only be set while there is a timeline.</summary>
    public bool TimelineAnimating
    {
        get => _animating;
        set => _animating = AnimationTimeline == null ? _animating : value;
    }

    // After the players, so that a carried ball is never a frame behind its carrier.
    public override int Order => 1;

    private MatchSnapshot? Match => wrangler?.match;

    /// <summary>Of the turn, at normal speed.</summary>
    internal float PlayedSeconds => _animTime;

    public void PlayTurn(float startTime, float speedFactor)
    {
        if (AnimationTimeline == null) return;
        _animLength = AnimationTimeline.Length;
        _animSpeed = speedFactor;
        _animTime = startTime;
        _animating = true;
        ForgetSounds();
    }

    /// <summary>For the rest of the turn, or until it changes again.</summary>
    internal void SetPace(float pace) => _animSpeed = pace;

    public void OnGamestateChanged(MatchState oldState, MatchState newState)
    {
        if (newState == MatchState.TurnStaging) RecheckPosition();
    }

    /// <summary>Puts the ball where the match has it: on its cell, or at its holder's feet.</summary>
    public void RecheckPosition()
    {
        if (Match is not { } match) return;
        TimelineAnimating = false;
        Ground();
        Transform.LocalPosition = FindRestingPlace(match);
        MatchDirector.Instance?.RememberBallPosition();
    }

    /// <summary>Puts the ball on a cell, or at its holder's feet, and lets it go on.</summary>
    public void SetPosition(int x, int y)
    {
        if (Match is { } match) Transform.LocalPosition = FindFeet(match) ?? new PitchGrid(match.Rules).ToWorld(x, y);
    }

    public void Ground() => ballObject?.Transform.LocalPosition = new Vector3(0, ballHeight, 0);

    /// <summary>Remembers the place for <see cref="Recall"/>.</summary>
    public void Mark() => _rememberedPosition = Transform.LocalPosition;

    public void Recall() => Transform.LocalPosition = _rememberedPosition;

    protected override void OnFrame()
    {
        if (!_animating)
        {
            StayInHands();
            return;
        }

        _animTime += App.Clock.Delta * _animSpeed;
        if (_animTime > _animLength) _animating = false;
        CurrentKeyframe = AnimationTimeline?.GetInterpolatedFrame(_animTime, Match is { PenaltyMode: true } ? 0.5f : 1);
        if (CurrentKeyframe is { } frame && AnimationTimeline is { } timeline) Show(frame, GoToHands(timeline.GetShownPosition(frame)));
        if (!_animating) CurrentKeyframe = null;
    }

    private void Show(BallAnimationTimeline.Keyframe frame, Vector3 place)
    {
        PlaySounds(frame);
        var old = Transform.Position;
        Place(place);
        if (ballObject is not { } model) return;
        Roll(model.Transform, Transform.Position - old, frame.animType == AnimType.HighKick ? 2 : 1);
    }

    private static void Roll(Transform model, Vector3 way, float factor)
    {
        var distance = way.Length();
        if (distance < 1e-5f) return;
        var turn = Quaternion.CreateFromAxisAngle(new Vector3(way.Z, 0, -way.X) / distance, factor * distance / RollRadius);
        model.Rotation = Quaternion.Normalize(turn * model.Rotation);
    }

    /// <summary>Who has the ball at his feet at this moment. Players are told of it a little before it reaches them.</summary>
    public PlayerManager? FindCarrier()
    {
        if (_animating && CurrentKeyframe is { } frame && MatchDirector.Instance?.currentAnim is { } turn)
            return turn.BallLine[Math.Max(frame.trStep, 0)] is { Kicked: false, Owner: { } owner } ? wrangler?.Get(owner) : null;
        foreach (var view in wrangler?.allMgrs ?? [])
            if (view is { CurrentBallPossession: true }) return view;
        return null;
    }

    /// <summary>Who gets a ball that nobody has, once he is as good as there.</summary>
    internal PlayerManager? FindReceiver()
    {
        if (!_animating || CurrentKeyframe is not { } frame || MatchDirector.Instance?.currentAnim is not { } turn) return null;
        var next = Math.Max(frame.trStep, 0) + 1;
        return next + 0.5f - frame.t < AsGoodAsThere && turn.BallLine[next] is { Kicked: false, Owner: { } owner } ? wrangler?.Get(owner) : null;
    }

    /// <summary>Its cell, if its picture is at this point of the screen.</summary>
    /// <param name="ground">What else may be meant there. The ball of a carrier lies at the edge of the next tile, whose middle is close.</param>
    public FPoint? FindAt(Vector2 pixel, GroundTileData? ground)
    {
        if (Match is not { } match || ballObject is not { } model || MatchDirector.Instance?.currentCamera.OrNone() is not { } camera) return null;
        var rival = ground?.Cell == match.BallPosition ? null : ground;
        var radius = rival == null ? TapRadius : BallBuilder.Radius;
        var (middle, edge) = (camera.WorldToScreen(model.Transform.Position), camera.WorldToScreen(model.Transform.Position + radius * camera.Transform.Right));
        var distance = Vector2.Distance(pixel, middle);
        if (rival != null && Vector2.Distance(pixel, camera.WorldToScreen(rival.position)) <= distance) return null;
        return distance <= Vector2.Distance(edge, middle) ? match.BallPosition : null;
    }

    private Vector3 FindRestingPlace(MatchSnapshot match) =>
        FindFeet(match) ?? new PitchGrid(match.Rules).ToWorld(match.BallPosition);

    private Vector3? FindFeet(MatchSnapshot match)
    {
        if (wrangler?.Get(match.PlayerWithBall) is not { } holder) return null;
        var ahead = holder.modelContainer.Transform.Forward with { Y = 0 };
        return holder.Transform.LocalPosition with { Y = 0 } + FeetAhead * Vector3.Normalize(ahead);
    }
}

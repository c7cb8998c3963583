using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The camera of a goal's replay: it follows the ball, and shows the scorer once the ball is in.</summary>
public sealed class BallFollower : Component
{
    // Enough for the net to swing out, in slow motion.
    private const float NetSeconds = 0.5f;

    // From there the lens shows the scorer from head to foot.
    private const float HeroDistance = 7.4f, HeroHeight = 2.35f;

    // Nobody's head may hide the ball for long.
    private const float HeadWidth = 0.4f, RiseSpeed = 1.6f, HighestView = 6;

    // How far from the ball towards the goal's middle it looks.
    private const float GoalShare = 0.3f, MostAhead = 1.1f, GoalView = 0.6f;

    // Degrees per second.
    private const float DriftSpeed = 4;

    private Vector3 _lookTarget;
    private Vector3 _velocity;
    private float _inNet, _startFOV;
    private int _side;

    public BallController? ball { get; set; }

    public CameraManager? camManager { get; set; }

    public float startingFOV { get; set; } = 40;

    /// <summary>Degrees per second.</summary>
    public float zoomInSpeed { get; set; } = 2;

    /// <summary>Seconds in which the view catches up.</summary>
    public float laziness { get; set; } = 2;

    public bool heroMode => Party.Hero != null;

    private GoalParty Party => field ??= Object.GetComponent<GoalParty>() ?? Object.AddComponent<GoalParty>();

    private Camera Camera => field ??= Object.GetComponent<Camera>() ?? throw new InvalidOperationException("There is no camera to move.");

    public void Prepare() => Prepare(startingFOV);

    public void Prepare(float fov) => Follow(fov, static _ => true);

    /// <summary>The same goal once more, from the other half of the pitch.</summary>
    public void ShowFromElsewhere()
    {
        var seen = _side;
        Follow(_startFOV, place => MathF.Sign(place.X) != seen);
        MatchDirector.Instance?.Cut();
    }

    private void Follow(float fov, Func<Vector3, bool> isWanted)
    {
        Party.End();
        if (FindPlaces(camManager?.hGoalCameras, camManager?.aGoalCameras)?.Where(isWanted).ToList() is { Count: > 0 } places && MatchDirector.Instance is { } scene)
            Transform.Position = SightLines.ChooseBest(places, scene.ball, scene.Views);
        (_side, _startFOV, _inNet) = (MathF.Sign(Transform.Position.X), fov, 0);
        _lookTarget = ball == null ? Vector3.Zero : TowardsGoal(PlaceOf(ball));
        while (IsHidden(_lookTarget) && Transform.Position.Y < HighestView) Rise(0.2f);
        _velocity = Vector3.Zero;
        Transform.LookAt(_lookTarget);
        Camera.FieldOfView = fov;
    }

    protected override void OnRunningChanged(bool running)
    {
        if (!running) Party.End();
    }

    protected override void OnFrame()
    {
        if (MatchDirector.Instance is not { } scene || ball is not { } followed) return;
        var target = TowardsGoal(PlaceOf(followed));
        if (!heroMode && FindScorer(scene, followed) is { } scorer && (_inNet += App.Clock.Delta) > NetSeconds) ShowHero(scene, scorer);
        if (!heroMode) Party.Prepare(scene.playerWrangler.teamMgrs[scene.currentAnim?.Type == TurnResultType.AwayGoal ? 1 : 0]);
        if (Party.Hero is { } hero)
        {
            target = FaceOf(hero);
            Drift(target);
        }
        else if (IsHidden(PlaceOf(followed))) Rise(RiseSpeed * App.Clock.Delta);
        _lookTarget = laziness > 0 ? SmoothDamp(_lookTarget, target) : target;
        Transform.LookAt(_lookTarget);
        var zoomed = Camera.FieldOfView - App.Clock.Delta * zoomInSpeed * (heroMode ? 0.5f : 1);
        Camera.FieldOfView = Math.Clamp(zoomed, 20, 90);
    }

    // In the air, where a high ball is.
    private static Vector3 PlaceOf(BallController ball) => (ball.ballObject ?? ball.Object).Transform.Position;

    // Whoever sees the goal from the beginning knows what the ball is up to.
    private static Vector3 TowardsGoal(Vector3 ball)
    {
        var line = MatchDirector.rules.FieldLength / 2f;
        var way = new Vector3(0, GoalView, MatchDirector.Instance?.currentAnim?.Type == TurnResultType.AwayGoal ? -line : line) - ball;
        return ball + way * Math.Min(GoalShare, MostAhead / Math.Max(way.Length(), 0.1f));
    }

    // None before the ball is in.
    private static PlayerManager? FindScorer(MatchDirector scene, BallController ball) =>
        scene.currentAnim?.BallLine.FindGoalStep() is { } goal && ball.PlayedSeconds > Duel.ContactOf(goal) ? scene.FindScorer() : null;

    private static Vector3 FaceOf(PlayerManager hero) => hero.Transform.Position + Vector3.UnitY;

    private void ShowHero(MatchDirector scene, PlayerManager scorer)
    {
        var hero = scorer.Transform.Position;
        if (FindPlaces(camManager?.hHeroCameras, camManager?.aHeroCameras) is { Count: > 0 } places)
            Transform.Position = places.MinBy(place => MathF.Abs(Vector3.Distance(place, hero) - HeroDistance));
        // Whoever scored from far away may stand right before every place: he must be no larger there.
        var distance = Vector3.Distance(Transform.Position, FaceOf(scorer));
        Camera.FieldOfView = Util.RadToDeg(2 * MathF.Atan(HeroHeight / 2 / distance));
        // A cut, not a swing: between the ball and him there are only stands.
        (_lookTarget, _velocity) = (FaceOf(scorer), Vector3.Zero);
        scene.Cut();
        var row = scene.WorldToFieldCoords(hero).Y;
        // Near a goal the net would hide him.
        if (row < 2 || row > MatchDirector.rules.FieldLength - 3) Transform.Position += new Vector3(0, 2, 0);
        Party.Begin(scene, scorer);
    }

    private bool IsHidden(Vector3 target) =>
        MatchDirector.Instance is { } scene && scene.Views.Any(view => view.StandsBetween(Transform.Position, target, HeadWidth));

    private void Rise(float way) =>
        Transform.Position = Transform.Position with { Y = MathF.Min(Transform.Position.Y + way, HighestView) };

    // Round him, so that the picture lives.
    private void Drift(Vector3 hero) => Transform.Position =
        hero + Vector3.Transform(Transform.Position - hero, Angles.About(Vector3.UnitY, DriftSpeed * App.Clock.Delta));

    private static List<Vector3>? FindPlaces(IReadOnlyList<CameraMarker>? home, IReadOnlyList<CameraMarker>? away) => (MatchDirector.Instance?.currentAnim?.Type switch
    {
        TurnResultType.HomeGoal => home,
        TurnResultType.AwayGoal => away,
        _ => null,
    })?.Select(static marker => marker.Transform.Position).ToList();

    // Critically damped: it arrives without swinging past.
    private Vector3 SmoothDamp(Vector3 from, Vector3 to)
    {
        var (rate, seconds) = (2 / laziness, App.Clock.Delta);
        var x = rate * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var push = (_velocity + rate * change) * seconds;
        _velocity = (_velocity - rate * push) * decay;
        return to + (change + push) * decay;
    }
}

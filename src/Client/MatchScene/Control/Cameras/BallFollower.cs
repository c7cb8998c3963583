using Zendria.Client.MatchScene.Visuals;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The camera of a goal's replay: it follows the ball, and shows the scorer once the ball is in.</summary>
public sealed class BallFollower : Component
{
    // Share of the way per second in which the scorer turns to the camera.
    private const float TurnSpeed = 4;

    // What two players need beside each other.
    private const float Shoulders = 1.1f;

    private const float CheerSeconds = 2.2f;

    private readonly List<SceneObject> _leftOut = [];
    private Vector3 _lookTarget;
    private Vector3 _velocity;
    private PlayerInstance? _heroPlayer;
    private float _untilCheer;
    private int _cheers;

    public BallController? ball { get; set; }

    public CameraManager? camManager { get; set; }

    public float startingFOV { get; set; } = 40;

    /// <summary>Degrees per second.</summary>
    public float zoomInSpeed { get; set; } = 2;

    /// <summary>Seconds in which the view catches up.</summary>
    public float laziness { get; set; } = 2;

    public bool heroMode => _heroPlayer != null;

    private Camera Camera => field ??= Object.GetComponent<Camera>() ?? throw new InvalidOperationException("There is no camera to move.");

    public void Prepare() => Prepare(startingFOV);

    public void Prepare(float fov)
    {
        EndCloseUp();
        MoveToAny(camManager?.hGoalCameras, camManager?.aGoalCameras);
        _lookTarget = ball == null ? Vector3.Zero : PlaceOf(ball);
        _velocity = Vector3.Zero;
        Transform.LookAt(_lookTarget);
        Camera.FieldOfView = fov;
    }

    protected override void OnRunningChanged(bool running)
    {
        if (!running) EndCloseUp();
    }

    protected override void OnFrame()
    {
        if (DoZiriVadeded.Instance is not { } scene || ball is not { } followed) return;
        var target = PlaceOf(followed);
        if (_heroPlayer == null && IsInNet(target) && FindScorer() is { } scorer) ShowHero(scene, scorer);
        if (scene.playerWrangler.Get(_heroPlayer) is { } hero)
        {
            target = hero.Transform.Position + Vector3.UnitY;
            hero.custController?.TurnTowards(Transform.Position, App.Clock.Delta * TurnSpeed);
            Cheer(hero);
        }
        _lookTarget = laziness > 0 ? SmoothDamp(_lookTarget, target) : target;
        Transform.LookAt(_lookTarget);
        var zoomed = Camera.FieldOfView - App.Clock.Delta * zoomInSpeed * (heroMode ? 0.5f : 1);
        Camera.FieldOfView = Math.Clamp(zoomed, 20, 90);
    }

    // In the air, where a high ball is.
    private static Vector3 PlaceOf(BallController ball) => (ball.ballObject ?? ball.Object).Transform.Position;

    // The slice tells of the goal when the ball is still on its way over the line.
    private static bool IsInNet(Vector3 ball) => MathF.Abs(ball.Z) > DoZiriVadeded.rules.FieldLength / 2f + 0.35f;

    private static PlayerInstance? FindScorer() =>
        DoZiriVadeded.GetBallTimeslice() is { } slice && (slice.HomeGoalReached || slice.AwayGoalReached)
            ? DoZiriVadeded.GetBallTimeline()?.LastOwner
            : null;

    private void ShowHero(DoZiriVadeded scene, PlayerInstance scorer)
    {
        _heroPlayer = scorer;
        MoveToAny(camManager?.hHeroCameras, camManager?.aHeroCameras);
        Camera.FieldOfView = 18;
        if (scene.playerWrangler.Get(scorer) is not { } view) return;
        // A cut, not a swing: between the ball and him there are only stands.
        (_lookTarget, _velocity) = (view.Transform.Position + Vector3.UnitY, Vector3.Zero);
        view.custController?.IsStar = true;
        _untilCheer = 0;
        var row = scene.WorldToFieldCoords(view.Transform.Position).Y;
        // Near a goal the net would hide him.
        if (row < 2 || row > DoZiriVadeded.rules.FieldLength - 3) Transform.Position += new Vector3(0, 2, 0);
        ClearView(scene, view);
    }

    private void ClearView(DoZiriVadeded scene, PlayerManager hero)
    {
        foreach (var other in scene.Views.Where(other => other != hero))
        {
            // A keeper dives far from where he stands.
            if (other.PlayerInstance is not { IsGoalkeeper: true } && !StandsBefore(hero.Transform.Position, other.Transform.Position)) continue;
            other.modelContainer.SetActive(false);
            _leftOut.Add(other.modelContainer);
        }
    }

    // In the ball's slow motion he would stand like a statue.
    private void Cheer(PlayerManager hero)
    {
        if ((_untilCheer -= App.Clock.Delta) > 0) return;
        _untilCheer = CheerSeconds;
        hero.custController?.PlayHappy(_cheers++);
    }

    private void EndCloseUp()
    {
        DoZiriVadeded.Instance?.playerWrangler.Get(_heroPlayer)?.custController?.IsStar = false;
        _heroPlayer = null;
        foreach (var body in _leftOut) body.OrNone()?.SetActive(true);
        _leftOut.Clear();
    }

    private bool StandsBefore(Vector3 point, Vector3 other)
    {
        var way = (Transform.Position - point) with { Y = 0 };
        var place = (other - point) with { Y = 0 };
        var share = Vector3.Dot(place, way) / way.LengthSquared();
        // Nor close behind, where a head would grow out of his.
        return share > -0.4f && Vector3.Distance(place, way * share) < Shoulders;
    }

    private void MoveToAny(IReadOnlyList<CameraMarker>? home, IReadOnlyList<CameraMarker>? away)
    {
        var places = DoZiriVadeded.Instance?.currentAnim?.Type switch
        {
            TurnResultType.HomeGoal => home,
            TurnResultType.AwayGoal => away,
            _ => null,
        };
        if (places is { Count: > 0 }) Transform.Position = places[Random.Shared.Next(places.Count)].Transform.Position;
    }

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

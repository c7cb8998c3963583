using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// One of five cameras is in use. Taps reach the match only through the main and the penalty camera.
public sealed partial class DoZiriVadeded
{
    private readonly List<Camera> _cameras = [];

    public Camera? currentCamera { get; private set; }

    public CameraMode cameraMode { get; private set; }

    public void SwitchToCamera(Camera camera)
    {
        if (!_cameras.Contains(camera)) return;
        cameraMode = ModeOf(camera);
        Tell(cameraChanged, cameraMode);
        if (camera == currentCamera)
        {
            if (camera != penaltyCamera) return;
            SetupPenaltyCamera();
            goalSplash.HangBefore(camera);
            return;
        }
        foreach (var other in _cameras) other.Object.SetActive(other == camera);
        currentCamera = camera;
        playerWrangler.selectionManager?.HoveredPlayer = null;
        tileManager.KillHover();
        var isMain = camera == mainCamera;
        txtHomeGoal.Object.SetActive(isMain || camera == introCamera);
        txtAwayGoal.Object.SetActive(isMain || camera == introCamera);
        viewScroller.raycastCamera = isMain || camera == penaltyCamera ? camera : null;
        viewScroller.Enabled = isMain || camera == penaltyCamera;
        cameraController.Enabled = isMain;
        PrepareCamera(camera);
        ShowLabels(isMain, isMain || camera == penaltyCamera);
        ShowBallMarker(isMain);
        goalSplash.Object.SetParent(camera.Object, keepWorld: false);
        goalSplash.HangBefore(camera);
    }

    /// <summary>A little towards the ball: the pitch's middle stays in view.</summary>
    public void MoveCameraToBall() => MoveCameraTo(ball.Transform.Position, 1);

    public void MoveCameraToPlayer(PlayerInstance? player)
    {
        if (playerWrangler.Get(player) is { } view) MoveCameraTo(view.Transform.Position, 1);
    }

    private const float SecondsAhead = 1.5f;

    // The middle of what the ball still does, so that the picture needn't follow every touch.
    private Vector3 FindPlay()
    {
        var place = ball.Transform.Position;
        if (FindDuel() is { } duel && playerWrangler.Get(duel.Winner) is { } winner) return (winner.Transform.Position + place) / 2;
        if (ball.AnimationTimeline is not { } flight) return place;
        var (low, high) = (place, place);
        for (var time = ball.PlayedSeconds; time <= Math.Min(flight.Length, ball.PlayedSeconds + SecondsAhead); time += 0.25f)
        {
            if (flight.GetInterpolatedFrame(time, 1) is not { } moment) continue;
            (low, high) = (Vector3.Min(low, moment.position), Vector3.Max(high, moment.position));
        }
        return (low + high) / 2;
    }

    private void MoveCameraTo(Vector3 place, float seconds) =>
        cameraController.MoveToTarget(new Vector3(place.X * 0.7f, 0, place.Z * 0.85f), seconds);

    private CameraMode ModeOf(Camera camera) =>
        camera == penaltyCamera ? CameraMode.Penalty
        : camera == introCamera ? CameraMode.Intro
        : camera == replayCamera ? CameraMode.Replay
        : camera == mainCamera ? CameraMode.Main
        : CameraMode.Black;

    private void PrepareCamera(Camera camera)
    {
        if (camera == introCamera)
        {
            PlaceIntroCamera();
            cameraManager.camera = introCamera;
            cameraManager.StartReplay("intro");
            return;
        }
        cameraManager.StopReplay();
        if (camera == replayCamera) camera.Object.GetComponent<Cameras.BallFollower>()?.Prepare(mainCamera.FieldOfView);
        if (camera == penaltyCamera) SetupPenaltyCamera();
    }

    private void PlaceIntroCamera()
    {
        if (introCamera.Object.GetComponent<Cameras.IntroCameraGenericController>() is not { } place) return;
        place.cameraTarget = FieldToWorldCoords(rules.FieldWidth * 0.5f, rules.FieldLength * 0.5f - 0.5f);
        place.ResetToStart();
    }

    private void ShowLabels(bool names, bool events)
    {
        popupContainer.SetActive(events);
        playerNamesContainer.SetActive(names && GamePrefs.playerLabels);
        // What happened before another camera is old news.
        foreach (var popup in popupContainer.Children.ToArray()) popup.Destroy();
    }

    private SceneObject? BallMarker => ball.ballObject is { Children: [var marker, ..] } ? marker : null;

    private TrailRenderer? BallTrail => ball.ballObject?.GetComponent<TrailRenderer>();

    private void BeginTrail(bool shown)
    {
        if (BallTrail is not { } trail) return;
        trail.Enabled = shown;
        trail.Clear();
    }

    private void ShowBallMarker(bool isMain)
    {
        BallMarker?.SetActive(isMain);
        BeginTrail(isMain);
    }

    // The end camera shows the user's side (or the winners, to those who only watch) from the front, with one player free to
    // see below the panels.

    // How far he stands away, and how many degrees below the view's middle: under the statistics, or the banner alone.
    private static readonly (float Distance, float Down) s_belowStats = (7, 12.5f), s_belowBanner = (5, 7);

    private void SwayEndCamera() => endCamera.Transform.LocalRotation = EndRotation(0);

    private void PlaceEndCamera()
    {
        var isHome = ActivePlayerMode ? MyTeamID == 0 : Client.EndState == EndStateType.HomeWon;
        var team = playerWrangler.teamMgrs[isHome ? 0 : 1];
        if (endCamera.Object.Parent is not { } pivot || team.Length == 0) return;
        // The home side plays, and looks, towards the far end.
        var turn = Angles.About(Vector3.UnitY, isHome ? 180 : 0);
        var (distance, down) = statsPanel.IsOpen ? s_belowStats : s_belowBanner;
        var fromStar = new Vector3(0, 0.6f, 0) - Vector3.Transform(Vector3.UnitZ, EndRotation(down)) * distance;
        var toCamera = Vector3.Transform(fromStar, turn);
        pivot.Transform.LocalPosition = team.MaxBy(view => RoomBefore(view.Transform.Position, toCamera))!.Transform.Position;
        pivot.Transform.LocalRotation = turn;
        endCamera.Transform.LocalPosition = fromStar;
        foreach (var view in team) view.LookTowards(endCamera.Transform.Position);
    }

    /// <summary>How far from the line between a player and the camera the next player stands.</summary>
    private float RoomBefore(Vector3 player, Vector3 toCamera) => Views
        .Select(other => other.Transform.Position - player)
        .Where(static away => away.LengthSquared() > 0.01f)
        .Select(away => Vector3.Distance(away, toCamera * Math.Clamp(Vector3.Dot(away, toCamera) / toCamera.LengthSquared(), 0, 1)))
        .DefaultIfEmpty()
        .Min();

    private Quaternion EndRotation(float down) =>
        Angles.ToRotation(new Vector3(12 + down, MathF.Sin(0.03f * App.Clock.RealTime) * 20 - 40, 0));

    /// <summary>Behind the goal the camera stands among the spectators, and must look past them.</summary>
    private const float StandDepth = 2.65f;

    /// <summary>The kicker's side looks at the goal from low behind him; the keeper's side over its own goal at the kicker.</summary>
    public void SetupPenaltyCamera()
    {
        if (!match.PenaltyMode) return;
        var (middle, length, depth) = (rules.FieldWidth / 2, rules.FieldLength, rules.PenaltyLength);
        var side = ActivePlayerMode ? MyTeamID : match.PenaltyTeam;
        var (from, height, to) = (match.HomePenalty, side) switch
        {
            (true, 0) => (new Vector2(middle + 1, depth + 1.5f), 2.5f, new Vector2(middle, 0)),
            (true, _) => (new Vector2(middle, -3.5f), 4f, new Vector2(middle, depth + 1)),
            (false, 0) => (new Vector2(middle, length + 2.5f), 4f, new Vector2(middle, length - depth - 1)),
            (false, _) => (new Vector2(middle - 1, length - depth - 2.5f), 2.5f, new Vector2(middle, length - 1)),
        };
        var fromStand = height > 3;
        penaltyCamera.Near = fromStand ? StandDepth : 0.3f;
        penaltyCamera.LensShift = fromStand ? new Vector2(0, -0.14f) : Vector2.Zero;
        penaltyCamera.Transform.LocalPosition = FieldToWorldCoords(from) with { Y = height };
        penaltyCamera.Transform.LookAt(FieldToWorldCoords(to) with { Y = -0.5f });
    }

    public enum CameraMode
    {
        /// <summary>The end camera.</summary>
        Black = 0,
        Intro = 1,
        Main = 2,
        Replay = 3,
        Penalty = 4,
        Over = 5,
    }
}

using System.Numerics;
using Zendria.Client.Services;
using Zendria.Core.Model;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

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
        ShowLabels(isMain);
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

    private void ShowLabels(bool isMain)
    {
        popupContainer.SetActive(isMain);
        playerNamesContainer.SetActive(isMain && GamePrefs.playerLabels);
        if (isMain) return;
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
}

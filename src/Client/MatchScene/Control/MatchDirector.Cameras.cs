/*
 * Switches between the cameras of the match and adapts the scene to the one in use. SwitchToCamera
 * works out the mode, tells the listeners, and on a real change lets MatchCameras switch, counts a
 * new shot and calls DressFor, which sets names, taps, popups and hover for the new picture. The
 * penalty camera is also placed anew each time it is asked for. The sun is turned behind the main
 * and the penalty camera.
 */
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Pitchside;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// What else changes with the camera. Taps reach the match only through the main and the penalty camera.
public sealed partial class MatchDirector
{
    private MatchCameras Cameras => field ??= new(mainCamera, introCamera, replayCamera, endCamera, penaltyCamera, cameraManager);

    private PlayCamera PlayCamera => field ??= new(cameraController, ball);

    public Camera? currentCamera { get; private set; }

    public CameraMode cameraMode { get; private set; }

    /// <summary>Grows with every cut. Whatever moves in the next shot may begin elsewhere.</summary>
    public int Shot { get; private set; }

    internal void Cut() => Shot++;

    public void SwitchToCamera(Camera camera)
    {
        cameraMode = Cameras.ModeOf(camera);
        Signs.IsPenalty = cameraMode == CameraMode.Penalty;
        // Told on every call, even for the camera already in use. Listeners get the new mode while
        // currentCamera still holds the old camera.
        Tell(cameraChanged, cameraMode);
        // The same camera again is no cut, and for most modes the work ends here. The penalty
        // camera goes on, because the next shot may need another place.
        if (camera != currentCamera)
        {
            Cameras.SwitchTo(camera);
            currentCamera = camera;
            Cut();
            DressFor(camera);
            goalSplash.Object.SetParent(camera.Object, keepWorld: false);
        }
        else if (cameraMode != CameraMode.Penalty) return;
        if (cameraMode == CameraMode.Penalty) SetupPenaltyCamera();
        goalSplash.HangBefore(camera);
    }

    public void SetupPenaltyCamera()
    {
        // Seen for the user's own team in ActivePlayerMode, otherwise for the team of the penalty.
        // Without a penalty the camera stays where it was.
        if (match.PenaltyMode) PenaltyShot.Place(penaltyCamera, match, ActivePlayerMode ? MyTeamID : match.PenaltyTeam, _grid);
        TurnSun(penaltyCamera);
    }

    /// <summary>Nobody is shown against the sun: it stands behind the camera.</summary>
    internal void TurnSun(Camera camera)
    {
        // Only the horizontal part counts. With the camera facing along Z, a direction with X 0.3
        // and Z 0.5 gives 0.5, which is above zero, so X and Z become -0.3 and -0.5 while the
        // height stays. A second call then gives -0.5 and changes nothing.
        if (sun is { Direction: var way } light && Vector3.Dot(way, camera.Transform.Forward with { Y = 0 }) > 0)
            light.Direction = new Vector3(-way.X, way.Y, -way.Z);
    }

    public void MoveCameraToBall() => PlayCamera.ShowBall();

    public void MoveCameraToPlayer(PlayerInstance? player)
    {
        if (playerWrangler.Get(player) is { } view) PlayCamera.Show(view);
    }

    private void DressFor(Camera camera)
    {
        // What was hovered belongs to the old picture; under the new camera the pointer lies over
        // something else.
        playerWrangler.selectionManager?.HoveredPlayer = null;
        tileManager.KillHover();
        var (isMain, isPlayed) = (camera == mainCamera, camera == mainCamera || camera == penaltyCamera);
        txtHomeGoal.Object.SetActive(isMain || camera == introCamera);
        txtAwayGoal.Object.SetActive(isMain || camera == introCamera);
        // Both are set together: without a camera to cast from, the scroller is off as well.
        viewScroller.raycastCamera = isPlayed ? camera : null;
        viewScroller.Enabled = isPlayed;
        cameraController.Enabled = isMain;
        if (isMain) TurnSun(camera);
        Cameras.BeginShot(camera, _grid);
        popupContainer.SetActive(isPlayed || camera == replayCamera);
        playerNamesContainer.SetActive(isMain && GamePrefs.playerLabels);
        Popups.Clear();
        BallGlow.Show(isMain);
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

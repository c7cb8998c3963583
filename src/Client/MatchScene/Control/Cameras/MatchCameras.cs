/*
 * Switches between the match's cameras and starts what the chosen one does by itself. SwitchTo
 * only sets which camera object is active; BeginShot places the intro camera and runs its shot, or
 * stops the shots and prepares the replay's follower.
 */
using CameraMode = Zendria.Client.MatchScene.Control.MatchDirector.CameraMode;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>One of five cameras is in use.</summary>
internal sealed class MatchCameras(Camera main, Camera intro, Camera replay, Camera end, Camera penalty, CameraManager shots)
{
    /// <summary>
    /// The end camera has no case of its own: it gives Black, like a camera from elsewhere.
    /// </summary>
    public CameraMode ModeOf(Camera camera) =>
        camera == penalty ? CameraMode.Penalty
        : camera == intro ? CameraMode.Intro
        : camera == replay ? CameraMode.Replay
        : camera == main ? CameraMode.Main
        : CameraMode.Black;

    public void SwitchTo(Camera camera)
    {
        foreach (var other in (ReadOnlySpan<Camera>)[main, intro, replay, end, penalty]) other.Object.SetActive(other == camera);
    }

    /// <summary>What the camera moves through by itself.</summary>
    public void BeginShot(Camera camera, PitchGrid grid)
    {
        if (camera == intro)
        {
            // Placed first, so that the shot starts from the side line and not from where an
            // earlier one ended.
            PlaceIntro(grid);
            shots.camera = intro;
            shots.TurnIntro(MatchDirector.Current.flippedSides);
            shots.StartReplay("intro");
            return;
        }
        // Otherwise the intro's shot would run on after the change.
        shots.StopReplay();
        if (camera == replay) replay.Object.GetComponent<BallFollower>()?.Prepare(main.FieldOfView);
    }

    private void PlaceIntro(PitchGrid grid)
    {
        if (intro.Object.GetComponent<IntroCameraGenericController>() is not { } place) return;
        // Half a unit short of the middle: a length of 20 gives 9.5.
        place.cameraTarget = grid.ToWorld(grid.Width * 0.5f, grid.Length * 0.5f - 0.5f);
        place.ResetToStart();
    }
}

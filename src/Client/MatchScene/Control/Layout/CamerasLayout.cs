/*
 * Creates the cameras under one object and hands them to the director. The ball and both goal
 * texts must already be on the director, because the rig, the lens and the replay follower are
 * wired to them; the pitch and the ball are therefore built earlier. The manager starts disabled
 * and each camera's object inactive.
 */
using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The five cameras, and the places of their shots.</summary>
internal static class CamerasLayout
{
    public static void Build(Scene scene, MatchDirector match)
    {
        var cameras = scene.Add("Cameras");
        match.cameraManager = cameras.AddComponent<CameraManager>(static manager => manager.Enabled = false);
        match.cameraController = AddRig(cameras, match);
        match.introCamera = AddCamera(cameras, "Intro camera");
        match.introCamera.Object.AddComponent<IntroCameraGenericController>();
        match.penaltyCamera = AddCamera(cameras, "Penalty camera");
        match.endCamera = AddCamera(cameras, "End camera");
        match.endCamera.FieldOfView = 52;
        match.endCamera.Object.AddComponent<EndShot>();
        match.replayCamera = AddCamera(cameras, "Replay camera");
        match.replayCamera.Object.AddComponent<BallFollower>(follower =>
            (follower.ball, follower.camManager, follower.laziness) = (match.ball, match.cameraManager, 0.3f));
        ShotsLayout.Build(cameras.AddChild("Shots"));
    }

    /// <summary>
    /// The camera hangs below the rig, so moving the rig carries it along. Only the camera's object
    /// starts inactive, not the rig's.
    /// </summary>
    private static CameraRig AddRig(SceneObject cameras, MatchDirector match)
    {
        var rig = cameras.AddChild("Rig");
        match.mainCamera = AddCamera(rig, "Main camera");
        // Straight down in the rig's own space; whatever rotation the rig has is added to it.
        match.mainCamera.Transform.LocalRotation = Angles.Facing(-Vector3.UnitY, Vector3.UnitZ);
        match.mainCamera.Object.AddComponent<PinchZoom>();
        var moved = rig.AddComponent<CameraRig>(controller =>
        {
            (controller.cameraComponent, controller.distance, controller.cameraPitch) = (match.mainCamera, PlayLens.RestDistance, PlayLens.RestPitch);
            (controller.homeText, controller.awayText) = (match.txtHomeGoal.Object, match.txtAwayGoal.Object);
        });
        // The lens needs the finished rig, so it comes last.
        match.mainCamera.Object.AddComponent<PlayLens>(lens => (lens.Rig, lens.Ball) = (moved, match.ball));
        return moved;
    }

    // All wait until the match switches to one of them.
    private static Camera AddCamera(SceneObject parent, string name)
    {
        var node = parent.AddChild(name);
        // Switched off before the camera is added, so that it is never on an active object here.
        node.SetActive(false);
        return node.AddComponent<Camera>();
    }
}

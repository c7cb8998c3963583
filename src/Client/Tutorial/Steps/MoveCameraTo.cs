using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Shows a place of the pitch, and waits until the camera rests. Where the place is seen already, nothing moves away under the pointer.</summary>
public sealed class MoveCameraTo : TutorialRunner.TutorialStep
{
    private const float Seconds = 0.6f;

    private readonly CameraRig _camController;
    private readonly Vector3 _target;

    public MoveCameraTo(MatchDirector gameMgr, CameraRig camController, int tileX, int tileY) =>
        (_camController, _target) = (camController, gameMgr.FieldToWorldCoords(tileX, tileY));

    /// <summary>To where the player stands now, wherever he will be by then.</summary>
    public MoveCameraTo(CameraRig camController, PlayerManager player) =>
        (_camController, _target) = (camController, player.Transform.LocalPosition with { Y = 0 });

    public override bool Start(TutorialRunner runner)
    {
        // The user may have scrolled before; now he is led.
        _camController.resetInterruption();
        if (_camController.cameraComponent is not { } camera || !PlanFrame.Shows(camera, _target)) _camController.MoveToTarget(_target, Seconds);
        done = false;
        return true;
    }

    public override void Update(TutorialRunner runner) => done = !_camController.IsMovingToTarget;
}

/*
 * Turns the camera about the vertical by easing cameraAngle towards nextAngle. Requests from
 * buttons, keys and free rotation go through TurnTo, which only sets the goal and the flag;
 * EaseTurn does the turning, a share per call, and clears the flag on arrival. Both angles must be
 * shifted together, since their difference is the turn still to be made.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Cameras;

public sealed partial class CameraRig
{
    private const float UsualDamping = 0.15f;

    /// <summary>Degrees about the vertical.</summary>
    public float cameraAngle { get; set; }

    /// <summary>Where <see cref="cameraAngle"/> is turning to.</summary>
    public float nextAngle { get; set; }

    public bool moveToNextAngle { get; set; }

    /// <summary>The share of the remaining turn that is done in a frame.</summary>
    public float rotationDamping { get; set; } = UsualDamping;

    public bool freeRotation { get; set; } = true;

    public void FreeRotate(float amount)
    {
        if (controlsEnabled && freeRotation) TurnTo(nextAngle + amount);
    }

    /// <summary>Slowly, to the other side of the pitch.</summary>
    public void Rotate180()
    {
        TurnTo(cameraAngle + 180);
        // At this share 180 degrees take about 300 calls of EaseTurn instead of 47. EaseTurn
        // restores the usual share on arrival.
        rotationDamping = 0.025f;
    }

    public void RotateCameraLeft() => TurnByStep(45);

    public void RotateCameraRight() => TurnByStep(-45);

    public void ToggleFreeRotation()
    {
        if (freeRotation) TurnTo(NearestStep);
        freeRotation = !freeRotation;
        EngineLog.Info($"Free rotation = {freeRotation}");
    }

    /// <summary>
    /// Taken from the goal, not the current angle, so quick presses add up. From 50 it gives 45,
    /// and a step to the left then leads to 90.
    /// </summary>
    private float NearestStep => MathF.Round(nextAngle / 45) * 45;

    private void TurnByStep(float degrees)
    {
        TurnTo(NearestStep + degrees);
        EngineLog.Info($"ANGLE = {nextAngle}");
    }

    private void TurnTo(float angle) => (nextAngle, moveToNextAngle) = (angle, true);

    private void TurnByKeys(bool keysFree)
    {
        if (!keysFree) return;
        // Adds to the goal without snapping, unlike the buttons: 50 becomes 95.
        if (App.Input.WasPressed(Key.Q)) TurnTo(nextAngle + 45);
        else if (App.Input.WasPressed(Key.E)) TurnTo(nextAngle - 45);
    }

    // Both together, so that the view doesn't jump.
    private void WrapAngles()
    {
        // With a goal of 200 and the camera at 170, they become -160 and -190: still 30 degrees to
        // go. Shifting the goal alone would send the camera 330 degrees back.
        var turn = nextAngle < -180 ? 360 : nextAngle > 180 ? -360 : 0;
        nextAngle += turn;
        cameraAngle += turn;
    }

    private void EaseTurn()
    {
        if (!moveToNextAngle) return;
        // A turn of 45 degrees starts with 6.75, then 5.74, and so on, ever slower; the limit of
        // 0.1 below ends it.
        cameraAngle += (nextAngle - cameraAngle) * rotationDamping;
        if (MathF.Abs(nextAngle - cameraAngle) >= 0.1f) return;
        (moveToNextAngle, rotationDamping) = (false, UsualDamping);
    }
}

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>
/// The rig of the pitch's camera: a pivot that slides over the ground, with the camera above and behind it.
/// Most movements are fixed steps per frame, not per second.
/// </summary>
/// <remarks>Its first name was ZiZezoriDivodivova.</remarks>
public sealed partial class CameraRig : Component
{
    private float _realDistance = 15;
    private float _animatedZoom;

    /// <summary>Degrees above the ground, seen from the pivot.</summary>
    public float cameraPitch { get; set; } = 50;

    public float baseFOV { get; set; } = 40;

    public float zoom { get; set; } = 1;

    /// <summary>From the pivot to the camera, as wanted; the camera follows softly.</summary>
    public float distance { get; set; } = 15;

    public float distanceMin { get; set; } = 5;

    public float distanceMax { get; set; } = 20;

    public float moveZoom { get; set; } = 1;

    /// <summary>The user's input moves the rig.</summary>
    public bool controlsEnabled { get; set; } = true;

    /// <summary>A child of the rig that looks at the pivot.</summary>
    public Camera? cameraComponent { get; set; }

    /// <summary>Texts on the ground that turn to the camera.</summary>
    public SceneObject? homeText { get; set; }

    public SceneObject? awayText { get; set; }

    /// <summary>Frames for which a gesture still counts as a pinch.</summary>
    public int pinchZooming { get; set; }

    public bool IsZooming => pinchZooming > 0 || MathF.Abs(distance - _realDistance) > 0.1f;

    protected override void OnCreated() => _realDistance = distance;

    // The next picture may be shown before the next frame.
    protected override void OnRunningChanged(bool running)
    {
        if (running) PlaceCamera();
    }

    protected override void OnFrame()
    {
        var keysFree = !EventSystem.Of(App).IsTyping;
        if (controlsEnabled) TurnByKeys(keysFree);
        WrapAngles();
        Walk(ReadMovement(keysFree));
        if (controlsEnabled) ZoomByInput(keysFree);
        EaseZoomAndTurn();
        PlaceCamera();
        Transform.Position = FollowTarget(KeepInside(Transform.Position));
        Coast();
        TurnToCamera(homeText);
        TurnToCamera(awayText);
        _scrolledThisUpdate = false;
        if (pinchZooming > 0) pinchZooming--;
    }

    private void EaseZoomAndTurn()
    {
        _animatedZoom *= 0.8f;
        distance = Math.Clamp(distance, distanceMin, distanceMax);
        _realDistance += (distance - _realDistance) * 0.1f;
        EaseTurn();
    }

    internal void PlaceCamera()
    {
        var tilt = Angles.About(-Vector3.UnitX, Math.Clamp(90 - cameraPitch, 0, 90));
        Transform.Rotation = Angles.About(Vector3.UnitY, cameraAngle) * tilt;
        if (cameraComponent is not { } camera) return;
        camera.Transform.LocalPosition = new Vector3(0, (_realDistance - _animatedZoom) * moveZoom, 0);
        camera.FieldOfView = baseFOV / zoom;
    }

    private void TurnToCamera(SceneObject? text)
    {
        if (text == null || cameraComponent is not { } camera) return;
        // The camera may stand beyond a text that it still shows: what counts is which way it looks.
        if (Vector3.Dot(text.Transform.Forward, camera.Transform.Forward with { Y = 0 }) < 0)
            text.Transform.LocalRotation *= Angles.About(Vector3.UnitY, 180);
    }
}

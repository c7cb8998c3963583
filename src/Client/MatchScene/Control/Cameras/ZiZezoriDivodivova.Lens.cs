namespace Zendria.Client.MatchScene.Control.Cameras;

// Seen from far away, the pitch stays in the picture wherever the pivot goes: the lens shifts against it.
public sealed partial class ZiZezoriDivodivova
{
    private const float NearView = 14, FarView = 19;

    // For each unit ahead: what comes nearer would outgrow the picture, and what goes away would get lost in it.
    private const float StepBack = 0.036f;

    public bool keepsPitchInView { get; set; }

    private float PitchShare => keepsPitchInView ? Math.Clamp((_realDistance - NearView) / (FarView - NearView), 0, 1) : 0;

    private float StepBackFactor
    {
        get
        {
            var ahead = Vector3.Dot(Transform.Position, Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, cameraAngle)));
            return 1 + StepBack * PitchShare * ahead;
        }
    }

    private void ShiftLens()
    {
        if (!keepsPitchInView || cameraComponent is not { } camera) return;
        camera.LensShift = Vector2.Zero;
        var way = camera.WorldToViewport(Transform.Position) - camera.WorldToViewport(Vector3.Zero);
        camera.LensShift = new Vector2(way.X, way.Y) * PitchShare;
    }
}

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>Keeps a level picture upright before the camera.</summary>
internal sealed class CameraFacing : Component
{
    /// <summary>It stays on the ground, and only turns with the view.</summary>
    public bool IsFlat { get; set; }

    protected override void OnAfterFrame()
    {
        if (Camera.Current is not { } camera) return;
        Transform.Rotation = IsFlat ? Angles.About(Vector3.UnitY, Angles.Of(camera.Transform.Rotation).Y) : camera.FacingRotation;
    }
}

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>Keeps a level picture upright before the camera.</summary>
internal sealed class CameraFacing : Component
{
    protected override void OnAfterFrame()
    {
        if (Camera.Current is { } camera) Transform.Rotation = camera.FacingRotation;
    }
}

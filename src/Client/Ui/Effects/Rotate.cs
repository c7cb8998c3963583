namespace Zendria.Client.Ui.Effects;

/// <summary>Turns an object about the world's upright axis.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    protected override void OnFrame() => Transform.Rotation =
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, DegreesPerSecond * MathF.PI / 180 * App.Clock.Delta) * Transform.Rotation;
}

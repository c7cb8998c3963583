namespace Zendria.Client.Ui.Effects;

/// <summary>Turns an object about the world's upright axis.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    protected override void OnFrame() =>
        Transform.Rotation = Angles.About(Vector3.UnitY, DegreesPerSecond * App.Clock.Delta) * Transform.Rotation;
}

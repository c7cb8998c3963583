namespace Zendria.Client.Ui.Effects;

/// <summary>Turns a flat element clockwise.</summary>
public sealed class RectSpinner : Component
{
    /// <summary>In radians per second.</summary>
    public float speed { get; set; } = 2;

    protected override void OnFrame() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -speed * App.Clock.Delta);
}

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Where the intro's camera stands until a shot moves it: low at the side line.</summary>
public sealed class IntroCameraGenericController : Component
{
    public Vector3 initialPosition { get; set; } = new(8, 0.3f, 0);

    /// <summary>What it looks at.</summary>
    public Vector3 cameraTarget { get; set; }

    public void ResetToStart()
    {
        Transform.Position = initialPosition;
        Transform.LookAt(cameraTarget);
    }
}

namespace Zendria.Engine.Graphics3D;

/// <summary>The scene's sun, sky and ground, and where shadows fall. Without one, a friendly noon applies.</summary>
public sealed class SceneLight : Component
{
    /// <summary>Towards the sun.</summary>
    public Vector3 Direction { get; set; } = new(0.38f, 0.80f, -0.46f);

    public Color Sun { get; set; } = new(0.66f, 0.58f, 0.47f);

    public Color Sky { get; set; } = new(0.50f, 0.55f, 0.68f);

    public Color Ground { get; set; } = new(0.50f, 0.52f, 0.42f);

    /// <summary>What is left of the ground's colour in the shade.</summary>
    public Color Shade { get; set; } = new(0.50f, 0.60f, 0.70f);

    /// <summary>Shadows fall on this much level ground around the world's origin.</summary>
    public Vector2 ShadowArea { get; set; } = new(12, 19);

    protected override void OnRunningChanged(bool running) => World3D.Of(App).Lights.Set(this, running);
}

namespace Zendria.Client.MatchScene.Visuals.Effects;

/// <summary>A ring on the ground that turns, breathes, and springs back from a pulse. Its steps are those of a frame.</summary>
public sealed class RingRotator : Component
{
    private const float Still = 0.001f;

    /// <summary>Radians of breathing per second, which also sets how fast it turns.</summary>
    public float speed { get; set; } = 5;

    /// <summary>Degrees turned for each radian of breathing.</summary>
    public float rotationMultiplier { get; set; } = 10;

    public float sizeOscillation { get; set; } = 0.2f;

    public float initialScale { get; set; } = 1;

    public float prescale { get; set; } = 0.1f;

    public float phase { get; private set; }

    /// <summary>The pulse's size; 1 at rest.</summary>
    public float scaleMod { get; private set; } = 1;

    public float scaleMove { get; set; }

    public float scaleDamp { get; set; } = 0.85f;

    /// <summary>Lights up with the pulse.</summary>
    public MeshRenderer? glowObjectMesh { get; set; }

    public float minGlow { get; set; }

    /// <summary>The height above the parent.</summary>
    public float yValue { get; set; } = 0.01f;

    /// <summary>From 0, breathed out, to 1.</summary>
    public float lastScalePhase { get; private set; } = 1;

    public void SetRotation(float angle) => Transform.Rotation = Angles.About(Vector3.UnitY, angle);

    public void PulseRing(float force) => scaleMove += force;

    protected override void OnFirstFrame()
    {
        Transform.LocalPosition = new Vector3(0, yValue, 0);
        Transform.LocalScale = new Vector3(initialScale * prescale * scaleMod);
    }

    protected override void OnFrame()
    {
        Spring();
        if (glowObjectMesh is { } glow)
            glow.Material.Color = glow.Material.Color.WithAlpha(Math.Clamp((scaleMod - 1) * 5, minGlow, 1));
        phase += speed * App.Clock.Delta;
        Transform.LocalRotation *= Angles.About(Vector3.UnitY, speed * rotationMultiplier * App.Clock.Delta);
        var breath = MathF.Sin(phase);
        Transform.LocalScale = new Vector3((initialScale + sizeOscillation * (breath - 0.5f)) * prescale * scaleMod);
        lastScalePhase = breath * 0.5f + 0.5f;
    }

    private void Spring()
    {
        scaleMod += scaleMove;
        scaleMod = float.Lerp(scaleMod, 1, 1 - scaleDamp);
        if (MathF.Abs(scaleMod - 1) < Still) scaleMod = 1;
        scaleMove *= scaleDamp;
        if (MathF.Abs(scaleMove) < Still) (scaleMod, scaleMove) = (1, 0);
    }
}

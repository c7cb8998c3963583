namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Throws a soft shadow on the level ground: that of the capsules which a figure's bones or the given shapes fill.
/// Far cheaper than drawing the figure again, and as soft as a shadow should be.
/// </summary>
public sealed class ShadowCaster : Component
{
    /// <summary>Whose bones throw the shadow, or none for a rigid thing.</summary>
    public Animator? Animator { get; set; }

    public ShadowCapsule[] Capsules { get; set; } = [];

    /// <summary>How far the dim patch under the object reaches; 0 for none.</summary>
    public float ContactRadius { get; set; }

    protected override void OnRunningChanged(bool running) => World3D.Of(App).ShadowCasters.Set(this, running);
}

/// <summary>A round-ended bar. With a bone it is placed in the resting model and rides on that bone.</summary>
public readonly record struct ShadowCapsule(Vector3 From, Vector3 To, float Radius, int Bone = -1);

namespace Zendria.Engine.Graphics3D;

/// <summary>Shows a mesh that changes its shape: by the bones of an animator, by blend shapes, or both.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    private const float Full = 100f;

    /// <summary>How much of half the picture's height a unit has to fill to show more than the plain mesh can.</summary>
    private const float NearView = 0.3f;

    /// <summary>The same for a crowd, whose plain mesh is much plainer.</summary>
    private const float NearCrowdView = 0.1f;

    public Mesh? Mesh { get; set; }

    /// <summary>The same with more triangles, for views from near; may be missing.</summary>
    public Mesh? FinerMesh { get; set; }

    /// <summary>Whose bones move the mesh; found above this object unless set.</summary>
    public Animator? Animator { get; set; }

    /// <summary>The one bone that a mesh without a skin of its own rides on: hair on a head.</summary>
    public string? Bone { get; set; }

    /// <summary>Set when a <see cref="CrowdRenderer"/> draws this one together with its neighbours.</summary>
    internal bool IsPartOfCrowd { get; set; }

    /// <summary>The weights of the first four blend shapes, 0 to 1.</summary>
    internal Vector4 ShapeWeights { get; private set; }

    /// <summary>From 0 to 100.</summary>
    public float GetBlendShapeWeight(int shape) => ShapeWeights[shape] * Full;

    public void SetBlendShapeWeight(int shape, float weight) => 
        ShapeWeights = ShapeWeights.WithElement(shape, weight / Full);

    /// <summary>The finer mesh where the view is near enough to show it, else the plain one.</summary>
    internal Mesh Refine(Mesh plain, in ViewVolume volume) =>
        FinerMesh != null && volume.Magnify(Transform.Position) > (IsPartOfCrowd ? NearCrowdView : NearView) ? FinerMesh : plain;

    /// <summary>The bone that holds the whole mesh, or -1 when it bends or has none.</summary>
    internal int FindRigidBone() =>
        Bone != null ? Animator?.Model?.Skeleton?.Find(Bone) ?? -1 : Mesh?.Skin?.RigidBone ?? -1;

    protected override void OnCreated() => Animator ??= Object.GetComponentInParent<Animator>();
}

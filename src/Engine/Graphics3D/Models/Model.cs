namespace Zendria.Engine.Graphics3D;

/// <summary>What a model file holds: named parts, and for figures a skeleton with its clips.</summary>
public sealed class Model
{
    private readonly Dictionary<string, AnimationClip> _clips;

    public Model(string name, IReadOnlyList<ModelPart> parts, Skeleton? skeleton, IEnumerable<AnimationClip> clips)
    {
        (Name, Parts, Skeleton) = (name, parts, skeleton);
        _clips = clips.ToDictionary(clip => clip.Name);
    }

    public string Name { get; }

    public IReadOnlyList<ModelPart> Parts { get; }

    public Skeleton? Skeleton { get; }

    public IReadOnlyCollection<AnimationClip> Clips => _clips.Values;

    /// <summary>The capsules that throw the figure's shadow, found once from its parts.</summary>
    internal ShadowCapsule[] ShadowCapsules => field ??= ShadowFitter.Fit(this);

    public static Model Load(string path) => ModelReader.Read(path);

    /// <summary>The same model moved by the clips of another that has the same skeleton.</summary>
    public Model WithClipsOf(Model other)
    {
        if (Skeleton is not { } own || other.Skeleton is not { } foreign || !own.HasSameBones(foreign))
            throw new ArgumentException($"The clips of '{other.Name}' don't fit the bones of '{Name}'.");
        return new Model(Name, Parts, Skeleton, other.Clips);
    }

    /// <summary>The same model, whose figures show the parts of a finer one with the same skeleton when seen from near.</summary>
    public Model WithFinerParts(Model finer) =>
        new(Name, [.. Parts.Select(part => part with { FinerMesh = finer.FindPart(part.Name)?.Mesh })], Skeleton, Clips);

    /// <summary>
    /// Adds an object that shows the model: for figures with an animator, a shadow, and a skinned renderer for each
    /// part, all with materials of their own.
    /// </summary>
    public SceneObject Instantiate(SceneObject parent)
    {
        var root = parent.AddChild(Name);
        var animator = Skeleton == null ? null : root.AddComponent<Animator>(added => added.Model = this);
        foreach (var part in Parts) AddPart(root, part, animator);
        if (animator != null)
        {
            root.AddComponent<ShadowCaster>(shadow =>
                (shadow.Animator, shadow.Capsules, shadow.ContactRadius) = (animator, ShadowCapsules, 0.22f));
        }

        return root;
    }

    public AnimationClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    public ModelPart? FindPart(string name) => Parts.FirstOrDefault(part => part.Name == name);

    private static void AddPart(SceneObject root, ModelPart part, Animator? animator)
    {
        var child = root.AddChild(part.Name);
        if (animator != null)
        {
            child.AddComponent<SkinnedMeshRenderer>(added =>
                (added.Mesh, added.FinerMesh, added.Animator) = (part.Mesh, part.FinerMesh, animator));
            return;
        }

        child.AddComponent<MeshRenderer>(added => added.Mesh = part.Mesh);
        if (Matrix4x4.Decompose(part.Placement, out var scale, out var rotation, out var position))
            (child.Transform.LocalScale, child.Transform.LocalRotation, child.Transform.LocalPosition) = (scale, rotation, position);
    }
}

/// <param name="FinerMesh">The same for views from near, or none.</param>
public sealed record ModelPart(string Name, Mesh Mesh, Matrix4x4 Placement, Mesh? FinerMesh = null);

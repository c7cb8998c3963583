/*
 * Holds what ModelReader has read from a file and finds parts and clips by name.
 */
using System.Numerics;

namespace Zendria.Engine.Graphics3D;

/// <summary>What a model file holds: named parts, and for figures a skeleton with its clips.</summary>
public sealed class Model
{
    private readonly Dictionary<string, AnimationClip> _clips;

    public Model(string name, IReadOnlyList<ModelPart> parts, Skeleton? skeleton, IEnumerable<AnimationClip> clips)
    {
        (Name, Parts, Skeleton) = (name, parts, skeleton);
        // Clip names must be unique within a model, as ToDictionary throws on a duplicate.
        _clips = clips.ToDictionary(clip => clip.Name);
    }

    public string Name { get; }

    public IReadOnlyList<ModelPart> Parts { get; }

    public Skeleton? Skeleton { get; }

    public IReadOnlyCollection<AnimationClip> Clips => _clips.Values;

    public static Model Load(string path) => ModelReader.Read(path);

    /// <summary>
    /// Gives null for an unknown name; upper and lower case count as different.
    /// </summary>
    public AnimationClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    /// <summary>
    /// Part names may repeat, and then the first in the list wins.
    /// </summary>
    public ModelPart? FindPart(string name) => Parts.FirstOrDefault(part => part.Name == name);
}

public sealed record ModelPart(string Name, Mesh Mesh, Matrix4x4 Placement);

namespace Zendria.Engine.Graphics3D;

/// <summary>The bones of a model, parents before children.</summary>
public sealed class Skeleton
{
    private readonly string[] _names;
    private readonly int[] _parents;
    private readonly BonePose[] _rest;
    private readonly Matrix4x4[] _inverseBind;

    public Skeleton(string[] names, int[] parents, BonePose[] rest, Matrix4x4[] inverseBind)
    {
        for (var bone = 0; bone < parents.Length; bone++)
        {
            if (parents[bone] >= bone)
                throw new ArgumentException($"Bone '{names[bone]}' comes before its parent.");
        }

        _names = names;
        _parents = parents;
        _rest = rest;
        _inverseBind = inverseBind;
    }

    public int Count => _names.Length;

    public ReadOnlySpan<BonePose> Rest => _rest;

    public int ParentOf(int bone) => _parents[bone];

    /// <summary>The bone's number, or -1.</summary>
    public int Find(string name) => Array.IndexOf(_names, name);

    public bool HasSameBones(Skeleton other) => _names.SequenceEqual(other._names) && _parents.SequenceEqual(other._parents);

    /// <summary>From poses relative to the parent to matrices in the model's own space.</summary>
    public void ToModelSpace(ReadOnlySpan<BonePose> local, Span<Matrix4x4> result)
    {
        for (var bone = 0; bone < Count; bone++)
        {
            var matrix = local[bone].ToMatrix();
            result[bone] = _parents[bone] < 0 ? matrix : matrix * result[_parents[bone]];
        }
    }

    /// <summary>What moves a vertex from its place in the mesh to its place in the pose.</summary>
    public Matrix4x4 SkinMatrix(int bone, in Matrix4x4 posed) => _inverseBind[bone] * posed;
}

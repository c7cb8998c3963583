namespace Zendria.Engine.Scenes;

/// <summary>
/// Where an object is. The world is left-handed: y up, facing 0 looks along +z, facing 90 along +x.
/// Angles are in degrees.
/// </summary>
public partial class Transform
{
    private SceneObject? _object;
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _matrix;
    private bool _moved = true;

    public SceneObject Object => _object ?? throw new InvalidOperationException("This transform isn't part of an object yet.");

    public Transform? Parent => _object?.Parent?.Transform;

    /// <summary>From the parent's origin, which is the pivot if the parent is a rectangle.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set => Set(ref _localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => Set(ref _localRotation, value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Set(ref _localScale, value);
    }

    /// <summary>Turns about z, then x, then y. Reading gives the same turn, perhaps by other angles.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(_localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>From local to world coordinates, for row vectors.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (!_moved) return _matrix;
            _matrix = LocalMatrix;
            if (Parent is { } parent) _matrix *= parent.Matrix;
            _moved = false;
            return _matrix;
        }
    }

    private Matrix4x4 LocalMatrix
    {
        get
        {
            var matrix = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
            matrix.Translation = LocalPosition;
            return matrix;
        }
    }

    internal void Attach(SceneObject owner) => _object = owner;

    // Whoever is up to date has parents that are up to date; so below an outdated one all are outdated already.
    internal void MarkMoved()
    {
        if (_moved && !NeedsMark) return;
        _moved = true;
        OnMoved();
        if (_object == null) return;
        var children = _object.Children;
        for (var i = 0; i < children.Count; i++) children[i].Transform.MarkMoved();
    }

    private protected virtual bool NeedsMark => false;

    private protected virtual void OnMoved() { }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkMoved();
    }
}

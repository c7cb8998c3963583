namespace Zendria.Engine.Scenes;

/// <summary>A node of a scene's tree. Trees are built in code; children are drawn and searched in their order.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> _children = [];

    internal SceneObject(Scene scene, SceneObject? parent, string name, Transform transform)
    {
        Scene = scene;
        Name = name;
        Parent = parent;
        Transform = transform;
        transform.Attach(this);
        Siblings.Add(this);
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? true;
    }

    public string Name { get; set; }

    public Scene Scene { get; private set; }

    public Transform Transform { get; }

    /// <summary>The transform of an object in a flat tree.</summary>
    public RectTransform Rect =>
        Transform as RectTransform ?? throw new InvalidOperationException($"\"{Name}\" isn't part of a flat tree.");

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>Place among the siblings. Setting it moves the object; numbers beyond the end mean the end.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    public bool IsDestroyed { get; private set; }

    private List<SceneObject> Siblings => Parent?._children ?? Scene.RootList;

    /// <summary>Adds a child of the same kind as this object: a rectangle below a rectangle.</summary>
    public SceneObject AddChild(string name) =>
        new(Scene, this, name, Transform is RectTransform ? new RectTransform() : new Transform());

    /// <summary>Moves the object to the end of another parent's children, or of the scene's roots.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new ArgumentException($"\"{Name}\" can't go below itself.", nameof(parent));
        var pose = Transform.WorldPose;
        Siblings.Remove(this);
        Parent = parent;
        if (parent != null) MoveTo(parent.Scene);
        Siblings.Add(this);
        Transform.MarkMoved();
        if (keepWorld) Transform.WorldPose = pose;
        RefreshActive();
    }

    /// <summary>Lifts the object out of its scene, so that it lives until it is destroyed.</summary>
    public void KeepAcrossScenes()
    {
        SetParent(null);
        Scene.RootList.Remove(this);
        MoveTo(Scene.App.Scenes.Lasting);
        Scene.RootList.Add(this);
    }

    /// <summary>Ends the object, its components and everything below it, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        End();
        Siblings.Remove(this);
    }

    private void End()
    {
        IsDestroyed = true;
        foreach (var component in _components.ToArray()) component.End();
        foreach (var child in _children.ToArray())
            if (!child.IsDestroyed) child.End();
    }

    private void MoveTo(Scene scene)
    {
        Scene = scene;
        foreach (var child in _children) child.MoveTo(scene);
    }
}

namespace Zendria.Engine.Scenes;

/// <summary>
/// A tree that can be made again and again: its builder fills each new object. The copy's components are created
/// when the tree is complete; a builder that deactivates its object leaves them for the first activation.
/// </summary>
public sealed class Template(string name, Action<SceneObject> build)
{
    public SceneObject Instantiate(SceneObject parent) => Make(parent.Scene, parent);

    public SceneObject Instantiate(Scene scene) => Make(scene, null);

    /// <summary>Makes a copy and returns its component of this type.</summary>
    public T Instantiate<T>(SceneObject parent) where T : class => PartOf<T>(Make(parent.Scene, parent));

    /// <inheritdoc cref="Instantiate{T}(SceneObject)"/>
    public T Instantiate<T>(Scene scene) where T : class => PartOf<T>(Make(scene, null));

    private T PartOf<T>(SceneObject made) where T : class =>
        made.GetComponentInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The template \"{name}\" has no {typeof(T).Name}.");

    private SceneObject Make(Scene scene, SceneObject? parent)
    {
        var made = parent?.AddChild(name) ?? scene.Add(name);
        scene.App.Lifecycle.Build(made, build);
        return made;
    }
}

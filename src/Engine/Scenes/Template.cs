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
    /// <param name="parent">What the copy becomes a child of.</param>
    /// <param name="place">Gives the copy its place and size before its components are created.</param>
    public T Instantiate<T>(SceneObject parent, Action<SceneObject>? place = null) where T : class =>
        PartOf<T>(Make(parent.Scene, parent, place));

    /// <summary>Makes a copy and returns its component of this type.</summary>
    public T Instantiate<T>(Scene scene) where T : class => PartOf<T>(Make(scene, null));

    private T PartOf<T>(SceneObject made) where T : class =>
        made.GetComponentInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The template \"{name}\" has no {typeof(T).Name}.");

    private SceneObject Make(Scene scene, SceneObject? parent, Action<SceneObject>? place = null)
    {
        var made = parent?.AddChild(name) ?? scene.Add(name);
        scene.App.Lifecycle.Build(made, build + place);
        return made;
    }
}

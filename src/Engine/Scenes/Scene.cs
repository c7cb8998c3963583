namespace Zendria.Engine.Scenes;

public sealed class Scene
{
    private readonly List<SceneObject> _roots = [];

    internal Scene(GameApp app) => App = app;

    public GameApp App { get; }

    public IReadOnlyList<SceneObject> Roots => _roots;

    internal List<SceneObject> RootList => _roots;

    public SceneObject Add(string name) => new(this, null, name, new Transform());

    /// <summary>Adds the root of a flat tree: everything below it is a rectangle too.</summary>
    public SceneObject AddRect(string name) => new(this, null, name, new RectTransform());

    /// <summary>Finds an object, active or not, by its path from the root, such as "/Stadium/Goal".</summary>
    public SceneObject? FindPath(string path)
    {
        var names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        SceneObject? found = null;
        foreach (var name in names)
        {
            found = (found?.Children ?? _roots).FirstOrDefault(child => child.Name == name);
            if (found == null) return null;
        }
        return found;
    }

    /// <summary>The first component of this type on an active object.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var root in _roots)
            if (root.ActiveSelf && root.GetComponentInChildren<T>() is { } found) return found;
        return null;
    }

    internal void Clear()
    {
        foreach (var root in _roots.ToArray()) root.Destroy();
    }
}

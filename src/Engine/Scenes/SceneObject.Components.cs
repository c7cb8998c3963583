/*
 * Keeps an object's components in the order they were added and finds them by type, which may be
 * an interface. Searches downwards go depth first, an object's own components before its
 * children's. AddComponent asks the lifecycle to create a component only on an active object;
 * otherwise RefreshActive does so on activation.
 */
namespace Zendria.Engine.Scenes;

public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];

    public IReadOnlyList<Component> Components => _components;

    /// <summary>Adds a component. <paramref name="configure"/> runs before the component is created.</summary>
    public T AddComponent<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T();
        component.Attach(this);
        _components.Add(component);
        // The component is attached and listed by now, so the callback can reach its object and
        // the other components.
        configure?.Invoke(component);
        if (ActiveInHierarchy) Scene.App.Lifecycle.Create(component);
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>Looks here, then below, on active objects only unless told otherwise.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in _children)
        {
            // Skips the whole branch, active grandchildren included. The object where the search
            // starts isn't tested itself.
            if (!includeInactive && !child.ActiveSelf) continue;
            if (child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    /// <summary>Looks here, then upwards.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var above = this; above != null; above = above.Parent)
            if (above.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>All components of this type here and below, in tree order.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        // A new list for each call, so callers such as RefreshActive can walk it while components
        // come and go.
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>
    /// Only takes it off the list. SceneObject.End walks a copy, so removal during that walk is
    /// harmless.
    /// </summary>
    internal void Remove(Component component) => _components.Remove(component);

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        foreach (var component in _components)
            if (component is T match) found.Add(match);
        foreach (var child in _children)
            if (includeInactive || child.ActiveSelf) child.Collect(found, includeInactive);
    }
}

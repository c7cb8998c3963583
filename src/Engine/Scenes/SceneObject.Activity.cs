namespace Zendria.Engine.Scenes;

public sealed partial class SceneObject
{
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>An inactive object and all below it get no frames and no events, and their routines end.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed) return;
        ActiveSelf = active;
        RefreshActive();
    }

    private void RefreshActive()
    {
        var active = ActiveSelf && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy) return;
        // First the whole tree knows, then the components hear of it: they may look at each other.
        SpreadActive(active);
        var components = GetComponentsInChildren<Component>(includeInactive: true);
        if (active) Scene.App.Lifecycle.Build(components, CreateNew);
        foreach (var component in components) component.Refresh();
    }

    private static void CreateNew(List<Component> components)
    {
        foreach (var component in components)
            if (!component.IsCreated && component.Object.ActiveInHierarchy) component.App.Lifecycle.Create(component);
    }

    private void SpreadActive(bool active)
    {
        ActiveInHierarchy = active;
        foreach (var child in _children)
            if (child.ActiveSelf) child.SpreadActive(active);
    }
}

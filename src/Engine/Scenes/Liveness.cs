namespace Zendria.Engine.Scenes;

public static class Liveness
{
    /// <summary>The component, or null once it was destroyed. For references that may outlive a scene.</summary>
    public static T? OrNone<T>(this T? component) where T : Component => component is { IsDestroyed: false } ? component : null;

    /// <summary>The object, or null once it was destroyed. For references that may outlive a scene.</summary>
    public static SceneObject? OrNone(this SceneObject? target) => target is { IsDestroyed: false } ? target : null;
}

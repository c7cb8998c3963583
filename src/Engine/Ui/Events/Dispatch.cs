namespace Zendria.Engine.Ui;

internal static class Dispatch
{
    /// <summary>The nearest object, from here upwards, with a running component of this kind.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        for (var node = from; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsRunning) return node;
        }
        return null;
    }

    /// <summary>Tells every component of this kind on the object. A failure is logged and stops nothing.</summary>
    public static void Tell<T, TData>(SceneObject? target, TData data, Action<T, TData> tell) where T : class
    {
        if (target == null || target.IsDestroyed) return;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T handler && components[i].IsRunning) Call(handler, data, tell);
    }

    public static void ToNearest<T, TData>(SceneObject? from, TData data, Action<T, TData> tell) where T : class =>
        Tell(FindHandler<T>(from), data, tell);

    public static void Call<T, TData>(T handler, TData data, Action<T, TData> tell)
    {
        try
        {
            tell(handler, data);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}

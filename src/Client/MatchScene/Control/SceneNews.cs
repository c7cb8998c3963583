namespace Zendria.Client.MatchScene.Control;

/// <summary>Tells listeners. One panel that fails must not keep the news from the others, nor stop the match.</summary>
internal static class SceneNews
{
    public static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(listener);
    }

    public static void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(news));
    }

    public static void Tell<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(first, second));
    }

    public static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}

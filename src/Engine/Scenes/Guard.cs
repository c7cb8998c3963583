namespace Zendria.Engine.Scenes;

/// <summary>Runs a callback so that its failure is logged and stops nothing else.</summary>
internal static class Guard
{
    public static void Run<T>(T target, Action<T> callback) => Run(target, callback, static (t, call) => call(t));

    public static void Run<T, TValue>(T target, TValue value, Action<T, TValue> callback)
    {
        try
        {
            callback(target, value);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}

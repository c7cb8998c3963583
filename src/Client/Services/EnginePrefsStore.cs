using Zendria.Engine.Storage;

namespace Zendria.Client.Services;

/// <summary>
/// A part of the app's preferences. Other threads may write too: their values wait for the next
/// <see cref="MainThreadUpdate"/>.
/// </summary>
public sealed class EnginePrefsStore(string storeName) : IKeyValueStore(storeName)
{
    /// <summary>Also the lock of itself and of the flag below.</summary>
    private static readonly Queue<(string Key, string Value)> s_writeValueQueue = new();

    private static bool s_shouldSave = true;

    private readonly string _prefix = storeName.Length > 0 ? storeName + "_" : "";

    private static PrefStore Store => GameApp.Current.Prefs;

    /// <summary>Writes what other threads have left. Called once per frame.</summary>
    public static void MainThreadUpdate()
    {
        lock (s_writeValueQueue)
        {
            while (s_writeValueQueue.TryDequeue(out var write)) Store.Set(write.Key, write.Value);

            if (s_shouldSave)
            {
                s_shouldSave = false;
                Store.Flush();
            }
        }
    }

    public override bool HasValue(string key) => Store.Has(_prefix + key);

    public override string GetValue(string key, string fallback) => Store.Get(_prefix + key, fallback);

    public override void SetValue(string key, string value)
    {
        if (MainThread.IsCurrent)
        {
            Store.Set(_prefix + key, value);
            return;
        }

        lock (s_writeValueQueue)
        {
            s_writeValueQueue.Enqueue((_prefix + key, value));
        }
    }

    public override bool Save()
    {
        if (MainThread.IsCurrent)
        {
            Store.Flush();
            return true;
        }

        lock (s_writeValueQueue)
        {
            s_shouldSave = true;
        }

        return true;
    }
}

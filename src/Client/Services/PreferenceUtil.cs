/*
 * Adds a factory to Util that wraps a named EnginePrefsStore as an IKeyValueStore.
 */
namespace Zendria.Client.Services;

public static class PreferenceUtil
{
    extension(Util)
    {
        public static IKeyValueStore ConstructPrefsStore(string name) => new EnginePrefsStore(name);
    }
}

/*
 * Lets callers get a named key-value store through Util.
 */
namespace Zendria.Client.Foundation;

public static class PreferenceUtil
{
    extension(Util)
    {
        public static IKeyValueStore ConstructPrefsStore(string name) => new EnginePrefsStore(name);
    }
}

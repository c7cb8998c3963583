/*
 * Stands in for a store where nothing persists: reads yield the caller's fallback, writes vanish
 * and Save reports success.
 */
namespace Zendria.Client.Services;

/// <summary>Keeps nothing.</summary>
public sealed class DummyPrefsStore : IKeyValueStore
{
    public override bool HasValue(string key) => false;

    public override string GetValue(string key, string fallback) => fallback;

    public override void SetValue(string key, string value)
    {
    }

    public override bool Save() => true;
}

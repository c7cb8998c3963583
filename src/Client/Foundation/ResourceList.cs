namespace Zendria.Client.Foundation;

/// <summary>Resources of one kind by path. Each is loaded when it is first asked for, and kept.</summary>
public sealed class ResourceList<T>(string kind)
    where T : class
{
    private readonly OrderedDictionary<string, Lazy<T>> _resources = new(StringComparer.Ordinal);

    /// <param name="path">Without extension. Each path can be listed once.</param>
    public void Add(string path, Func<T> load) => _resources.Add(path, new Lazy<T>(load));

    public bool Has(string path) => _resources.ContainsKey(path);

    public T? Get(string path, bool emitWarning)
    {
        if (_resources.TryGetValue(path, out var resource)) return resource.Value;

        if (emitWarning) EngineLog.Warning($"[RW] {kind} not found for '{path}'");

        return null;
    }

    /// <summary>Can run on a thread of its own. What is broken fails again for whoever asks for it.</summary>
    public void LoadAll(Action<T>? use = null)
    {
        foreach (var resource in _resources.Values)
        {
            var loaded = resource.Value;
            use?.Invoke(loaded);
        }
    }

    /// <summary>The paths below a folder that match, in the order of the list.</summary>
    public IReadOnlyList<string> Search(string basePath, string searchPattern)
    {
        var pattern = PathPattern.Below(basePath, searchPattern);
        return [.. _resources.Keys.Where(path => pattern.IsMatch(path))];
    }
}

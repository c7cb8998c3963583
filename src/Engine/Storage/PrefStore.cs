using System.Text.Json;

namespace Zendria.Engine.Storage;

/// <summary>Named texts that outlive the app. For the main thread only. Without a file they live in memory.</summary>
public sealed class PrefStore(string? file = null)
{
    private readonly Dictionary<string, string> _values = Load(file);
    private bool _changed;

    public bool Has(string key) => _values.ContainsKey(key);

    public string Get(string key, string fallback = "") => _values.GetValueOrDefault(key, fallback);

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out var known) && known == value) return;
        _values[key] = value;
        _changed = true;
    }

    public void Delete(string key) => _changed |= _values.Remove(key);

    public void DeleteAll()
    {
        _changed |= _values.Count > 0;
        _values.Clear();
    }

    /// <summary>Writes what has changed. A failure is logged, and the next flush tries again.</summary>
    public void Flush()
    {
        if (!_changed || file == null) return;
        try
        {
            SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(_values));
            _changed = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(failure);
        }
    }

    private static Dictionary<string, string> Load(string? file)
    {
        if (file == null || !File.Exists(file)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file)) ?? [];
        }
        catch (JsonException)
        {
            EngineLog.Error($"The preferences in {file} can't be read. They are kept as {file}.damaged.");
            File.Move(file, file + ".damaged", overwrite: true);
            return [];
        }
    }
}

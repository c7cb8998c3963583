using System.Runtime.ExceptionServices;
using System.Text.Json;

namespace Zendria.Engine.Storage;

/// <summary>Named texts that outlive the app. For the main thread only. Without a file they live in memory.</summary>
public sealed class PrefStore
{
    private readonly Dictionary<string, string> _values = [];
    private readonly string? _file;
    // Or a player whose folder is read-only would learn of it only when he has set everything up.
    private bool _changed = true;
    private bool _hasFailed;
    private bool _isFailureTaken;
    private bool _isLost;
    private bool _isLoaded;

    public PrefStore(string? file = null)
    {
        _file = file;
        try
        {
            Load();
        }
        catch (Exception failure) when (IsOfFiles(failure))
        {
            Fail(failure);
        }
    }

    /// <summary>Each flush begins with it: what the values can't do without is stored before them.</summary>
    public event Action? Flushing;

    /// <summary>Reads what is stored, unless that is done. Until it succeeds nothing is written: the file may be whole.</summary>
    /// <returns>Whether there are new values now.</returns>
    /// <exception cref="IOException">Another program has the file and its copy. <see cref="UnauthorizedAccessException"/>: the user may not read them.</exception>
    public bool Load()
    {
        if (_isLoaded || _file == null) return false;
        foreach (var (key, value) in Find(_file)) _values[key] = value;
        _hasFailed = _isFailureTaken = false;
        return _isLoaded = true;
    }

    public IEnumerable<string> Keys => _values.Keys;

    public bool Has(string key) => _values.ContainsKey(key);

    public string Get(string key, string fallback = "") => _values.GetValueOrDefault(key, fallback);

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out var known) && known == value) return;
        _values[key] = value;
        _changed = true;
    }

    public void Delete(string key) => _changed |= _values.Remove(key);

    public void DeleteAll(Predicate<string>? isKept = null)
    {
        foreach (var key in _values.Keys)
            if (isKept?.Invoke(key) != true) Delete(key);
    }

    /// <summary>A store without any values takes those of another one's file.</summary>
    public void BeginLike(string file, Predicate<string> isWanted)
    {
        if (_values.Count > 0) return;
        foreach (var (key, value) in new PrefStore(file)._values)
            if (isWanted(key)) Set(key, value);
    }

    /// <summary>Writes what has changed. After a failure the next flush tries again.</summary>
    public void Flush()
    {
        Flushing?.Invoke();
        if (!_changed || !_isLoaded || _file == null) return;
        try
        {
            var content = JsonSerializer.SerializeToUtf8Bytes(_values);
            SafeFile.Write(_file, content);
            // Never older than the file: what was deleted must not come back from it.
            SafeFile.Write(CopyOf(_file), content);
            _changed = _hasFailed = _isFailureTaken = false;
        }
        catch (Exception failure) when (IsOfFiles(failure))
        {
            Fail(failure);
        }
    }

    /// <returns>True once, when the values can't be read or written: they live in memory.</returns>
    public bool TakeFailure()
    {
        if (!_hasFailed || _isFailureTaken) return false;
        return _isFailureTaken = true;
    }

    private static string CopyOf(string file) => file + ".copy";

    /// <returns>True once, when there were values, but neither they nor their copy could be read.</returns>
    public bool TakeLoss()
    {
        var isLost = _isLost;
        _isLost = false;
        return isLost;
    }

    private Dictionary<string, string> Find(string file)
    {
        Exception? obstacle = null;
        foreach (var place in (string[])[file, CopyOf(file)])
        {
            try
            {
                if (Read(place) is not { } values) continue;
                if (place != file) EngineLog.Warning("The preferences are those of their copy.");
                _isLost = false;
                return values;
            }
            catch (Exception failure) when (IsOfFiles(failure))
            {
                obstacle = failure;
            }
        }
        if (obstacle != null) ExceptionDispatchInfo.Throw(obstacle);
        return [];
    }

    /// <returns>None when there is no such file, or nothing in it that makes sense.</returns>
    private Dictionary<string, string>? Read(string file)
    {
        if (SafeFile.Read(file) is not { } content) return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(content) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            EngineLog.Error($"The preferences in {file} can't be read. They are kept as {file}.damaged.");
            File.Move(file, file + ".damaged", overwrite: true);
            _isLost = true;
            return null;
        }
    }

    private void Fail(Exception failure)
    {
        if (!_hasFailed) EngineLog.Warning("The preferences can't be stored: " + failure.Message);
        _hasFailed = true;
    }

    private static bool IsOfFiles(Exception failure) => failure is IOException or UnauthorizedAccessException;
}

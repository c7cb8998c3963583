using System.Diagnostics.CodeAnalysis;
using Zendria.Engine.Storage;

namespace Zendria.Client.Services;

/// <summary>All preferences by name. For the main thread only.</summary>
public sealed partial class SettingsManager
{
    public const uint VIS_HIDDEN = 0;
    public const uint VIS_FRONT_END = 1;
    public const uint VIS_INGAME = 2;
    public const uint VIS_HIDE_ON_DESKTOP = 4;
    public const uint VIS_HIDE_ON_MOBILE = 8;

    private const string UnknownBranch = "UNKNOWN";

    private static SettingsManager? s_instance;

    private readonly PrefStore _store;
    private readonly string _globalPrefix;
    private readonly List<Preference> _preferences = [];
    private readonly Dictionary<string, Preference> _prefMap = [];
    private readonly Dictionary<string, MultiVal> _backupValues = [];

    public SettingsManager(PrefStore store, string branch)
    {
        _store = store;
        _globalPrefix = branch + ".";
        SettingDefaults.Init(this);
        Load();
    }

    /// <summary>Made at first use, from the running app's store. Setting none makes it anew.</summary>
    [AllowNull]
    public static SettingsManager Instance
    {
        get => s_instance ??= new SettingsManager(GameApp.Current.Prefs, Host?.Branch ?? UnknownBranch);
        set => s_instance = value;
    }

    /// <summary>The front end's hub, once it is there.</summary>
    public static IPreferenceHost? Host { get; set; }

    /// <summary>In the order of registration.</summary>
    public IReadOnlyList<Preference> AllPreferences => _preferences;

    /// <summary>A key that nobody has registered becomes a text preference.</summary>
    public Preference this[string key] => _prefMap.GetValueOrDefault(key) ?? Create(key);

    public void PutPreference(Preference p)
    {
        _prefMap.Add(p.Path, p);
        _preferences.Add(p);
    }

    public bool Load()
    {
        foreach (var preference in _preferences) LoadValue(preference);

        return true;
    }

    public bool Save()
    {
        foreach (var preference in _preferences) _store.Set(_globalPrefix + preference.Path, preference.AsString);

        _store.Flush();
        return true;
    }

    public void BackupSettings()
    {
        _backupValues.Clear();
        foreach (var preference in _preferences) _backupValues.Add(preference.Path, new MultiVal(preference));
    }

    public void RestoreBackup()
    {
        foreach (var (key, value) in _backupValues) _prefMap[key].SetTo(value);
    }

    /// <summary>Empties every preference whose key begins like this.</summary>
    public void ClearSubtree(string prefix)
    {
        foreach (var preference in _preferences.Where(p => p.Path.StartsWith(prefix, StringComparison.Ordinal)))
            preference.AsString = "";
    }

    /// <summary>Forgets all that the app has stored. The defaults are not saved until the caller does.</summary>
    /// <param name="isKept">What outlasts it, by its full key.</param>
    public void FactoryReset(Predicate<string>? isKept = null)
    {
        _store.DeleteAll(isKept);
        Load();
    }

    /// <summary>The settings rows call this after each change. Whoever keeps copies of values reads them again.</summary>
    [SuppressMessage("Performance", "CA1822", Justification = "Called like every other operation of the settings.")]
    public void NotifyUpdate()
    {
    }

    private Preference Create(string key)
    {
        var dot = key.LastIndexOf('.');
        var (category, tag) = dot > 0 ? (key[..dot], key[(dot + 1)..]) : ("", key);
        var note = _store.Has(_globalPrefix + key) ? "the store held a value" : "empty value";
        // What is kept for each server ends with its name, which nobody knows in advance.
        if (!key.Contains('@')) EngineLog.Warning($"Creating a new preference '{tag}', should add this to defaults. ({note})");

        // What is stored is the value and not the default: a factory reset must not bring it back.
        var preference = new Preference(category, tag, tag, VIS_HIDDEN, "", MultiValType.String);
        LoadValue(preference);
        PutPreference(preference);
        return preference;
    }

    private void LoadValue(Preference preference)
    {
        preference.ResetToDefault();
        if (_store.Has(_globalPrefix + preference.Path)) preference.LoadText(_store.Get(_globalPrefix + preference.Path));
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Zendria.Client.Services.Localisation;

/// <summary>The texts of the current language. There is one for the whole run; it outlives its scene.</summary>
public sealed partial class LocMan : Component
{
    private static LocMan? s_instance;

    private readonly List<LocalizationListener> _listeners = [];
    private Dictionary<string, string> _entries = [];
    private LanguageEntry? _language;

    /// <summary>Sees to it that its texts follow the language.</summary>
    public interface LocalizationListener
    {
        void UpdateLocalization(LocMan loc);
    }

    public static LocMan? Instance => s_instance.OrNone();

    public IReadOnlyList<LanguageEntry> LanguageEntries { get; set; } = Languages.All;

    /// <summary>The language to start with.</summary>
    public string DefaultLanguageTag { get; set; } = Languages.DefaultTag;

    public string LanguageTag => _language?.Tag ?? "";

    public string LanguageName => _language?.LanguageName ?? "";

    public static string Get(string key) => TryGetInstance(out var loc) ? loc.InstGet(key) : "LOC_500";

    public static string Format(string key, params object?[] args) =>
        TryGetInstance(out var loc) ? loc.InstFormat(key, args) : "LOC_501";

    /// <summary>A number with a fraction. Not by the culture, in which files and the backend get their numbers, too.</summary>
    public static string FormatFraction(float number, string format) =>
        number.ToString(format, CultureInfo.InvariantCulture).Replace(".", Instance?._language?.DecimalSeparator ?? ".");

    public static bool Contains(string key) => TryGetInstance(out var loc) && loc._entries.ContainsKey(key);

    public static int PluralFormsCountFor(PluralForm rule) => PluralRules.CountFor(rule);

    public static int PluralFormFor(long n, PluralForm rule) => PluralRules.FormFor(n, rule);

    public string InstGet(string key) => _entries.GetValueOrDefault(key) ?? $"!!! {key} !!!";

    /// <summary>How many keys begin with a prefix: that is how numbered texts are counted.</summary>
    public int CountPrefixed(string prefix) =>
        _entries.Keys.Count(key => key.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>Keeps the current language when the wanted one can't be used.</summary>
    public void SetLanguage(string tag)
    {
        if (tag == LanguageTag) return;

        if (LanguageEntries.FirstOrDefault(entry => entry.Tag == tag) is not { } language)
        {
            EngineLog.Error($"Language '{tag}' not found, keeping '{DefaultLanguageTag}'");
            return;
        }

        if (!Load(language)) return;

        foreach (var listener in _listeners.ToArray()) listener.UpdateLocalization(this);

        EngineLog.Info($"Language changed to '{tag}'");
    }

    /// <summary>Tells the listener at once, and again whenever the language changes.</summary>
    public void RegisterListener(LocalizationListener listener)
    {
        if (!_listeners.Contains(listener))
        {
            _listeners.Add(listener);
            listener.UpdateLocalization(this);
        }
    }

    public void UnregisterListener(LocalizationListener listener) => _listeners.Remove(listener);

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }

        s_instance = this;
        Object.KeepAcrossScenes();
        if (DefaultLanguageTag.Length > 0) SetLanguage(DefaultLanguageTag);
    }

    private static bool TryGetInstance([NotNullWhen(true)] out LocMan? loc)
    {
        loc = Instance;
        if (loc is null) EngineLog.Error("LocalizationManager is not yet created, this shouldn't happen.");

        return loc is not null;
    }

    private bool Load(LanguageEntry language)
    {
        var file = TextAssets.Source.Find(language.DataFile);
        var name = file?.Name ?? language.DataFile;
        var entries = LanguageFile.Read(name, file?.Text ?? "");
        if (entries.Count == 0)
        {
            EngineLog.Error(
                $"Language file '{name}' is either empty, or no usable lines were found, can't use it as a language file.");
            return false;
        }

        _entries = TieLetters(entries, language);
        _phrases = TieLetters(ReadPhrases(language), language);
        _language = language;
        SetGroupSeparator(language.GroupSeparator);
        EngineLog.Info(
            $"Language '{LanguageName}' ({LanguageTag}) loaded, with total of {entries.Count} entries.");
        return true;
    }

    // No line may end in a word of one letter: it stays with the next word.
    private static Dictionary<string, string> TieLetters(Dictionary<string, string> texts, LanguageEntry language) => language.TiedLetters.Length == 0
        ? texts
        : texts.ToDictionary(static text => text.Key, text => Regex.Replace(text.Value, $@"\b([{language.TiedLetters}])\x20", $"$1{Languages.NoBreakSpace}", RegexOptions.IgnoreCase));

    // Nothing else of the culture changes: files and the backend get their numbers in it, too.
    private static void SetGroupSeparator(string separator)
    {
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = separator;
        CultureInfo.CurrentCulture = culture;
    }

    /// <param name="Tag">What selects the language.</param>
    /// <param name="LanguageName">What the user reads.</param>
    /// <param name="DataFile">The text asset with the texts.</param>
    /// <param name="PhraseBook">The text asset with what the backend may say; none for its own language.</param>
    /// <param name="GroupSeparator">Stands between the thousands of a large number.</param>
    /// <param name="DecimalSeparator">Stands before a fraction.</param>
    /// <param name="Quotes">Stand before and after a name.</param>
    /// <param name="TiedLetters">Words of one letter after which no line ends.</param>
    public sealed record LanguageEntry(
        string Tag, string LanguageName, PluralForm PluralRules, string DataFile, string? PhraseBook = null,
        string GroupSeparator = ",", string DecimalSeparator = ".", string Quotes = "\"\"", string TiedLetters = "");
}

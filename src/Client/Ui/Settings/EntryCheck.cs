/*
 * Guards rows against entries they can't show, by type first and then by whether a preference is
 * present. A wrong type raises ArgumentException; a right type with a misplaced or missing
 * preference raises ArgumentNullException, which a handler for ArgumentException catches as well.
 */
namespace Zendria.Client.Ui.Settings;

/// <summary>Refuses entries that don't suit a row.</summary>
internal static class EntryCheck
{
    public static void ExpectPlain(this SettingsEntry entry, SettingsEntry.Type type, string name)
    {
        ExpectType(entry, type, name);
        if (entry.MyPreference is not null) throw Misfit($"SettingsManager.Preference must NOT be set for {name} entry");
    }

    public static SettingsManager.Preference ExpectPreference(this SettingsEntry entry, SettingsEntry.Type type, string name)
    {
        ExpectType(entry, type, name);
        return entry.MyPreference ?? throw Misfit($"SettingsManager.Preference must be set for {name} entry");
    }

    private static void ExpectType(SettingsEntry entry, SettingsEntry.Type type, string name)
    {
        if (entry.MyType != type) throw new ArgumentException($"Setting entry is not a {name}");
    }

    /// <summary>
    /// The parameter name stays null so that the message stands alone, with no parameter added to
    /// it.
    /// </summary>
    private static ArgumentNullException Misfit(string message) => new(null, message);
}

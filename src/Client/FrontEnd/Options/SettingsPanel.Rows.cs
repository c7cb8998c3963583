using Zendria.Client.Ui.Settings;

namespace Zendria.Client.FrontEnd.Options;

public sealed partial class SettingsPanel
{
    /// <summary>The rows of a category below its title; none at all for an empty one.</summary>
    public static List<SettingsEntry> ConstructCategory(Category category, bool endSpacer, IReadOnlySet<string> exclusions)
    {
        if (category.EntryPaths.Count == 0) return [];
        var settings = SettingsManager.Instance;
        List<SettingsEntry> entries =
        [
            SettingsEntry.Title(category.FrontEndName),
            .. category.EntryPaths.Where(path => !exclusions.Contains(path)).Select(path => SettingsEntry.Preference(settings[path])),
        ];
        if (endSpacer) entries.Add(SettingsEntry.Spacer());
        return entries;
    }
}

namespace Zendria.Client.FrontEnd.Options;

public sealed partial class SettingsPanel
{
    /// <summary>The preferences whose keys begin alike, as far as a list shows them.</summary>
    public sealed class Category
    {
        /// <param name="subPath">With its dot, such as "audio.".</param>
        /// <param name="frontEndName">The title, in the player's language.</param>
        /// <param name="flagsOn">What a preference's flags must all have.</param>
        /// <param name="flagsOff">What they must not have any of.</param>
        public Category(string subPath, string frontEndName, uint flagsOn, uint flagsOff)
        {
            (Path, FrontEndName) = (subPath, frontEndName);
            EntryPaths =
            [
                .. SettingsManager.Instance.AllPreferences
                    .Where(preference => preference.Path.StartsWith(subPath, StringComparison.Ordinal) && IsShown(preference.Flags))
                    .Select(preference => preference.Path),
            ];

            bool IsShown(uint flags) => flags != SettingsManager.VIS_HIDDEN && (flags & flagsOn) == flagsOn && (flags & flagsOff) == 0;
        }

        public string Path { get; }

        public string FrontEndName { get; }

        /// <summary>Full keys, in the order of registration.</summary>
        public IReadOnlyList<string> EntryPaths { get; }
    }
}

/*
 * Gives a MultiVal the identity it needs in SettingsManager: a key, a label, visibility flags and
 * a list of options. Every public constructor first runs the private one for the identity and then
 * calls the Declare overload that fits its default and limits. Path is both the manager's lookup
 * key and, after the branch prefix, the key in the store.
 */
namespace Zendria.Client.Services;

public sealed partial class SettingsManager
{
    /// <summary>A value with a name, a label and a place in the settings lists.</summary>
    public sealed class Preference : MultiVal
    {
        private readonly List<(string FrontEndName, MultiVal Value)> _options = [];

        /// <summary>
        /// Sets no limits, so typed assignments of any type are accepted; the overloads below hold
        /// later ones to the declared type and limits.
        /// </summary>
        public Preference(
            string category, string tag, string frontEndName, uint visibility, string defaultValue, MultiValType valType)
            : this(category, tag, frontEndName, visibility) => Declare(valType, defaultValue);

        public Preference(string category, string tag, string frontEndName, uint visibility, int defaultValue, int min, int max)
            : this(category, tag, frontEndName, visibility) => Declare(defaultValue, min, max);

        public Preference(string category, string tag, string frontEndName, uint visibility, long defaultValue, long min, long max)
            : this(category, tag, frontEndName, visibility) => Declare(defaultValue, min, max);

        public Preference(string category, string tag, string frontEndName, uint visibility, float defaultValue, float min, float max)
            : this(category, tag, frontEndName, visibility) => Declare(defaultValue, min, max);

        public Preference(string category, string tag, string frontEndName, uint visibility, double defaultValue, double min, double max)
            : this(category, tag, frontEndName, visibility) => Declare(defaultValue, min, max);

        /// <summary>
        /// The length limits later AsString assignments; the default itself isn't cut.
        /// </summary>
        public Preference(string category, string tag, string frontEndName, uint visibility, string defaultValue, int maximumLength)
            : this(category, tag, frontEndName, visibility) => Declare(defaultValue, maximumLength);

        private Preference(string category, string tag, string frontEndName, uint visibility)
        {
            Category = category;
            Tag = tag;
            FrontEndName = frontEndName;
            Flags = visibility;
        }

        /// <summary>The full key.</summary>
        public string Path => Category.Length > 0 ? $"{Category}.{Tag}" : Tag;

        /// <summary>
        /// Empty for a key without a dot that the manager creates on demand; Path is then the tag
        /// alone. Having no setter keeps Path the same as the key it was registered under.
        /// </summary>
        public string Category { get; }

        public string Tag { get; }

        /// <summary>Key of the label.</summary>
        public string FrontEndName { get; }

        /// <summary>The VIS_ flags.</summary>
        public uint Flags { get; }

        /// <summary>What can be chosen: label keys and values.</summary>
        public IReadOnlyList<(string FrontEndName, MultiVal Value)> Options => _options;

        /// <summary>
        /// Options keep the order in which they are added. They only offer values: assignments
        /// aren't checked against them, and SetTo doesn't copy them.
        /// </summary>
        public void PutOption(string frontEndName, MultiVal val) => _options.Add((frontEndName, val));
    }
}

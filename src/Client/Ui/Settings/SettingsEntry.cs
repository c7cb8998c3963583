namespace Zendria.Client.Ui.Settings;

/// <summary>One row of a settings list.</summary>
public sealed class SettingsEntry
{
    private SettingsEntry(Type type) => MyType = type;

    public enum Type
    {
        Unknown = 0,
        Spacer = 1,
        Title = 2,
        Checkbox = 3,
        Combobox = 4,
        Slider = 5,
        Button = 6,
        Text = 7,
    }

    /// <summary>Whoever owns a list of rows.</summary>
    public interface SettingsContainer
    {
        /// <summary>A button row was pressed.</summary>
        void NotifyClick(string tag);

        /// <summary>A row has written a new value into its preference.</summary>
        void NotifyValueChanged(SettingsManager.Preference preference);
    }

    /// <summary>None until the list's owner claims the row.</summary>
    public SettingsContainer? MyContainer { get; set; }

    public SettingsManager.Preference? MyPreference { get; private init; }

    /// <summary>The full key of a preference, the text of a title, or what a button's click is known by.</summary>
    public string? Tag { get; private init; }

    /// <summary>The caption of a button.</summary>
    public string? Label { get; private init; }

    public Type MyType { get; }

    public static SettingsEntry Preference(SettingsManager.Preference preference) =>
        new(TypeFor(preference)) { MyPreference = preference, Tag = preference.Path };

    public static SettingsEntry Title(string text) => new(Type.Title) { Tag = text };

    public static SettingsEntry Button(string caption, string tag) => new(Type.Button) { Tag = tag, Label = caption };

    public static SettingsEntry Spacer() => new(Type.Spacer);

    private static Type TypeFor(SettingsManager.Preference preference) => preference switch
    {
        { Options.Count: > 0 } => Type.Combobox,
        { ValueType: MultiValType.Integer or MultiValType.Long or MultiValType.Float or MultiValType.Double, IsRangeSet: true } => Type.Slider,
        { ValueType: MultiValType.Bool } => Type.Checkbox,
        _ => Type.Text,
    };
}

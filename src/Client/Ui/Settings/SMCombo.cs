namespace Zendria.Client.Ui.Settings;

/// <summary>A choice. Its container isn't told: it reads the new value when it closes.</summary>
public sealed class SMCombo() : PreferenceRow(SettingsEntry.Type.Combobox, "combobox")
{
    private IReadOnlyList<(string FrontEndName, MultiVal Value)> _options = [];

    public Dropdown cbDropdown { get => Need(field); set; }

    public void OnValueChanged()
    {
        if (_options.ElementAtOrDefault(cbDropdown.Value) is not { Value: { } chosen }) return;
        var stored = Stored;
        // Only the value: the preference keeps its type and its default.
        stored.LoadText(chosen.AsString);
        EngineLog.Info($"{stored.Path} is now {stored.AsInt}");
        SettingsManager.Instance.NotifyUpdate();
    }

    protected override void Show(SettingsManager.Preference preference)
    {
        _options = [.. preference.Options];
        cbDropdown.SetOptions(_options.Select(option => LocMan.Get(option.FrontEndName)));
        cbDropdown.SetWithoutNotify(_options.ToList().FindLastIndex(option => option.Value.Equals(preference)));
    }
}

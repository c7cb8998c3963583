/*
 * Shows a preference as a toggle; a flip is written to Stored before the container is told, so
 * that listeners already find the new value.
 */
namespace Zendria.Client.Ui.Settings;

public sealed class SMCheck() : PreferenceRow(SettingsEntry.Type.Checkbox, "checkbox")
{
    public Toggle chkCheck { get => Need(field); set; }

    public void OnValueChanged()
    {
        Stored.AsBool = chkCheck.IsOn;
        TellContainer();
    }

    protected override void Show(SettingsManager.Preference preference) => chkCheck.SetWithoutNotify(preference.AsBool);
}

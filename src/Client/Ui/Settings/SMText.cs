/*
 * Edits a preference as text through AsString. SettingsEntry also sends numbers without a range
 * here, not only strings.
 */
namespace Zendria.Client.Ui.Settings;

public sealed class SMText() : PreferenceRow(SettingsEntry.Type.Text, "text input")
{
    public InputField txtInput { get => Need(field); set; }

    public void OnValueChanged()
    {
        Stored.AsString = txtInput.Text;
        TellContainer();
    }

    protected override void Show(SettingsManager.Preference preference) => txtInput.SetWithoutNotify(preference.AsString);
}

using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

/// <summary>
/// A row with a control for a preference. The control is filled without raising its events: what is shown must not be
/// written back.
/// </summary>
public abstract class PreferenceRow(SettingsEntry.Type type, string name) : QovListItem<SettingsEntry>
{
    public Label lblCaption { get => Need(field); set; }

    /// <summary>The preference itself, even if the entry was made from an earlier store.</summary>
    protected SettingsManager.Preference Stored => SettingsManager.Instance[MyItem.ExpectPreference(type, name).Path];

    protected sealed override void pullData()
    {
        var preference = MyItem.ExpectPreference(type, name);
        Show(preference);
        lblCaption.Text = LocMan.Get(preference.FrontEndName);
    }

    protected abstract void Show(SettingsManager.Preference preference);

    protected void TellContainer()
    {
        if (MyItem is { MyContainer: { } container, MyPreference: { } preference }) container.NotifyValueChanged(preference);
        SettingsManager.Instance.NotifyUpdate();
    }
}

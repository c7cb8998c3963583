/*
 * Shows a button entry's label and passes a press on to the entry's container as its Tag; without
 * a container the press does nothing.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

public sealed class SMButton : QovListItem<SettingsEntry>
{
    public Label lblCaption { get => Need(field); set; }

    /// <summary>To be called by the row's button.</summary>
    public void OnClick() => MyItem.MyContainer?.NotifyClick(MyItem.Tag ?? "");

    protected override void pullData()
    {
        // Checked first, so a refused entry leaves the old caption standing.
        MyItem.ExpectPlain(SettingsEntry.Type.Button, "button");
        lblCaption.Text = MyItem.Label ?? "";
    }
}

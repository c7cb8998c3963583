/*
 * Shows a title entry's Tag, which is where SettingsEntry.Title puts the text, and refuses other
 * entries.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

public sealed class SMTitle : QovListItem<SettingsEntry>
{
    public Label lblTitle { get => Need(field); set; }

    protected override void pullData()
    {
        MyItem.ExpectPlain(SettingsEntry.Type.Title, "title");
        lblTitle.Text = MyItem.Tag ?? "";
    }
}

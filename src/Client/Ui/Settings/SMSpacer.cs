/*
 * Draws nothing; it only checks that its entry is a plain spacer.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

public sealed class SMSpacer : QovListItem<SettingsEntry>
{
    protected override void pullData() => MyItem.ExpectPlain(SettingsEntry.Type.Spacer, "spacer");
}

/*
 * Fixes the generic list's item type to SettingsEntry and adds no behaviour.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

public sealed class SettingsList : QovListContainer<SettingsEntry>;

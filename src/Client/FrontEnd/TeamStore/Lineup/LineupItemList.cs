/*
 * Closes the generic list container over LineupItem and adds nothing itself.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.TeamStore.Lineup;

public sealed class LineupItemList : QovListContainer<LineupItem>;

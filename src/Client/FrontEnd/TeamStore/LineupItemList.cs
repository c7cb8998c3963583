/*
 * Closes the generic list container over LineupItem, with no members added.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.TeamStore;

public sealed class LineupItemList : QovListContainer<LineupItem>;

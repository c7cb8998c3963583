/*
 * Binds the generic list container to LineupItem, so that LineupStrip can name it as a type
 * argument.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Lineup;

public sealed class LineupItemList : QovListContainer<LineupItem>;

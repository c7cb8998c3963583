/*
 * Gives the generic list a named type for replay entries.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Replays;

public sealed class ReplayList : QovListContainer<ReplaysPanel.ReplayEntry>;

/*
 * Fixes the generic list container's entries to ReplaysPanel.ReplayEntry, nothing more.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Social.Replays;

public sealed class ReplayList : QovListContainer<ReplaysPanel.ReplayEntry>;

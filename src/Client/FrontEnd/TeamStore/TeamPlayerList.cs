/*
 * Closes the generic list container over TeamPlayer and adds nothing itself.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.TeamStore;

public sealed class TeamPlayerList : QovListContainer<TeamPlayer>;

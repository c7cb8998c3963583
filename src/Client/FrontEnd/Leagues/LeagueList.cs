/*
 * Lists leagues by closing the generic container over LeagueContainer.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Leagues;

public sealed class LeagueList : QovListContainer<LeaguesPanel.LeagueContainer>;

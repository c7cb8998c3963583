/*
 * Fixes the generic list container's entries to LeaguesPanel.LeagueContainer, nothing more.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Social.Leagues;

public sealed class LeagueList : QovListContainer<LeaguesPanel.LeagueContainer>;

/*
 * Binds the general list container to TeamPlayer, and adds nothing.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Team;

public sealed class TeamPlayerList : QovListContainer<TeamPlayer>;

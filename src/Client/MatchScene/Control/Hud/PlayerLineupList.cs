/*
 * Binds the generic list container to TeamPlayer and adds nothing to it.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.MatchScene.Control.Hud;

public sealed class PlayerLineupList : QovListContainer<TeamPlayer>;

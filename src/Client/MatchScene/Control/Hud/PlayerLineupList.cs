using Zendria.Client.Ui.Lists;
using Zendria.Core.Model;

namespace Zendria.Client.MatchScene.Control.Hud;

public sealed class PlayerLineupList : QovListContainer<TeamPlayer>;

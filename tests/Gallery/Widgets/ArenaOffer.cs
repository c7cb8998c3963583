using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Gallery.Widgets;

internal sealed record ArenaOffer(string Name, Icon Icon, int Stake, PanelStyle Face, string[] Rules);

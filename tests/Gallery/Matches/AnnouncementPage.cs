using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation;

namespace Zendria.Gallery.Matches;

internal sealed class AnnouncementPage() : HudPage("Announcement", MatchState.TurnStaging)
{
    protected override void Show(DoZiriVadeded scene) => scene.announcer.length = 60;
}

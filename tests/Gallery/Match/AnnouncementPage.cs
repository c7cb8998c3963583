using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class AnnouncementPage() : HudPage("Announcement", MatchState.TurnStaging)
{
    protected override void Show(DoZiriVadeded scene) => scene.announcer.length = 60;
}

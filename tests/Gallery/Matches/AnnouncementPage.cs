/*
 * Shows the HUD in turn staging with the announcer's length set to 60.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Matches;

internal sealed class AnnouncementPage() : HudPage("Announcement", MatchState.TurnStaging)
{
    protected override void Show(DoZiriVadeded scene) => scene.announcer.length = 60;
}

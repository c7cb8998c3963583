/*
 * Shows the announcer during turn staging, with its length set to 60.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class AnnouncementPage() : HudPage("Announcement", MatchState.TurnStaging)
{
    protected override void Show(MatchDirector scene) => scene.announcer.length = 60;
}

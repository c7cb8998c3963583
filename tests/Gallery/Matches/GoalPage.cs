/*
 * Starts the goal splash over the HUD in the playback state.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Matches;

internal sealed class GoalPage() : HudPage("Goal", MatchState.TurnPlayback)
{
    protected override void Show(DoZiriVadeded scene) => scene.goalSplash.StartAnimation();
}

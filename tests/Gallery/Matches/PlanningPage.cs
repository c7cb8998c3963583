/*
 * Shows the HUD in turn staging, moved on by one OnNextPlayer call.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation;

namespace Zendria.Gallery.Matches;

internal sealed class PlanningPage() : HudPage("Planning", MatchState.TurnStaging)
{
    protected override void Show(DoZiriVadeded scene) => scene.OnNextPlayer();
}

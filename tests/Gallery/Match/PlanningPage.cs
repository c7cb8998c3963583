/*
 * Shows the HUD in turn staging after one OnNextPlayer step.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class PlanningPage() : HudPage("Planning", MatchState.TurnStaging)
{
    protected override void Show(MatchDirector scene) => scene.OnNextPlayer();
}

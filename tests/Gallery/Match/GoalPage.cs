/*
 * Starts the goal splash over a match in turn playback.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class GoalPage() : HudPage("Goal", MatchState.TurnPlayback)
{
    protected override void Show(MatchDirector scene) => scene.goalSplash.StartAnimation();
}

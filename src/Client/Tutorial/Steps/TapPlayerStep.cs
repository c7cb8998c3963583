/*
 * Completes TapFigureStep: the tapped player goes straight to the selection manager, not through
 * MatchDirector.ProcessSelection as an opponent does.
 */
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user selects one of his players.</summary>
public sealed class TapPlayerStep(PlayerSelectionManager smgr, PlayerManager pmgr, Camera cam, string message) : TapFigureStep(pmgr, cam, message)
{
    protected override void Select(PlayerManager player) => smgr.SetSelection(player);
}

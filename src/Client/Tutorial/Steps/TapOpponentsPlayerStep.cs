using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>The user taps an opponent, who then shows how far he gets.</summary>
public sealed class TapOpponentsPlayerStep(PlayerManager pmgr, Camera cam, string message) : TapFigureStep(pmgr, cam, message)
{
    protected override void Select(PlayerManager player) => MatchDirector.Current.ProcessSelection(player.PlayerInstance, false, -1, -1);
}

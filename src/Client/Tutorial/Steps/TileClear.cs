using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Takes every mark off the pitch. Nobody stays selected, because he would need his tiles.</summary>
public sealed class TileClear(PlayerSelectionManager selection, TileManager tileMgr) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        selection.SetSelection(null);
        tileMgr.HideAllTiles();
        return done = true;
    }
}

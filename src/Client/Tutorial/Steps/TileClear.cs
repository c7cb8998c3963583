using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial.Steps;

public sealed class TileClear(TileManager tileMgr) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        tileMgr.HideAllTiles();
        return done = true;
    }
}

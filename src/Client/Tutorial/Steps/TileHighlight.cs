/*
 * Shows one tile with the given icon and colour, and is done within Start, so it waits for no
 * press.
 */
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial.Steps;

public sealed class TileHighlight(TileManager tileMgr, int x, int y, int icon, Color color) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        tileMgr.ShowTile(x, y, icon, color);
        return done = true;
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}

using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class GlobalScoresView
{
    public readonly Button Back;
    public readonly GroupScoreList Scores;

    public GlobalScoresView(SceneObject screen)
    {
        Back = screen.AddFrame(LocMan.Get("SCORES_GLOBAL_TITLE")).Back;
        Scores = screen.AddGroupScores("Scores");
        Scores.Object.Rect.Stretch(0, ScreenFrame.Margin, 0, 120);
    }
}

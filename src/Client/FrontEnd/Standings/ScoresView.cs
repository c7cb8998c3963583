using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class ScoresView
{
    public readonly Button Back;
    public readonly ScoresList Scores;

    public ScoresView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("SCORES_GLOBAL_TITLE"));
        Back = frame.Back;
        ScoreTableLayout.AddHeads(frame.Body);
        Scores = frame.Body.AddScoreboard("Scores");
        Scores.Object.Rect.Stretch(0, 0, 0, ScoreTableLayout.HeadHeight);
    }
}

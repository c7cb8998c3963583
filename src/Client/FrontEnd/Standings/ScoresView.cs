/*
 * Puts the scoreboard and its column heads beside the winning team, for ScoresPanel to fill.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class ScoresView
{
    public readonly Button Back;
    public readonly ScoresList Scores;

    public ScoresView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("SCORES_GLOBAL_TITLE")).Widen();
        Back = frame.Back;
        var column = TeamSide.AddColumn(frame.Body, TeamPose.Winning);
        // The heads stand outside the list, so they stay while rows scroll; the list leaves
        // HeadHeight free for them.
        ScoreTableLayout.AddHeads(column);
        Scores = column.AddScoreboard("Scores");
        // Whole rows fill a wide window.
        Scores.Object.WhenTurned(isWide => Scores.Object.Rect.Stretch(0, 0, 0, ScoreTableLayout.HeadHeight + (isWide ? 10 : 0)));
    }
}

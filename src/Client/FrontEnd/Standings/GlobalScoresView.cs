/*
 * Builds the global scoreboard's screen: a widened frame with its back button, and the table in a
 * column from TeamSide. One of the margins is kept only while the screen is wide.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class GlobalScoresView
{
    public readonly Button Back;
    public readonly GroupScoreList Scores;

    public GlobalScoresView(SceneObject screen)
    {
        Back = screen.AddFrame(LocMan.Get("SCORES_GLOBAL_TITLE")).Widen().Back;
        var place = screen.AddGroup("Place");
        place.WhenTurned(isWide => place.Rect.Stretch(0, ScreenFrame.Margin, isWide ? ScreenFrame.Margin : 0, 120));
        Scores = TeamSide.AddColumn(place, TeamPose.Winning).AddGroupScores("Scores");
    }
}

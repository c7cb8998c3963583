/*
 * Builds the screen of a group's table, with header, rows and buttons in one half and the team's
 * photo in the other. NuScoresPanel fills Header and Scores and listens to the buttons. Two
 * handlers follow the window's shape: the first sets the margins, the second decides which half
 * holds the buttons.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class NuScoresView
{
    public readonly Button Back;
    public readonly GroupScoreHeader Header;
    public readonly GroupScoreList Scores;
    public readonly Button Global;
    public readonly Button Divisions;

    public NuScoresView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("GROUP_STANDINGS")).Widen();
        Back = frame.Back;
        var place = screen.AddGroup("Place");
        // Rows are as wide as a tall screen.
        place.WhenTurned(isWide => place.Rect.Stretch(0, ScreenFrame.Margin, isWide ? ScreenFrame.Margin : 0, 120));
        var halves = place.AddHalves("Halves");
        var rows = halves.AddGroup("Place").AddLargeColumn().AddStack("Stack", gap: 14, margin: 0);
        var side = halves.AddGroup("Side").AddStack("Rows", gap: 20, margin: 0);
        OwnTeamPhoto.Add(side, TeamPose.Lined);
        Header = rows.AddGroup("Head").Tall(GroupScoreHeaderLayout.Height).AddGroupHeader("Header").Fill(40, 0, ScreenFrame.Margin, 0);
        Scores = rows.AddGroupScores("Scores");
        var buttons = rows.AddGroup("Buttons");
        // An inner group carries the margins, so the outer one can be moved between the stacks as
        // a whole.
        var row = buttons.AddGroup("Inside").AddRow("Row", gap: 16);
        Divisions = row.AddCustomButton("Divisions", LocMan.Get("DIVISIONS_TITLE"), Theme.Buttons.Normal, icon: IconSet.Crown);
        Global = row.AddCustomButton("Global", LocMan.Get("SCORES_GLOBAL_TITLE"), Theme.Buttons.Special, icon: IconSet.Trophy);
        place.WhenTurned(isWide =>
        {
            // The parent is the whole half, photo included.
            side.Parent?.SetActive(isWide);
            // In a tall window the buttons have to move to the rows, or they would vanish with the
            // hidden side.
            buttons.SetParent(isWide ? side : rows, keepWorld: false);
            buttons.Tall(isWide ? 130 : 104);
            row.Parent?.Rect.Stretch(isWide ? 0 : ScreenFrame.Margin, 0, isWide ? 0 : ScreenFrame.Margin, 0);
        });
    }
}

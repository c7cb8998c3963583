/*
 * Lays out the replay screen: the list of matches with its empty sign in one half, and the
 * player's team, a note and two buttons in the other. The panel passed in receives the button
 * presses, and each row gets it as its parent, so all behaviour stays there.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Replays;

internal sealed class ReplaysView
{
    private static readonly TextStyle s_button = Theme.Texts.Button with { MostLines = 1 };

    public readonly ScreenFrame Frame;
    public readonly ReplayList List;

    public ReplaysView(ReplaysPanel panel)
    {
        Frame = panel.Object.AddFrame(LocMan.Get("REPLAYS_TITLE"));
        var (place, below) = Frame.AddHalves(gap: 18);
        var empty = place.AddEmptySign(IconSet.Replay, LocMan.Get("REPLAYS_EMPTY")).Sign;
        List = place.AddList<ReplayList, ReplaysPanel.ReplayEntry>("List", list =>
        {
            // The parent is assigned as the row is created, because the row relies on it once a
            // deletion is confirmed.
            list.listItemTemplate = new Template("Replay", row => row.AddComponent<ReplayEntryController>(entry => entry.parent = panel));
            list.itemSize = new Vector2(0, MatchCard.Height);
            (list.fitsColumns, list.leastWidth) = (true, 600);
            list.vSpacing = 16;
            // Gives back the margin that the negative right edge below takes away: the list
            // reaches further out, while its cards stay in line with the frame.
            list.paddingRight = ScreenFrame.Margin;
            list.paddingBottom = 12;
            list.emptySign = empty;
        }).Fill(right: -ScreenFrame.Margin);
        place.WhenTurned(isWide => List.mostScale = isWide ? 1.5f : 1);
        var rows = below.Tall(164).Wide(620).AddStack("Rows", gap: 12, margin: 0);
        OwnTeamPhoto.Add(rows, TeamPose.Greeting);
        rows.AddLabel("Note", LocMan.Get("REPLAYS_NOTE"), Theme.Texts.OnColor with { Size = 22, Smallest = 16, MostLines = 2 }).Object.Tall(64);
        var buttons = rows.AddRow("Buttons").Tall(88);
        buttons.AddCustomButton("Folder", Theme.Buttons.Normal, panel.OnOpenFolder).AddCaption(LocMan.Get("REPLAYS_FOLDER")).Style = s_button;
        buttons.AddCustomButton("Delete all", Theme.Buttons.Danger, panel.OnDeleteAll).AddCaption(LocMan.Get("REPLAYS_DELETE_ALL")).Style = s_button;
    }
}

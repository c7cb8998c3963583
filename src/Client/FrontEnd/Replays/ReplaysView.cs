using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Replays;

internal sealed class ReplaysView
{
    public readonly ScreenFrame Frame;
    public readonly ReplayList List;
    public readonly CustomButton DeleteAll;

    public ReplaysView(ReplaysPanel panel)
    {
        Frame = panel.Object.AddFrame(LocMan.Get("REPLAYS_TITLE"));
        var rows = Frame.Body.AddStack("Rows", gap: 18, margin: 0);
        var place = rows.AddGroup("Matches");
        var empty = place.AddEmptySign(IconSet.Replay, LocMan.Get("REPLAYS_EMPTY")).Sign;
        List = place.AddList<ReplayList, ReplaysPanel.ReplayEntry>("List", list =>
        {
            list.listItemTemplate = new Template("Replay", row => row.AddComponent<ReplayEntryController>(entry => entry.parent = panel));
            list.itemSize = new Vector2(0, MatchCard.Height);
            list.vSpacing = 16;
            list.paddingRight = ScreenFrame.Margin;
            list.paddingBottom = 12;
            list.emptySign = empty;
        }).Fill(right: -ScreenFrame.Margin);
        DeleteAll = rows.AddGroup("Below").Tall(92).AddCustomButton("Delete all", LocMan.Get("REPLAYS_DELETE_ALL"), Theme.Buttons.Danger).At(Anchor.Center, 0, 0, 360, 92);
    }
}

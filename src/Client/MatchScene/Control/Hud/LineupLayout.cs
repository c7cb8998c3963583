/*
 * Builds the hidden card that lists a side's players, and hands its list and shutter to the
 * TeamSemaphoreController. Rows are made by BuildRow through the shared template and start without
 * text or icon; the LineupPlayerController on each row holds the parts that are to be filled.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Who plays: shown below a side's scoreboard during the intro.</summary>
internal static class LineupLayout
{
    private const float RowHeight = 58, ListHeight = 330;

    private static readonly PanelStyle s_shirt = new(13, Color.White, Color.Hex(0xD8DAE4)) { Border = 4, BorderColor = Theme.Colors.Ink, Rim = 0.5f };
    private static readonly PanelStyle s_type = new(10, Color.White, Color.White) { Rim = 0.4f };
    private static readonly Template s_row = new("Player", BuildRow);

    public static void Build(SceneObject board, TeamSemaphoreController controller)
    {
        // Five rows fit without scrolling: 8 of padding, 5 * 58 and 4 gaps of 4 make 314 of the
        // 322 that the list has inside the card.
        var card = board.AddPanel("Line-up", Theme.Panels.Glass).Row(122, ListHeight).Object;
        controller.lineupList = card.AddList<PlayerLineupList, TeamPlayer>("Players", static list =>
        {
            (list.listItemTemplate, list.itemSize, list.vSpacing) = (s_row, new(0, RowHeight), 4);
            (list.paddingTop, list.paddingLeft, list.paddingRight) = (8, 10, 10);
        }).Fill(0, 4, 0, 4);
        controller.lineupShutter = card.AddHiddenShutter();
    }

    private static void BuildRow(SceneObject row) => row.AddComponent<LineupPlayerController>(player =>
    {
        row.AddCatcher("Area");
        row.AddComponent<Pokable>();
        player.numberBack = row.AddPanel("Shirt", s_shirt).At(Anchor.Left, 0, 0, 50, 50);
        player.squadNumber = player.numberBack.Object.AddLabel("Number", "", Theme.Texts.Caption).Fill(4, 4, 4, 4);
        // The name is inset by 60 to clear the shirt of 50, and by 92 on the right to clear the
        // icon, which reaches 88 from the edge.
        player.playerName = row.AddLabel("Name", "", Theme.Texts.Caption with { Size = 22 }, TextAlign.Left).Fill(60, 2, 92, 2);
        player.powerupIcon = row.AddImage("Power-up", null).At(Anchor.Right, -48, 0, 40, 40);
        player.typeBack = row.AddPanel("Type", s_type).At(Anchor.Right, 0, 0, 46, 28);
        player.typeSym = player.typeBack.Object.AddLabel("Symbol", "", Theme.Texts.Caption with { Size = 17 }).Fill();
    });
}

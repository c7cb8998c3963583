using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>Over the pitch: the selected player's card above, the squad in a strip below.</summary>
internal sealed class TeamEditView
{
    public readonly DuRariRororado Scroller;
    public readonly SceneObject Names;
    public readonly Button Back;
    public readonly PlayerInfoController Info;
    public readonly CanvasGroup InfoGroup;

    /// <summary>All that the store tells of a player, over his card and the pitch.</summary>
    public readonly PlayerDetailsPanel Details;
    public readonly Shutter DetailsShutter;
    public readonly Button CloseDetails;
    public readonly Shutter SwapBanner;
    public readonly Label SwapQuestion;
    public readonly Button CancelSwap;
    public readonly LineupStrip Strip;
    public readonly CarriedCard Carried;

    public TeamEditView(SceneObject screen)
    {
        Scroller = screen.AddCatcher("Pitch").Object.AddComponent<DuRariRororado>();
        Scroller.PreferPlayers(0);
        Names = screen.AddGroup("Names");
        // Whoever takes a name means its player.
        Scroller.findNamed = Names.AddComponent<NameLabelSpacing>(static spacing => spacing.ShowsFaces = true).FindAt;
        Strip = new LineupStrip(screen);
        // The stadium's boards would be read along with the title.
        screen.AddPanel("Head ground", Theme.Panels.Glass with { Radius = 0, Border = 0 }).Row(0, 108);
        var frame = screen.AddFrame(LocMan.Get("LINEUP_TITLE"));
        Back = frame.Back;

        var column = screen.AddColumn();
        var card = column.AddGroup("Player card").Row(108, PlayerInfoView.Height, ScreenFrame.Margin, ScreenFrame.Margin);
        InfoGroup = card.AddComponent<CanvasGroup>();
        Info = card.AddComponent<PlayerInfoController>();
        AddPop(card, speed: 5);

        var details = column.AddGroup("Details").Row(108, PlayerDetailsView.Height, ScreenFrame.Margin, ScreenFrame.Margin);
        details.AddComponent<CanvasGroup>();
        Details = details.AddGroup("All").AddComponent<PlayerDetailsPanel>();
        CloseDetails = details.AddCustomButton(IconSet.Close, Theme.Buttons.Danger).At(Anchor.TopRight, 12, 12, 84, 84);
        DetailsShutter = AddPop(details, speed: 5);

        var banner = screen.AddPanel("Swap banner", Theme.Panels.Ribbon).At(Anchor.Bottom, 0, LineupStrip.Height + 22, 640, 96).Object;
        banner.AddComponent<CanvasGroup>();
        SwapQuestion = banner.AddLabel("Text", "", Theme.Texts.Button with { Size = 30 }, TextAlign.Left).Fill(30, 8, 112, 14);
        CancelSwap = banner.AddCustomButton(IconSet.Close, Theme.Buttons.Danger).At(Anchor.Right, -14, 4, 70, 70);
        SwapBanner = AddPop(banner, speed: 6);
        Carried = new CarriedCard(screen);
    }

    private static Shutter AddPop(SceneObject panel, float speed)
    {
        var shutter = panel.AddComponent<Shutter>(shutter =>
        {
            shutter.initialShown = false;
            shutter.speed = speed;
            shutter.animateWidth = true;
            shutter.animateHeight = true;
        });
        panel.SetActive(false);
        return shutter;
    }
}

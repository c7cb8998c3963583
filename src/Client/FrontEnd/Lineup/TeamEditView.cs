using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>
/// Over the pitch: the selected player's card above, in a wide window at the right; the squad in a strip below.
/// </summary>
internal sealed class TeamEditView
{
    // The card begins where the title's ground ends.
    private const float Overlap = 8;

    private const float SideWidth = 720;

    public readonly PitchPointer Scroller;

    /// <summary>What a wide window has for the own half.</summary>
    public readonly SceneObject Pitch;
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
        Scroller = screen.AddCatcher("Pitch").Object.AddComponent<PitchPointer>();
        Scroller.PreferPlayers(0);
        Names = screen.AddGroup("Names");
        // Whoever takes a name means its player.
        Scroller.findNamed = Names.AddComponent<NameLabelSpacing>(static spacing => spacing.ShowsFaces = true).FindAt;
        Strip = new LineupStrip(screen);
        // The stadium's boards would be read along with the title.
        screen.AddPanel("Head ground", Theme.Panels.Glass with { Radius = 0, Border = 0 }).Row(0, 108);
        var frame = screen.AddFrame(LocMan.Get("LINEUP_TITLE"));
        Back = frame.Back;

        // In a tall window all lies over the pitch.
        var (pitch, side) = frame.AddHalves(gap: 0);
        Pitch = pitch.Tall(0).AddGroup("Own half");
        // Below the last row there is still a name.
        Pitch.Rect.Stretch(bottom: LineupStrip.WideHeight - ScreenFrame.Margin + 44, top: 12);
        side.Wide(SideWidth);
        var card = side.AddGroup("Player card").Row(-Overlap, PlayerInfoView.Height);
        InfoGroup = card.AddComponent<CanvasGroup>();
        Info = card.AddComponent<PlayerInfoController>();
        AddPop(card, speed: 5);

        var details = side.AddGroup("Details").Row(-Overlap, PlayerDetailsView.Height);
        details.AddComponent<CanvasGroup>();
        Details = details.AddGroup("All").AddComponent<PlayerDetailsPanel>();
        CloseDetails = details.AddCustomButton(IconSet.Close, Theme.Buttons.Danger).At(Anchor.TopRight, 12, 12, 84, 84);
        DetailsShutter = AddPop(details, speed: 5);

        var banner = side.AddPanel("Swap banner", Theme.Panels.Ribbon).Object;
        banner.WhenTurned(isWide => banner.At(Anchor.Bottom, 0, (isWide ? LineupStrip.WideHeight : LineupStrip.Height) + 22 - ScreenFrame.Margin, 640, 96));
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

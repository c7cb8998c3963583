/*
 * Builds the screen of the user's own team and fills it with what NuTeamPanel hands over. The
 * constructor makes the narrow and the wide layout in one tree, and the WhenTurned callbacks
 * switch between them. The panel listens to the public buttons and calls ShowTeam and ShowDivision
 * whenever there is something new to show. There are two photographs, of which only the visible
 * one is filled; the formation is remembered so that the other can be filled after a turn. A click
 * on a player passes through OnPlayer to PlayerChosen.
 */
using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Customization;
using Zendria.Core.Records.Competition;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>
/// The club's plate, a photograph of those who play, and the buttons of the editors. In a wide window the photograph is large,
/// and the buttons show what the team wears.
/// </summary>
internal sealed class NuTeamView
{
    /// <summary>
    /// The wide looks buttons need their height for the pictures: 584 less the caption's 84 and a
    /// margin of 14 leaves 486, enough for the crest's 340.
    /// </summary>
    private const float SideWidth = 800, LineupHeight = 144, WideLineupHeight = 172, LooksHeight = 112, WideLooksHeight = 584, CaptionHeight = 84, CrestSize = 340;

    private static readonly PanelStyle s_plate = Theme.Panels.Row with { Radius = 18 };
    private static readonly ButtonStyle s_division = new(Theme.Panels.Row, Theme.Panels.RowChosen) { DisabledFace = Theme.Panels.Row };

    public readonly Label Name;
    public readonly CustomButton Rename;

    /// <summary>Says that the name can still be changed.</summary>
    public readonly SceneObject Pencil;
    public readonly CrestDisplay Crest;
    public readonly CustomButton Divisions;
    public readonly Image DivisionIcon;
    public readonly Label DivisionName;
    public readonly CustomButton EditFormation;
    public readonly CustomButton EditKit;
    public readonly CustomButton EditCrest;
    public readonly SceneObject NewKit;
    public readonly SceneObject NewCrest;
    public readonly SceneObject NewPlayer;

    /// <summary>Under the crest itself.</summary>
    public readonly CustomButton CrestArea;

    private readonly TeamPhoto _photo;
    private readonly TeamPhoto _largePhoto;
    private readonly Image _shirt;
    private readonly CrestDisplay _largeCrest;
    private TeamFormation? _formation;

    /// <summary>Somebody on the photograph was clicked: his place in the formation.</summary>
    public event Action<int>? PlayerChosen;

    public NuTeamView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("TAB_TEAM"), hasTabs: true).Widen();
        frame.Head.AddWidePurse();
        var halves = frame.Body.AddHalves("Halves", gap: 0);
        var stage = halves.AddGroup("Stage").Tall(0);
        var rows = halves.AddGroup("Side").Wide(SideWidth).AddStack("Rows", gap: 20, margin: 0);

        // The crest takes the card's left side up to 22 + 160 = 182, and both plates beside it
        // start at 200.
        var club = rows.AddPanel("Club", Theme.Panels.Card).Tall(206).Object;
        Crest = club.AddCrest("Crest", hiRes: true).Centered(Anchor.Left, 22, 6, 160, 160);
        CrestArea = Crest.Object.AddArea();
        var plate = club.AddPanel("Plate", s_plate).Row(22, 76, 200, 22).Object;
        Name = plate.AddLabel("Team name", "", Theme.Texts.CardTitle with { Size = 38, MostLines = 1 }, TextAlign.Left).Fill(20, 6, 16, 4);
        // The button sits on the label's own object, so the label itself has to catch the pointer
        // for a press on the name to arrive.
        Name.CatchesPointer = true;
        Rename = Name.Object.AddComponent<CustomButton>();
        Pencil = Name.Object.AddIcon(IconSet.Edit).At(Anchor.Right, 4, 2, 46, 46).Object;
        Divisions = club.AddCustomButton("Division", s_division).Row(110, 72, 200, 22);
        // Together with the disabled face in s_division this keeps the plate looking normal when
        // ShowDivision makes it unpressable: it still has to be read.
        Divisions.DisabledAlpha = 1;
        DivisionIcon = Divisions.Content!.Object.AddImage("Icon", null).At(Anchor.Left, 12, 0, 58, 58);
        DivisionName = Divisions.Content.Object.AddLabel("Name", "", Theme.Texts.Strong with { Size = 28 }, TextAlign.Left).Fill(84, 4, 16, 4);

        var photo = rows.AddGroup("Photo");
        _photo = new TeamPhoto(photo, TeamPose.Calm, OnPlayer);
        _largePhoto = new TeamPhoto(stage, TeamPose.Cheering, OnPlayer);

        EditFormation = rows.AddCustomButton("Line-up", LocMan.Get("TEAM_EDIT_LINEUP"), Theme.Buttons.Hero, icon: IconSet.Whistle);
        var looks = rows.AddRow("Looks", gap: 20);
        EditKit = looks.AddCustomButton("Kit", LocMan.Get("TEAM_EDIT_KIT"), Theme.Buttons.Normal, icon: IconSet.Team);
        EditCrest = looks.AddCustomButton("Crest", LocMan.Get("TEAM_EDIT_CREST"), Theme.Buttons.Special, icon: IconSet.Crown);
        // AddPicture takes whatever the button holds at that moment for its small look, so the
        // buttons must have their icons and texts by now.
        _shirt = AddPicture(EditKit, BeamGround.Sky, "TEAM_EDIT_KIT").AddImage("Shirt", null).Fill(4, 20, 4, 20);
        _largeCrest = AddPicture(EditCrest, BeamGround.Grape, "TEAM_EDIT_CREST").AddCrest("Crest", hiRes: true);
        _largeCrest.Centered(Anchor.Center, 0, 0, CrestSize, CrestSize);
        (NewPlayer, NewKit, NewCrest) = (AddBadge(EditFormation), AddBadge(EditKit), AddBadge(EditCrest));
        // The photograph comes last, when its group is switched on. The one that comes into sight
        // may never have been filled, or may still show an earlier formation. Before the first
        // ShowTeam the formation is null, and nobody is shown.
        screen.WhenTurned(isWide =>
        {
            frame.Head.SetActive(isWide);
            // Without the head, the narrow body reaches up to 28 below the upper edge; the tab bar
            // keeps its room in both layouts.
            frame.Body.Rect.Stretch(ScreenFrame.Margin, TabBarLayout.Height + (isWide ? ScreenFrame.Margin : 30), ScreenFrame.Margin, isWide ? ScreenFrame.HeadHeight : 28);
            photo.SetActive(!isWide);
            stage.SetActive(isWide);
            EditFormation.Tall(isWide ? WideLineupHeight : LineupHeight);
            looks.Tall(isWide ? WideLooksHeight : LooksHeight);
            ShowPhoto();
        });
    }

    /// <summary>In pixels.</summary>
    public IEnumerable<Rect> Faces => Photo.Faces;

    /// <summary>
    /// Asked anew each time, so that Faces and ShowPhoto mean the photograph in use after a turn,
    /// too.
    /// </summary>
    private TeamPhoto Photo => Name.App.Graphics.IsWide ? _largePhoto : _photo;

    public void ShowTeam(UserTeam team, TeamFormation? formation)
    {
        Name.Text = team.Name;
        Crest.CrestData = team.Customization;
        _largeCrest.CrestData = team.Customization;
        KitPartButton.ShowWorn(_shirt, team, KitPart.Shirt, KitLook.PlayersSet);
        // Kept for the turn of the window, when ShowPhoto runs without anybody handing over a
        // formation.
        _formation = formation;
        ShowPhoto();
        EditKit.Object.SetActive(UIManager.HasPanel("edit-kit"));
        // One answer serves both: the small crest can be pressed exactly when the editor's button
        // is shown.
        EditCrest.Object.SetActive(CrestArea.Interactable = UIManager.HasPanel("edit-crest"));
    }

    /// <summary>Without a group, everybody is a rookie.</summary>
    public void ShowDivision(Division? division)
    {
        // With null the icon is "division-noob" and the name is looked up for "Rookie". A division
        // that lacks just one of the two gets the substitute for that one alone.
        DivisionIcon.Sprite = DataWrangler.GetSprite("DataFiles/division-icons/" + (division?.DivisionIcon ?? "division-noob"), true);
        // Without a sprite the image is switched off. The name keeps its inset of 84 and doesn't
        // move over.
        DivisionIcon.Enabled = DivisionIcon.Sprite is not null;
        DivisionName.Text = LocUtil.GetDivisionName(division?.DivisionName ?? "Rookie");
        Divisions.Interactable = UIManager.HasPanel("divisions");
    }

    private void OnPlayer(int place) => PlayerChosen?.Invoke(place);

    // Only the one that is seen: both want photographs of everybody.
    private void ShowPhoto() => Photo.Show(_formation);

    /// <summary>What a wide window has room for in place of the button's icon and text.</summary>
    /// <returns>The place of the picture.</returns>
    private static SceneObject AddPicture(CustomButton button, BeamGround beams, string text)
    {
        var content = button.Content!.Object;
        // Copied before the large group is added. Otherwise that group could count among the small
        // parts, and be switched off in the wide window it is meant for.
        var small = content.Children.ToArray();
        var large = content.AddGroup("Large");
        var ground = beams.AddTo(large, large: true).Fill(14, CaptionHeight, 14, 14).Object;
        var caption = large.AddLabel("Text", LocMan.Get(text), Theme.Texts.Button with { Size = 46, MostLines = 1 });
        // The width of 0 is only what is added to the span of the anchors. They are set afterwards
        // from corner to corner, so the caption gets as wide as the button.
        caption.At(Anchor.Bottom, 0, 6, 0, CaptionHeight);
        (caption.Object.Rect.AnchorMin, caption.Object.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        button.Object.WhenTurned(isWide =>
        {
            foreach (var part in small) part.SetActive(!isWide);
            large.SetActive(isWide);
        });
        return ground;
    }

    private static SceneObject AddBadge(Button button)
    {
        // It hangs on the button and not on its content, so AddPicture's switching leaves it alone
        // and it shows in both layouts. Refresh decides whether it is seen.
        var badge = button.Object.AddPanel("New", Theme.Panels.Badge).Centered(Anchor.TopRight, 10, 14, 88, 46).Object;
        badge.AddLabel("Text", LocMan.Get("TEAM_NEW"), Theme.Texts.Caption with { Size = 23 }).Fill(4, 2, 4, 4);
        badge.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale) = (new Vector3(0.96f), new Vector3(1.06f)));
        return badge;
    }
}

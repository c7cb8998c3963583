/*
 * Builds every control of the profile screen once, in the constructor, and afterwards only fills,
 * shows or hides them. The caller hands in the data: ShowUser takes the person, team and record,
 * ShowLeagues the leagues, ShowGroup the division, and ShowControls picks the buttons at the
 * bottom. What depends on the window's shape goes through ShowWhatIsWide, which runs after new
 * users, after new leagues and whenever the window turns. It works from the team kept by the last
 * ShowUser and from the length of the league list, so those calls may come in either order.
 */
using System.Globalization;
using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Profiles;

/// <summary>From top to bottom: who it is, his players, his record, his division, and what to do about him. In a wide window his team cheers beside it.</summary>
internal sealed class UserProfileView
{
    /// <summary>
    /// How many portraits are built. Rules with fewer players leave the last ones hidden, and rules
    /// with more don't add any.
    /// </summary>
    private const int Players = 5;
    private const float ClubHeight = 250;

    /// <summary>
    /// Both halves are given this size for a wide window. Its width also sets how tall the row of
    /// portraits becomes there.
    /// </summary>
    private static readonly Vector2 s_wideSize = new(840, 860);

    /// <summary>
    /// The disabled face is the same as the normal one, so that a division which can't be opened
    /// still looks like an ordinary row and not like a dead button.
    /// </summary>
    private static readonly ButtonStyle s_group = new(Theme.Panels.Row, Theme.Panels.RowChosen) { DisabledFace = Theme.Panels.Row };

    public readonly ScreenFrame Frame;
    public readonly Shutter Loading;
    public readonly Shutter Main;

    public readonly Label Username;
    public readonly Label TeamName;
    public readonly CrestDisplay Crest;
    public readonly Label Level;
    public readonly Slider LevelSlider;
    public readonly IReadOnlyList<PlayerPortraitController> Portraits;
    public readonly Label GlobalRating;
    public readonly Label MatchesPlayed;
    public readonly Label Wins;
    public readonly Label Draws;
    public readonly Label Losses;

    public readonly CustomButton Group;
    public readonly SceneObject DivisionInfo;
    public readonly SceneObject NoDivisionInfo;
    public readonly Image DivisionMain;
    public readonly Image DivisionOverlay;
    public readonly Label DivisionName;
    public readonly Label GroupStanding;

    public readonly LeagueList Leagues;

    public readonly CustomButton Conversation;
    public readonly CustomButton AddFriend;
    public readonly CustomButton Unfriend;
    public readonly CustomButton Respond;
    public readonly CustomButton CancelRequest;
    public readonly Label You;

    private readonly ComputerSign _computer;
    private readonly SceneObject _controls;
    private readonly SceneObject _noLeagues;
    private readonly TeamPhoto _photo;
    /// <summary>
    /// Null until the first ShowUser, while the layout may already ask for it. That is why
    /// ShowWhatIsWide reads it with a null check.
    /// </summary>
    private ShownTeam? _team;

    public UserProfileView(SceneObject screen)
    {
        Frame = screen.AddFrame("").Widen();
        var loading = Frame.Body.AddGroup("Loading");
        loading.AddIcon(IconSet.Ball).Centered(Anchor.Center, 0, 40, 170, 170).Object.AddComponent<RectSpinner>(static spinner => spinner.speed = 5);
        Loading = loading.AddShutter();
        var main = Frame.Body.AddGroup("Main");
        Main = main.AddShutter();
        Loading.animateWidth = false;
        Main.animateWidth = false;
        Loading.animateHeight = false;
        Main.animateHeight = false;
        var halves = main.AddHalves("Halves", gap: 20);
        // Room for the club card, the gap of 20 and one row of portraits, which is what this half
        // holds in a narrow window.
        var team = halves.AddGroup("Team").Tall(ClubHeight + 20 + PlayerPortraitController.Size.Y)
            .AddGroup("Place").GrowInWideWindow(s_wideSize.X, s_wideSize.Y).AddStack("Rows", gap: 20, margin: 0);
        var rows = halves.AddGroup("Record").AddGroup("Place").GrowInWideWindow(s_wideSize.X, s_wideSize.Y).AddStack("Rows", gap: 20, margin: 0);

        var photo = team.AddGroup("Photo");
        _photo = new TeamPhoto(photo, TeamPose.Cheering);
        var club = team.AddPanel("Club", Theme.Panels.Card).Object;
        Crest = club.AddCrest("Crest", hiRes: true).At(Anchor.Left, 20, 5, 200, 200);
        Username = club.AddLabel("User", "", Theme.Texts.CardTitle with { Size = 42, Smallest = 22, MostLines = 1 }, TextAlign.Left).Row(28, 56, 240, 24);
        TeamName = club.AddLabel("Team", "", Theme.Texts.Body with { Size = 29, Smallest = 18, MostLines = 1 }, TextAlign.Left).Row(86, 42, 240, 24);
        _computer = new ComputerSign(club, LocMan.Get("PROFILE_COMPUTER"));
        _computer.Object.At(Anchor.TopRight, -24, 12, _computer.Width, ComputerSign.Height).Rect.LocalScale = new Vector3(1.2f);
        var level = club.AddPanel("Level", Theme.Panels.Bar).Row(152, 54, 240, 30).Object;
        var fill = level.AddGroup("Way");
        fill.Rect.Stretch(5, 5, 5, 5);
        // From here on the variable means the coloured panel, no longer the group around it. The
        // group keeps 5 units free on each side, and the slider moves the panel within it, so a
        // full bar still stays inside its border.
        fill = fill.AddPanel("Fill", Theme.Panels.BarFill).Object;
        LevelSlider = level.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Rect, false));
        Level = level.AddLabel("Text", "", Theme.Texts.Caption with { Size = 28 }).Fill(10, 4, 10, 6);

        // The width of the design without both margins. The row of portraits is laid out at this
        // size, and GrowToRoom gets the same size to work from.
        var size = new Vector2(Canvas.DesignSize.X - 2 * ScreenFrame.Margin, PlayerPortraitController.Size.Y);
        var players = team.AddGroup("Players");
        var row = players.AddGroup("Inside").Centered(Anchor.Center, 0, 0, size.X, size.Y);
        row.AddComponent<GrowToRoom>(grow => grow.Size = size);
        // Each portrait starts 137 units after the one before, so the five begin at 0, 137, 274,
        // 411 and 548.
        Portraits = [.. Enumerable.Range(0, Players).Select(i => row.AddGroup("Player")
            .At(Anchor.Left, i * 137, 0, PlayerPortraitController.Size.X, PlayerPortraitController.Size.Y).AddComponent<PlayerPortraitController>())];

        var record = rows.AddRow("Record", gap: 10).Tall(118);
        GlobalRating = AddNumber(record, "PROFILE_RATING");
        MatchesPlayed = AddNumber(record, "PROFILE_PLAYED");
        Wins = AddNumber(record, "PROFILE_WINS");
        Draws = AddNumber(record, "PROFILE_DRAWS");
        Losses = AddNumber(record, "PROFILE_LOSSES");

        Group = rows.AddCustomButton("Group", s_group).Tall(148);
        // Belongs to the equal faces in s_group: without it the row could still fade when it is
        // disabled.
        Group.DisabledAlpha = 1;
        var content = Group.Content!.Object;
        DivisionInfo = content.AddGroup("Division");
        DivisionMain = DivisionInfo.AddImage("Icon", null).At(Anchor.Left, 16, 2, 122, 122);
        DivisionOverlay = DivisionMain.Object.AddImage("Overlay", null);
        DivisionName = DivisionInfo.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 40, MostLines = 1 }, TextAlign.Left).Fill(158, 8, 250, 10);
        GroupStanding = DivisionInfo.AddLabel("Standing", "", Theme.Texts.CardNumber with { Size = 38, Smallest = 18, MostLines = 1 }, TextAlign.Right).At(Anchor.Right, -26, 0, 220, 60);
        NoDivisionInfo = content.AddLabel("None", LocMan.Get("PROFILE_NO_DIVISION"), Theme.Texts.Body with { Size = 26 }).Fill(20, 8, 20, 10).Object;

        // The list and the sign for no leagues share this group, so the sign appears where the
        // rows would be.
        var leagues = rows.AddGroup("Leagues");
        Leagues = LeagueRowView.AddList(leagues);
        _noLeagues = leagues.AddPanel("None", Theme.Panels.Tile).Object;
        _noLeagues.AddLabel("Text", LocMan.Get("PROFILE_NO_LEAGUES"), Theme.Texts.OnColor with { Size = 26 }).Fill(20, 8, 20, 10);
        _controls = rows.AddRow("Controls").Tall(112);
        Conversation = _controls.AddCustomButton("Conversation", LocMan.Get("PROFILE_WRITE"), Theme.Buttons.Play, icon: IconSet.Chat);
        Unfriend = _controls.AddCustomButton("Unfriend", LocMan.Get("PROFILE_UNFRIEND"), Theme.Buttons.Danger).Wide(220);
        AddFriend = _controls.AddCustomButton("Add friend", LocMan.Get("PROFILE_ADD_FRIEND"), Theme.Buttons.Play, icon: IconSet.Friends);
        Respond = _controls.AddCustomButton("Respond", LocMan.Get("PROFILE_RESPOND"), Theme.Buttons.Prize, icon: IconSet.Friends);
        Respond.Object.AddComponent<ScalePulser>(static glow => (glow.minScale, glow.maxScale) = (Vector3.One, new Vector3(1.03f)));
        CancelRequest = _controls.AddCustomButton("Cancel request", LocMan.Get("PROFILE_CANCEL_REQUEST"), Theme.Buttons.Danger);
        You = _controls.AddLabel("You", "", Theme.Texts.Heading with { Size = 30, Smallest = 18, MostLines = 1 });
        // In a wide window the photo takes the club card's place in the team half, and the card
        // moves to the top of the record half. In a narrow one the photo is hidden and the card
        // goes back above the portraits. The callback uses Leagues and _noLeagues, so both are
        // assigned before it is registered.
        main.WhenTurned(isWide =>
        {
            photo.SetActive(isWide);
            club.SetParent(isWide ? rows : team, keepWorld: false);
            club.SiblingIndex = 0;
            club.Tall(ClubHeight);
            // The row's height changes in the same ratio as its width, which keeps the portraits
            // in proportion. Were the narrow row 700 wide, the wide one would be 840 / 700 = 1.2
            // times as tall.
            players.Tall(size.Y * (isWide ? s_wideSize.X / size.X : 1));
            ShowWhatIsWide();
        });
    }

    /// <summary>
    /// A missing score is allowed and shows level 1 and zeros. A missing team leaves the name
    /// empty, and a missing formation hides all portraits.
    /// </summary>
    public void ShowUser(VorizaUser user, VorizaUserScore? score, GameRules rules)
    {
        // Has to come first, because the crest, the team's name, the portraits and the photo are
        // all taken from it. The team shown before is passed along to Read.
        _team = ShownTeam.Read(user, rules, _team);
        Username.Text = user.Name;
        _computer.Object.SetActive(user.Bot);
        You.Text = LocMan.Format("PROFILE_YOU", user.Name);
        Crest.CrestData = _team.Team?.Customization;
        TeamName.Text = _team.Team?.Name ?? "";
        // No score and a level of 0 both count as level 1. The same number goes into the label and
        // into the bar's calculation, so the two agree.
        var level = Math.Max(1, score?.Level ?? 1);
        Level.Text = LocMan.Format("GENERIC_LEVEL_UCASE", level);
        // The bar holds a share from 0 to 1, and the clamp keeps experience that doesn't fit the
        // level from pushing it past either end.
        LevelSlider.SetWithoutNotify(Math.Clamp(PlayPanel.calcXPFactor(score?.XP ?? 0, level), 0, 1));
        (GlobalRating.Text, MatchesPlayed.Text) = (Show(score?.Rating), Show(score?.MatchesPlayed));
        (Wins.Text, Draws.Text, Losses.Text) = (Show(score?.Wins), Show(score?.Draws), Show(score?.Losses));
        for (var i = 0; i < Portraits.Count; i++)
        {
            // With 3 players in the rules, portraits 3 and 4 get null and are hidden. A hidden
            // portrait keeps its former item, since only a real player is assigned.
            var player = i < rules.PlayerCount ? _team.Formation?.GetPlayerPosition(i)?.Player : null;
            Portraits[i].Object.SetActive(player is not null);
            if (player is not null) Portraits[i].MyItem = player;
        }
        ShowWhatIsWide();
    }

    /// <summary>
    /// The list is set first, because its new count decides whether the sign for no leagues
    /// appears.
    /// </summary>
    public void ShowLeagues(IEnumerable<LeaguesPanel.LeagueContainer> leagues)
    {
        Leagues.Set(leagues);
        ShowWhatIsWide();
    }

    /// <summary>
    /// Without a division only the sign is shown, and the former name and icon stay untouched in
    /// the hidden part. The row can be pressed only if there is a score and the panel for standings
    /// exists.
    /// </summary>
    public void ShowGroup(Group? group, Division? division, VorizaUserScore? score)
    {
        DivisionInfo.SetActive(division is not null);
        NoDivisionInfo.SetActive(division is null);
        Group.Interactable = score is not null && UIManager.HasPanel("new-scores");
        if (division is null) return;
        DivisionName.Text = LocUtil.GetDivisionName(division.DivisionName).ToUpper(CultureInfo.CurrentCulture);
        var icon = "DataFiles/division-icons/" + division.DivisionIcon;
        DivisionMain.Sprite = DataWrangler.GetSprite(icon, true);
        // An image without a sprite is switched off instead of being drawn empty.
        DivisionMain.Enabled = DivisionMain.Sprite is not null;
        // Not every icon needs an overlay, so its presence is checked before it is loaded.
        // Otherwise the overlay of the last division would stay visible on this one.
        DivisionOverlay.Enabled = DataWrangler.HasSprite(icon + "-overlay");
        if (DivisionOverlay.Enabled) DivisionOverlay.Sprite = DataWrangler.GetSprite(icon + "-overlay");
        // Third among twelve passes 3 and 12 to the text. A missing group or list of scores counts
        // as 0 entries, and a missing score gives a question mark.
        GroupStanding.Text = score is null ? "?" : LocMan.Format("PROFILE_PLACE", score.Ordinal, group?.UserScores?.Count ?? 0);
    }

    /// <summary>All others are hidden.</summary>
    public void ShowControls(ReadOnlySpan<SceneObject> shown)
    {
        // Goes through the row's direct children, the label included, so an empty span hides the
        // whole row.
        foreach (var control in _controls.Children) control.SetActive(shown.Contains(control));
    }

    /// <summary>
    /// The photo gets its formation only while it can be seen, so this has to run again when the
    /// window turns wide. An empty league list gets its sign only there too; in a narrow window the
    /// place stays blank.
    /// </summary>
    private void ShowWhatIsWide()
    {
        var isWide = Leagues.App.Graphics.IsWide;
        if (isWide) _photo.Show(_team?.Formation);
        _noLeagues.SetActive(isWide && Leagues.Count == 0);
    }

    /// <summary>
    /// Null becomes 0, and thousands are grouped in the manner of the current culture, such as
    /// 12,345 for 12345 in English.
    /// </summary>
    private static string Show(int? number) => $"{number ?? 0:#,##0}";

    /// <summary>
    /// The title serves both as the tile's name and as the key of its text. Only the number's label
    /// is returned, since the caption doesn't change afterwards.
    /// </summary>
    private static Label AddNumber(SceneObject row, string title)
    {
        var tile = row.AddPanel(title, Theme.Panels.Row).Object;
        tile.AddLabel("Title", LocMan.Get(title), Theme.Texts.Hint with { Size = 22, Smallest = 14, MostLines = 1 }).Row(14, 30, 6, 6);
        return tile.AddLabel("Number", "0", Theme.Texts.CardNumber with { Size = 36, Smallest = 18, MostLines = 1 }).Row(46, 46, 6, 6);
    }
}

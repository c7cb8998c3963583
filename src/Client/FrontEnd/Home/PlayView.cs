/*
 * Builds the home screen in its constructor and fills it on request. The rows are head, club,
 * arenas and foot; callbacks given to WhenTurned move them about when the window turns wide or
 * tall, so the same objects serve both layouts. ShowMoney, ShowTeam, ShowSpeaker and ShowBuild
 * copy values from the session and can be called again at will. FitCards is meant for every frame,
 * and whoever calls it has to refill the carousel when it returns true.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Packs;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Matches;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Home;

/// <summary>From top to bottom: purse, club, arenas, and what else there is to do.</summary>
internal sealed class PlayView
{
    /// <summary>
    /// The width limit caps the card's height too, since FitCards keeps the proportions of
    /// ArenaCardLayout.Size.
    /// </summary>
    private const float MostCardWidth = 610, CardMargin = 12, WideCardMargin = 34;
    private const float Gap = 12, TopMargin = 16, HeadHeight = 80, WideHeadTop = 4, ActionsHeight = 96, PacksHeight = 150, WidthBelow = 1500, GrowthBelow = 1.2f;

    /// <summary>
    /// Has to stand above s_division: static fields are initialised from top to bottom, and that
    /// style takes this one as its disabled face.
    /// </summary>
    private static readonly PanelStyle s_tag = new(22, Theme.Colors.Sky, Theme.Colors.SkyDeep) { Border = 3, BorderColor = Theme.Colors.Ink, Rim = 0.4f };
    private static readonly ButtonStyle s_division = new(Theme.Colors.Sky, Theme.Colors.SkyDeep, 22, 3, 4) { DisabledFace = s_tag };

    private static readonly ButtonStyle s_flag = new(Theme.Colors.Sky, Theme.Colors.SkyDeep, 26, 4, 5) { Text = Theme.Texts.Caption with { MostLines = 1, Smallest = 14 } };

    public readonly Label MoneySoft;
    public readonly Label MoneyHard;

    /// <summary>Coins and gems.</summary>
    public readonly Button[] Purses;
    public readonly Button Chat;
    public readonly Button Settings;

    /// <summary>Between the purse and the buttons.</summary>
    public readonly SceneObject HeadRoom;
    public readonly TeamRibbonController Ribbon;
    public readonly Button Profile;
    public readonly Button Division;
    public readonly Button Rating;
    public readonly ArenaCarousel Arenas;
    public readonly Button Practice;
    public readonly CustomButton Facebook;
    public readonly Label FacebookText;
    public readonly MascotPrompt Mascot;

    public readonly SceneObject Actions;
    public readonly SceneObject PackSlots;

    private readonly RectTransform _screen;
    private readonly SceneObject _stage;
    private readonly Image _divisionIcon;
    private readonly Label _divisionName;
    private readonly Label _build;
    /// <summary>
    /// The stage the cards were last fitted to. It starts at zero, so the first real size makes
    /// FitCards work.
    /// </summary>
    private Vector2 _stageSize;

    public PlayView(SceneObject screen)
    {
        TitlePicture.Add(screen, hasHeroes: false);
        screen.AddConfetti("Paper", ConfettiLooks.Idle);
        _screen = screen.Rect;
        var rows = screen.AddColumn().Widen().AddGroup("Rows");
        // The rows end 28 above the tab bar, which lies over the bottom of the screen.
        rows.Rect.Stretch(ScreenFrame.Margin, TabBarLayout.Height + 28, ScreenFrame.Margin, TopMargin);
        rows = rows.AddStack("Stack", Gap, margin: 0);

        var top = rows.AddGroup("Top").Tall(HeadHeight);
        var head = top.AddRow("Head", gap: 12);
        (MoneySoft, MoneyHard) = (AddPurse(head, IconSet.Coin, 222), AddPurse(head, IconSet.Bond, 178));
        // Has to come before the free room and the buttons are added: up to here the two purses
        // are the head's only children, and each one found gets an area to press.
        Purses = [.. head.Children.Select(static purse => purse.AddArea())];
        HeadRoom = head.AddGroup("Free");
        (Chat, Settings) = (AddButton(head, IconSet.Chat), AddButton(head, IconSet.Settings));

        // In a place of its own, which stays when the ribbon flies to another screen.
        var club = rows.AddGroup("Club").Tall(TeamRibbonLayout.Size.Y);
        // The ribbon's place is a child of the row, so its sides can move in while the row keeps
        // the full width for the head, which joins it in a wide window.
        var ribbon = club.AddGroup("Place");
        ribbon.Rect.MostWidth = ScreenFrame.ColumnWidth;
        // The purse is beside it, however narrow a wide window is.
        ribbon.WhenTurned(isWide =>
        {
            var side = isWide ? MoneyButtonController.Width + ScreenFrame.Margin : 0;
            ribbon.Rect.Stretch(left: side, right: side);
        });
        Ribbon = ribbon.AddTeamRibbon("Ribbon");
        (Profile, Rating) = (Ribbon.crestDisplay.Object.AddArea(), Ribbon.userRating.Object.Parent!.AddArea());
        Ribbon.teamName.Fill(148, 66, 186, 3);
        Division = Ribbon.Object.AddCustomButton("Division", s_division).At(Anchor.BottomLeft, 146, 18, 210, 46);
        // Where ShowTeam disables the button because there is no panel for scores, it still names
        // the division. So it stays opaque and merely takes the flat face of s_tag.
        Division.DisabledAlpha = 1;
        _divisionIcon = Division.Content!.Object.AddImage("Icon", null).At(Anchor.Left, 4, 0, 42, 42);
        _divisionName = Division.Content.Object.AddLabel("Name", "", Theme.Texts.Caption with { Size = 25, MostLines = 1, Smallest = 16 }).Fill(52, 2, 10, 2);

        // Two groups, one in the other: the outer one keeps its place among the rows, and FitCards
        // stretches the inner one beyond it to the edges of the screen.
        _stage = rows.AddGroup("Arenas").AddGroup("Stage");
        Arenas = _stage.AddCarousel<ArenaCarousel, Arena>("Arenas", Canvas.DesignSize.X, static list =>
        {
            // A flick goes one card on, not three.
            (list.itemSize, list.velocityCutoff) = (ArenaCardLayout.Size, 3000);
            // Runs for each card the carousel creates, also after DestroyCreatedItems. The pose is
            // looked for among inactive objects too, and a card without one simply does not sway.
            list.listItemTemplate = new Template("Arena", static row =>
            {
                row.BuildArenaCard();
                row.GetComponentInChildren<ArenaCardPose>(includeInactive: true)?.Sways = true;
            });
        });

        var foot = rows.AddGroup("Foot");
        var size = foot.AddGroup("Size").GrowInWideWindow(WidthBelow, PacksHeight);
        var below = size.AddHalves("Below", Gap);
        Actions = below.AddRow("Actions", gap: 12).Tall(ActionsHeight);
        Practice = AddPractice(Actions);
        PackSlots = below.AddRow("Packs", gap: 12).Tall(PacksHeight);
        PackSlots.SetActive(false);
        club.AddGroup("Heading").Row(-TopMargin, ScreenFrame.HeadHeight).AddWidePurse();
        // In a wide window the arenas get the height: buttons and purse stand left and right of the club, all packs in one row.
        screen.WhenTurned(isWide =>
        {
            top.SetActive(!isWide);
            // Does not keep its place on the screen, so that it lines up with its new parent; the
            // next line sets its height there.
            head.SetParent(isWide ? club : top, keepWorld: false);
            head.Row(isWide ? WideHeadTop : 0, HeadHeight);
            // The wide purse in the club's heading takes over, so these two hide.
            foreach (var purse in Purses) purse.Object.SetActive(!isWide);
            // In a tall window the free room has index 2, after both purses, and pushes the
            // buttons to the right. In a wide one it goes last, so the buttons stand on the left
            // and the other purse has the right.
            HeadRoom.SiblingIndex = isWide ? int.MaxValue : Purses.Length;
            // Tall: 96 for the actions, 12 between, 150 for the packs, 258 in all. Wide: both
            // share one row of 150, which may grow by 1.2 to 180.
            foot.Tall(isWide ? PacksHeight * GrowthBelow : ActionsHeight + Gap + PacksHeight);
            size.GetComponent<GrowToRoom>()!.Smallest = isWide ? 0 : 1;
            foot.Rect.MostWidth = isWide ? float.PositiveInfinity : ScreenFrame.ColumnWidth;
        });

        _build = screen.AddLabel("Build", "", Theme.Texts.Hint with { Size = 13, Color = Theme.Colors.Snow.WithAlpha(0.6f) }).Row(1, 16, 20, 20);
        // A flag at the edge: the arenas lie behind it.
        Facebook = screen.AddCustomButton("Facebook", s_flag).At(Anchor.TopLeft, -20, -238, 190, 58);
        FacebookText = Facebook.AddCaption("").Fill(30, 2, 14, 2);
        Mascot = screen.AddMascot();
    }

    /// <summary>
    /// Groups the digits and keeps a zero: 1234567 becomes 1,234,567 where the culture uses commas,
    /// and an empty purse shows 0.
    /// </summary>
    public void ShowMoney(Wallet wallet) => (MoneySoft.Text, MoneyHard.Text) = ($"{wallet.Soft:#,##0}", $"{wallet.Hard:#,##0}");

    public void ShowTeam(IUserSession session)
    {
        Ribbon.SetTeam(session.TeamManager.Team, hideRating: false);
        // Without a group, everybody is a rookie.
        var division = session.MyDivision ?? session.Metagame.NoobDivision;
        _divisionIcon.Sprite = DataWrangler.GetSprite("DataFiles/division-icons/" + division.DivisionIcon);
        // Without a sprite the image is switched off, and the name below starts at 12 instead of
        // 48 to use its room.
        _divisionIcon.Enabled = _divisionIcon.Sprite is not null;
        _divisionName.Fill(_divisionIcon.Enabled ? 48 : 12, 0, 12, 2);
        _divisionName.Text = LocUtil.GetDivisionName(division.DivisionName);
        // Whatever leads to a panel that this client does not have is turned off. Division,
        // rating, profile and purses still show something, so they only stop reacting; chat and
        // settings would be of no use and vanish.
        Division.Interactable = Rating.Interactable = UIManager.HasPanel("new-scores");
        Profile.Interactable = UIManager.HasPanel("user-profile");
        foreach (var purse in Purses) purse.Interactable = UIManager.HasPanel("store");
        Chat.Object.SetActive(UIManager.HasPanel("chat"));
        Settings.Object.SetActive(UIManager.HasPanel("settings"));
    }

    /// <summary>The user's own captain greets him.</summary>
    public void ShowSpeaker(IUserSession session)
    {
        // The captain is whoever stands at position 0 of the default formation. With nobody there,
        // the figure stays as it was.
        if (session.TeamManager.DefaultFormation.GetPlayerPosition(0)?.Player is { } captain) Mascot.Figure.ShowBody(captain);
    }

    /// <summary>For those who look for faults.</summary>
    public void ShowBuild(IUserSession session)
    {
        // Visible only if the setting for the log viewer is on; the text is filled in either way.
        _build.Enabled = SettingsManager.Instance["debug.log-viewer"].AsBool;
        _build.Text = $"{UIManager.Branch}/{UIManager.BuildID} | {MasterClient.PROTOCOL_VERSION} | {session.Username} | {session.ServerInfo?.tag}";
    }

    /// <summary>Cards are as large as the stage allows.</summary>
    /// <returns>Whether they have to be made anew for that.</returns>
    public bool FitCards()
    {
        // The arenas go from edge to edge, however narrow the rest is.
        var side = (((RectTransform)_stage.Rect.Parent!).Rect.Width - _screen.Rect.Width) / 2;
        _stage.Rect.Stretch(side, 0, side, 0);
        var stage = _stage.Rect.Rect.Size;
        // Most frames end here. A height of 0 means the layout has not run yet; the size is not
        // stored then, so a later frame tries again.
        if (stage == _stageSize || stage.Y <= 0) return false;
        _stageSize = stage;
        // In a wide window the guide's message stands below them.
        var margin = Arenas.App.Graphics.IsWide ? WideCardMargin : CardMargin;
        // The smaller of what fits between the margins and the height at full card width. If a
        // card were designed as 600 by 900, a stage 900 high with margins of 12 would give
        // min(876, 915) = 876, and the next line a card of 584 by 876.
        var height = Math.Min(stage.Y - 2 * margin, MostCardWidth / ArenaCardLayout.Size.X * ArenaCardLayout.Size.Y);
        Arenas.itemSize = ArenaCardLayout.Size * (height / ArenaCardLayout.Size.Y);
        Arenas.paddingTop = (stage.Y - height) / 2;
        // Half of what is left beside one card, so that the first and the last card can stand in
        // the middle too. A card of 584 on a stage of 1080 gets 248 on each side.
        Arenas.paddingLeft = Arenas.paddingRight = (stage.X - Arenas.itemSize.X) / 2;
        // The existing cards still have the old size. The carousel stays empty until the caller,
        // told by the result, sets it up again.
        Arenas.DestroyCreatedItems();
        return true;
    }

    /// <summary>
    /// Returns just the label for the amount. The group around it becomes a child of the row, which
    /// is how the constructor finds the purses. The panel starts 22 in from the left, because the
    /// icon hangs over its edge by 24.
    /// </summary>
    private static Label AddPurse(SceneObject row, Icon icon, float width)
    {
        var purse = row.AddGroup(icon.Name).Wide(width).AddPanel("Purse", Theme.Panels.Glass).Fill(22, 10, 0, 10).Object;
        purse.AddIcon(icon).At(Anchor.Left, -24, 0, 74, 74);
        return purse.AddLabel("Amount", "", Theme.Texts.Number with { Size = 34, MostLines = 1, Smallest = 18 }).Fill(48, 0, 12, 2);
    }

    // Quiet: the arenas are what the game is about.
    private static CustomButton AddPractice(SceneObject row)
    {
        var button = row.AddCustomButton("Practice", PackButton.Quiet).Wide(124);
        // Icon and text share the middle of the button, one moved up by 17, the other down by 24.
        button.Content!.Object.AddIcon(IconSet.Whistle).At(Anchor.Center, 0, 17, 58, 58);
        button.Content.Object.AddLabel("Text", LocMan.Get("PLAY_PRACTICE"), Theme.Texts.Caption with { Size = 20, MostLines = 1, Smallest = 12 }).At(Anchor.Center, 0, -24, 112, 32);
        return button;
    }

    private static CustomButton AddButton(SceneObject row, Icon icon) => row.AddCustomButton(icon, Theme.Buttons.Normal).Wide(80);
}

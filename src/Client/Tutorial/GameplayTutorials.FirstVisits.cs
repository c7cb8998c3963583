using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Friends;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Tutorial.Steps;

namespace Zendria.Client.Tutorial;

// These tours are offered when their screen is opened. While the user turns a colour wheel, they say nothing.
public static partial class GameplayTutorials
{
    /// <summary>Rows of a list that show what is spoken of where there is no room beside it.</summary>
    private const int Enough = 2;

    /// <summary>The lower end of a shield, which leaves room beside it in a nearly square window.</summary>
    private const float CrestTip = 0.25f;

    public static TutorialRunner.TutorialSequence PlayPanelIntro(PlayPanel panel)
    {
        return Tour("play-panel",
        [
            [
                new SimpleMessageStep(LocMan.Format("TUT_PLAY_00"), false, Next, false) { Place = BubblePlace.Above, Spare = See(Arenas), Subject = Prize },
                new ShowElementStep(panel.btnPractice, LocMan.Format("TUT_PLAY_01"), arrow: true, ring: false) { IsSlim = true, Spare = See(Plays) },
                new SimpleMessageStep(LocMan.Format("TUT_PLAY_05"), false, Done, true) { IsSlim = true, Spare = See(NextArenas) },
            ],
        ]);

        // A newcomer's first arena stands in the middle, and those right of it are locked.
        ArenaItem Arena() => (ArenaItem)panel.arenaCarousel.ItemControllers[Place()];

        int Place() => Math.Max(1, panel.arenaCarousel.GetClosestItemIndexForCurrentPosition());

        Component Prize() => Arena().txtWinPrize;

        // In a tall window the message only just stands between the arena's name and its prize.
        IEnumerable<Component> Arenas() => panel.App.Graphics.IsWide ? [Arena().txtWinPrize, Arena().txtRatingWin, Arena().txtRatingLose, Arena().btnPlay] : [Arena().btnPlay];

        IEnumerable<Component> NextArenas() => panel.App.Graphics.IsWide ? panel.arenaCarousel.ItemControllers.Skip(Place()) : Arenas();

        IEnumerable<Component> Plays() => panel.App.Graphics.IsWide ? panel.arenaCarousel.ItemControllers.Select(static card => ((ArenaItem)card).btnPlay) : [];
    }

    public static TutorialRunner.TutorialSequence LeaguesPanelIntro(LeaguesPanel panel)
    {
        return Tour("leagues-panel",
        [
            [InPassing(Say("TUT_LEAGUES_00", Leagues)), Say("TUT_LEAGUES_01", Leagues), Say("TUT_LEAGUES_02", Leagues)],
            [
                .. LeaguesPanel.HasCreated ? [] : Founding(), InPassing(Message(LocMan.Format("TUT_LEAGUES_04", LeaguesPanel.LEAGUES_MAX), about: Leagues)),
                Last("TUT_LEAGUES_05", Leagues),
            ],
        ]);

        // Whoever has opened one knows how.
        TutorialRunner.TutorialStep[] Founding() => [InPassing(Point(panel.btnCreate, "TUT_LEAGUES_03"))];

        IEnumerable<Component> Leagues() => Rows(panel.leagueList.ItemControllers, panel.btnCreate);
    }

    public static TutorialRunner.TutorialSequence FriendsPanelIntro(FriendsPanel panel)
    {
        return Tour("friends-panel", [[InPassing(Say("TUT_FRIENDS_00", Friends)), Say("TUT_FRIENDS_01", Friends)], [InPassing(Point(panel.btnAddFriends, "TUT_FRIENDS_02")), Last("TUT_FRIENDS_03", Friends)]]);

        IEnumerable<Component> Friends() => Rows(panel.friendsList.ItemControllers, panel.btnAddFriends);
    }

    public static TutorialRunner.TutorialSequence ScoresPanelIntro() => Tour("scores-panel", [[Last("TUT_SCORES_00")]]);

    public static TutorialRunner.TutorialSequence StorePanelIntro(StorePanel panel)
    {
        var tour = Tour("store-panel",
        [
            [InPassing(Say("TUT_STORE_00", () => panel.App.Graphics.IsWide ? Offers() : [.. Offers(), .. panel.Categories])), Point(panel.moneyButton, "TUT_STORE_01")],
            [
                InPassing(new ShowElementStep(panel.featuredContent.Rect, LocMan.Format("TUT_STORE_02"), arrow: false, ring: true) { IsPlainInWideWindow = true }),
                Last("TUT_STORE_03", () => [.. Offers(), panel.dezozList]),
            ],
        ]);
        // There is something to buy everywhere else.
        tour.IsFlat = true;
        return tour;

        IEnumerable<Component> Offers() => panel.App.Graphics.IsWide ? panel.featuredList.ItemControllers : [panel.featuredList];
    }

    public static TutorialRunner.TutorialSequence CrestPanelIntro(CrestEditPanel panel)
    {
        return Tour("crest-panel",
        [
            [
                // What the tabs are for stands on them.
                InPassing(Tell("TUT_CREST_00", Subjects, isFlat: true)), Silence(), Silence(),
                InPassing(new ShowElementStep(panel.OpenEditor.firstColor, LocMan.Format("TUT_CREST_03"), arrow: true, ring: false) { IsFlat = true, Spare = Subjects }),
                Tell("TUT_CREST_04", Subjects, Done, isFlat: true),
            ],
        ]);

        // A tall window has no room beside all of them.
        IEnumerable<Rect> Subjects() => panel.App.Graphics.IsWide ? PartsOf(panel) : [panel.Crest.Object.Rect.WorldArea];
    }

    private static IEnumerable<Rect> PartsOf(CrestEditPanel panel)
    {
        var (crest, tip) = (panel.Crest.Object.Rect.WorldArea, panel.App.Graphics.IsBroad ? 0 : CrestTip);
        var shield = new Rect(crest.Min + new Vector2(0, tip * crest.Height), crest.Size * new Vector2(1, 1 - tip));
        return new Component[] { panel.Heading, panel.btnShape, panel.btnEmblem, panel.OpenEditor }.Select(static part => part.Object.Rect.WorldArea).Append(shield);
    }

    public static TutorialRunner.TutorialSequence KitPanelIntro(KitEditPanel panel)
    {
        var editor = panel.customizationController;
        return Tour("kit-panel",
        [
            [
                InPassing(Tell("TUT_KIT_00", Figure)), new PressButtonStep(panel.btnPlayerShirt, LocMan.Format("TUT_KIT_01")) { Spare = Figure }, new PauseStep(0.5f) { Until = () => panel.IsZoomedIn },
                PointBeside(editor.custList, "TUT_KIT_02", ringed: true), PointBeside(editor.firstColor, "TUT_KIT_03"),
                new PressButtonStep(panel.btnBackOut, LocMan.Format("TUT_KIT_04")) { Spare = Figure, Bystanders = Figure }, new PauseStep(0.5f),
            ],
            // Pressed, they open a page that hides the keeper's switch.
            [Ring(panel.btnPlayerShorts, "TUT_KIT_05", () => FigureAndParts(panel), ringed: true)],
            [
                Ring(panel.btnKeeperSel, "TUT_KIT_06", () => panel.App.Graphics.IsWide ? FigureAndParts(panel) : Figure()),
                Tell("TUT_KIT_07", Figure, Done),
            ],
        ], panel.btnPlayerShirt, panel.btnPlayerShorts, panel.btnKeeperSel);

        // An arrow from above would cross the shirt.
        ShowElementStep PointBeside(Component target, string key, bool ringed = false) =>
            new(target, LocMan.Format(key), arrow: true, ring: false) { RingsInTallWindow = ringed, Spare = Figure };

        IEnumerable<Rect> Figure() => [panel.FigureArea];
    }

    private static IEnumerable<Rect> FigureAndParts(KitEditPanel panel) => panel.PlayerParts.Select(static part => part.Object.Rect.WorldArea).Append(panel.FigureArea);

    /// <summary>A wide window has the own team beside the list, which nobody speaks of.</summary>
    private static IEnumerable<Component> Rows(IReadOnlyList<Component> rows, Button button) =>
        (button.App.Graphics.IsWide ? rows : rows.Take(Enough)).Append(button);
}

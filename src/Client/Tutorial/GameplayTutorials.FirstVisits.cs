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
    /// <summary>Rows of a list that show what is spoken of.</summary>
    private const int Enough = 2;

    /// <summary>So many logos are everybody's. They come first in their list.</summary>
    private const int FirstDesigns = 5;

    public static TutorialRunner.TutorialSequence PlayPanelIntro(PlayPanel panel)
    {
        return Tour("play-panel",
            [[Message(LocMan.Format("TUT_PLAY_00"), place: BubblePlace.Above, about: Arenas), Point(panel.btnPractice, "TUT_PLAY_01"), Last("TUT_PLAY_05", Arenas)]]);

        IEnumerable<Component> Arenas() => panel.arenaCarousel.ItemControllers;
    }

    public static TutorialRunner.TutorialSequence LeaguesPanelIntro(LeaguesPanel panel)
    {
        return Tour("leagues-panel",
        [
            [Say("TUT_LEAGUES_00", Leagues), Say("TUT_LEAGUES_01", Leagues), Say("TUT_LEAGUES_02", Leagues)],
            [
                Point(panel.btnCreate, "TUT_LEAGUES_03"), Message(LocMan.Format("TUT_LEAGUES_04", LeaguesPanel.LEAGUES_MAX), about: Leagues),
                Last("TUT_LEAGUES_05"),
            ],
        ]);

        IEnumerable<Component> Leagues() => panel.leagueList.ItemControllers.Take(Enough);
    }

    public static TutorialRunner.TutorialSequence FriendsPanelIntro(FriendsPanel panel)
    {
        return Tour("friends-panel", [[Say("TUT_FRIENDS_00", Friends), Say("TUT_FRIENDS_01", Friends)], [Point(panel.btnAddFriends, "TUT_FRIENDS_02"), Last("TUT_FRIENDS_03")]]);

        IEnumerable<Component> Friends() => panel.friendsList.ItemControllers.Take(Enough);
    }

    public static TutorialRunner.TutorialSequence ScoresPanelIntro() => Tour("scores-panel", [[Last("TUT_SCORES_00")]]);

    public static TutorialRunner.TutorialSequence StorePanelIntro(StorePanel panel) => Tour("store-panel",
    [
        [Say("TUT_STORE_00", () => [panel.featuredList]), Point(panel.moneyButton, "TUT_STORE_01")],
        [
            new ShowElementStep(panel.featuredContent.Rect, LocMan.Format("TUT_STORE_02"), arrow: true, ring: false),
            Last("TUT_STORE_03", () => [panel.featuredList, panel.dezozList]),
        ],
    ]);

    public static TutorialRunner.TutorialSequence CrestPanelIntro(CrestEditPanel panel)
    {
        return Tour("crest-panel",
            [[Passing, Beside(panel.btnShape, "TUT_CREST_01"), Beside(panel.btnEmblem, "TUT_CREST_02"), Beside(panel.OpenEditor.firstColor, "TUT_CREST_03"), Passing]]);

        ShowElementStep Beside(Component target, string key) => Point(target, key, Subjects);

        // A tall window has no room beside all of them.
        IEnumerable<Component> Subjects() => !panel.App.Graphics.IsWide ? [panel.Crest]
            : [panel.Crest, panel.Heading, panel.btnShape, panel.btnEmblem, .. panel.OpenEditor.custList.ItemControllers.Take(FirstDesigns)];
    }

    public static TutorialRunner.TutorialSequence KitPanelIntro(KitEditPanel panel)
    {
        var editor = panel.customizationController;
        return Tour("kit-panel",
        [
            [
                Passing, new PressButtonStep(panel.btnPlayerShirt, LocMan.Format("TUT_KIT_01")) { Spare = Figure }, new PauseStep(0.5f),
                PointBeside(editor.custList, "TUT_KIT_02"), PointBeside(editor.firstColor, "TUT_KIT_03"), Passing, new PauseStep(0.5f),
            ],
            [
                PointBeside(panel.btnPlayerShorts, "TUT_KIT_05"), PointBeside(panel.btnKeeperSel, "TUT_KIT_06"),
                new SimpleMessageStep(LocMan.Format("TUT_KIT_07"), false, Done, true) { Spare = Figure },
            ],
        ], panel.btnPlayerShirt, panel.btnPlayerShorts);

        ShowElementStep PointBeside(Component target, string key) => new(target, LocMan.Format(key), arrow: true, ring: false) { Spare = Figure };

        IEnumerable<Rect> Figure() => [panel.FigureArea];
    }
}

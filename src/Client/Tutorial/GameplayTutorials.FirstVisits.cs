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
    public static TutorialRunner.TutorialSequence PlayPanelIntro(PlayPanel panel) => Tour("play-panel",
        [[Message(LocMan.Format("TUT_PLAY_00"), place: BubblePlace.Above), Point(panel.btnPractice, "TUT_PLAY_01"), Last("TUT_PLAY_05")]]);

    public static TutorialRunner.TutorialSequence LeaguesPanelIntro(LeaguesPanel panel) => Tour("leagues-panel",
    [
        [Say("TUT_LEAGUES_00"), Say("TUT_LEAGUES_01"), Say("TUT_LEAGUES_02")],
        [Point(panel.btnCreate, "TUT_LEAGUES_03"), Message(LocMan.Format("TUT_LEAGUES_04", LeaguesPanel.LEAGUES_MAX)), Last("TUT_LEAGUES_05")],
    ]);

    public static TutorialRunner.TutorialSequence FriendsPanelIntro(FriendsPanel panel) => Tour("friends-panel",
        [[Say("TUT_FRIENDS_00"), Say("TUT_FRIENDS_01")], [Point(panel.btnAddFriends, "TUT_FRIENDS_02"), Last("TUT_FRIENDS_03")]]);

    public static TutorialRunner.TutorialSequence ScoresPanelIntro() => Tour("scores-panel", [[Last("TUT_SCORES_00")]]);

    public static TutorialRunner.TutorialSequence StorePanelIntro(StorePanel panel) => Tour("store-panel",
    [
        [Say("TUT_STORE_00"), Point(panel.moneyButton, "TUT_STORE_01")],
        [new ShowElementStep(panel.featuredContent.Rect, LocMan.Format("TUT_STORE_02"), arrow: true, ring: false), Last("TUT_STORE_03")],
    ]);

    public static TutorialRunner.TutorialSequence CrestPanelIntro(CrestEditPanel panel)
    {
        return Tour("crest-panel",
            [[Passing, Beside(panel.btnShape, "TUT_CREST_01"), Beside(panel.btnEmblem, "TUT_CREST_02"), Beside(panel.OpenEditor.colorPicker1, "TUT_CREST_03"), Passing]]);

        ShowElementStep Beside(Component target, string key) => new(target, LocMan.Format(key), arrow: true, ring: false) { Spare = panel.Crest };
    }

    public static TutorialRunner.TutorialSequence KitPanelIntro(KitEditPanel panel)
    {
        var editor = panel.customizationController;
        return Tour("kit-panel",
        [
            [
                Passing, new PressButtonStep(panel.btnPlayerShirt, LocMan.Format("TUT_KIT_01")), new PauseStep(0.5f),
                Point(editor.custList, "TUT_KIT_02"), Point(editor.colorPicker1, "TUT_KIT_03"), Passing, new PauseStep(0.5f),
            ],
            [Point(panel.btnPlayerShorts, "TUT_KIT_05"), Point(panel.btnKeeperSel, "TUT_KIT_06"), Last("TUT_KIT_07")],
        ], panel.btnPlayerShirt, panel.btnPlayerShorts);
    }
}

/*
 * Walks through the tours and guides of the front end as a user would, by pressing buttons,
 * changing screens and waiting for messages. The constructor builds the tours page and waits for
 * the play screen, so a test begins there with its own host, which Dispose closes. AwaitMessage
 * steps the host until a text is fully shown, and TurnPage adds a press on NEXT. The tests then
 * compare the runner's state, the current screen and the number that Click returns.
 */
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tutorial.Tests;

public sealed class ScreenToursTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly IGalleryScene _page = GalleryScenes.Find("Tutorial/Tours")!;

    public ScreenToursTests()
    {
        _host.App.Scenes.Load(_page.Build);
        _host.AwaitScreen("play");
    }

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_screen_is_explained_at_the_first_visit_and_only_then()
    {
        var messages = 0;
        var script = new GalleryScript { Photographed = _ => messages++ };
        _page.Script(script);
        for (var player = new ScriptPlayer(_host.App, script); !player.IsDone; _host.Step()) player.Advance();
        foreach (var screen in new[] { "play", "store", "edit-kit" })
        {
            _host.GoTo(screen);
            Assert.False(Runner.Running);
        }
        // The script's photographs are counted, so a message added to or taken from a tour it
        // visits can change this number.
        Assert.Equal(29, messages);
        Assert.Empty(_host.Errors.Select(static error => error.Text));
    }

    [Fact]
    public void Whatever_the_user_presses_does_its_job_and_the_tour_stands_back()
    {
        AwaitMessage("TUT_PLAY_00");
        _host.Click(UIManager.instance!.tabSwitcher!.Buttons[0].Object);
        _host.AwaitScreen("store");
        AwaitMessage("TUT_STORE_00");
        _host.Click(UIManager.instance.tabSwitcher.Buttons[2].Object);
        _host.GoTo("play");
        // He didn't want to hear more of either part.
        Assert.False(Runner.Running || Runner.blockerPanel!.Object.ActiveSelf || Runner.MessagePanel.Object.ActiveSelf);
        // Leaving gave up the part that was being told, not the whole tour: the next visit to the
        // store goes on with TUT_STORE_02.
        _host.GoTo("store");
        AwaitMessage("TUT_STORE_02");
    }

    /// <summary>The next message stands elsewhere, and something else lies there now.</summary>
    [Fact]
    public void A_second_press_on_NEXT_does_nothing()
    {
        AwaitMessage("TUT_PLAY_00");
        _host.Click(Runner.MessagePanel.btnNext.Object);
        var store = UIManager.instance!.tabSwitcher!.Buttons[0].Object;
        _host.Click(store);
        AwaitMessage("TUT_PLAY_01");
        // This press comes as soon as the message is fully shown and still does nothing, as the
        // screen after 30 frames proves. The same press is then taken.
        _host.Click(store);
        _host.Step(30);
        Assert.Equal((true, "play"), (Runner.Running, UIManager.instance.CurrentPanel?.Tab.tabName));
        _host.Click(store);
        _host.AwaitScreen("store");
    }

    [Fact]
    public void What_a_tour_points_at_can_be_pressed_and_the_tour_goes_on()
    {
        // The third visit tells of the goalkeeper.
        SettingsManager.Instance["tutorial.kit-panel-visits"].AsInt = 2;
        _host.GoTo("edit-kit");
        AwaitMessage("TUT_KIT_06");
        _host.Step(30);
        Assert.Equal(LocMan.Get("TUT_GENERIC_NEXT"), Runner.MessagePanel.btnNext.Object.GetComponentInChildren<Label>()!.Text);
        // Click returns 1 when the press reached the button. NEXT is offered here as well, yet the
        // target may be pressed and leads on to TUT_KIT_07.
        Assert.Equal(1, _host.Click(UIManager.FindPanel<KitEditPanel>("edit-kit")!.btnKeeperSel.Object));
        AwaitMessage("TUT_KIT_07");
    }

    [Fact]
    public void Nobody_closes_a_last_word_or_waits_for_another_or_hears_how_to_do_what_he_has_done()
    {
        var panel = Runner.MessagePanel;
        _host.GoTo("real-leagues");
        // canClose goes with the wording: while more follows, the message can be closed and its
        // button says NEXT; the last one can't be closed and says DONE.
        foreach (var (key, canClose) in new[] { ("TUT_LEAGUES_00", true), ("TUT_LEAGUES_01", true), ("TUT_LEAGUES_02", false) })
        {
            AwaitMessage(key);
            Assert.Equal(canClose, panel.btnClose.Object.ActiveInHierarchy);
            Assert.Equal(LocMan.Get(canClose ? "TUT_GENERIC_NEXT" : "TUT_GENERIC_DONE"), panel.btnNext.Object.GetComponentInChildren<Label>(includeInactive: true)!.Text);
            _host.Click(panel.btnNext.Object);
        }
        _host.GoTo("team");
        var session = IUserSession.Current!;
        session.PrivateLeagues.LeagueDetails.Values.First().Data.CreatedBy = new() { UserID = session.UserID };
        _host.GoTo("real-leagues");
        // Waits for whichever message comes, so a wrong one fails at the comparison below.
        // AwaitMessage would not do, as it passes no arguments and this text is formatted with a
        // 10.
        _host.StepUntil(() => panel.IsFullyShown);
        Assert.Equal(LocMan.Format("TUT_LEAGUES_04", 10), panel.txtMessage.Text);
    }

    [Fact]
    public void Nobody_is_asked_to_press_what_is_away()
    {
        var kits = UIManager.FindPanel<KitEditPanel>("edit-kit")!;
        StaticData.introMode = true;
        _host.GoTo("edit-kit");
        Assert.Equal(1, _host.Click(kits.btnPlayerShorts.Object));
        // Until now, something else had his attention.
        StaticData.introMode = false;
        // The tour was held back while introMode was set, and the press has zoomed in meanwhile.
        // Even 120 frames after the hold is gone it must not start, since what it would point at
        // is away.
        _host.Step(120);
        Assert.Equal((true, false), (kits.IsZoomedIn, Runner.Running));
    }

    [Fact]
    public void Nobody_hears_of_the_shorts_who_has_changed_them()
    {
        var kits = UIManager.FindPanel<KitEditPanel>("edit-kit")!;
        _host.GoTo("edit-kit");
        AwaitMessage("TUT_KIT_00");
        Assert.Equal(1, _host.Click(kits.btnPlayerShorts.Object));
        // Leaving and returning makes a second visit. The press on the shorts has settled that
        // part, so the tour goes on at TUT_KIT_06.
        _host.GoTo("team");
        _host.GoTo("edit-kit");
        AwaitMessage("TUT_KIT_06");
    }

    [Fact]
    public void A_guide_shows_what_a_team_can_change_and_only_its_last_word_lets_the_user_go()
    {
        _host.GoTo("team");
        StaticData.introMode = true;
        var team = UIManager.FindPanel<NuTeamPanel>("team")!;
        Runner.Play(GameplayTutorials.PostRenameGiveUp(team));
        TurnPage("TUT_PMATCH_04");
        // These messages follow one another without a press on NEXT. Click gives 0 because the
        // button did not get the press, so no editor opens and the guide stays on the team screen.
        foreach (var (key, button) in new[] { ("TUT_PMATCH_05", team.btnEditCrest), ("TUT_PMATCH_06", team.btnEditKit), ("TUT_PMATCH_07", team.btnEditFormation) })
        {
            AwaitMessage(key);
            // A press on what it shows has been understood, and does no more.
            Assert.Equal(0, _host.Click(button.Object));
        }
        AwaitMessage("TUT_PMATCH_08");
        Assert.Equal((true, "team"), (StaticData.introMode, UIManager.instance!.CurrentPanel?.Tab.tabName));
        Assert.Equal(1, _host.Click(UIManager.instance.tabSwitcher!.Buttons[2].Object));
        _host.AwaitScreen("play");
        Assert.Equal((false, false), (Runner.IsBinding, StaticData.introMode));
    }

    /// <summary>Nobody can read what moves, and a button would flee from the pointer.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1440, 810)]
    public void A_message_stays_where_it_was_when_it_could_first_be_read(int width, int height)
    {
        _host.Resize(width, height);
        _host.GoTo("team");
        Runner.Play(GameplayTutorials.PostRenameSuccess(UIManager.FindPanel<NuTeamPanel>("team")!));
        foreach (var key in new[] { "TUT_PMATCH_02", "TUT_PMATCH_05", "TUT_PMATCH_06", "TUT_PMATCH_07", "TUT_PMATCH_08" })
        {
            AwaitMessage(key);
            var place = Runner.MessagePanel.panelTransform.LocalPosition;
            // A passing message goes away by itself, so it is watched for 60 frames, a lasting one
            // for 300. The key stands on both sides of the comparison so that a failure names the
            // message.
            _host.Step(Runner.MessagePanel.IsPassing ? 60 : 300);
            Assert.Equal((key, place), (key, Runner.MessagePanel.panelTransform.LocalPosition));
        }
    }

    [Fact]
    public void Whoever_was_not_led_to_his_team_reads_once_who_he_is_and_is_there_with_one_press()
    {
        IUserSession.Current!.MyGlobalScore!.MatchesPlayed = 1;
        TutorialTour.Forget("tutorial.names");
        _host.GoTo("team");
        _host.GoTo("play");
        _host.StepUntil(static () => Runner.MessagePanel.IsFullyShown);
        Assert.Equal(LocMan.Format("TUT_NAMES", IUserSession.Current.MyAccount!.Name), Runner.MessagePanel.txtMessage.Text);
        Assert.Equal(1, _host.Click(UIManager.instance!.tabSwitcher!.Buttons[1].Object));
        _host.AwaitScreen("team");
        _host.GoTo("play");
        Assert.False(Runner.Running);
    }

    private void TurnPage(string key)
    {
        AwaitMessage(key);
        _host.Click(Runner.MessagePanel.btnNext.Object);
    }

    /// <summary>
    /// Format gets no arguments here, so texts that need one have to be awaited by hand. The panel
    /// is read anew in each frame.
    /// </summary>
    private void AwaitMessage(string key) =>
        _host.StepUntil(() => Runner.MessagePanel is { IsFullyShown: true } panel && panel.txtMessage.Text == LocMan.Format(key));
}

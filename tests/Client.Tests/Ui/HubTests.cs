/*
 * Tests what the hub does across its screens: the back key, quitting, banners, flying elements,
 * tabs and the first frames of a session. Most tests open the play screen with HubFixture, act
 * through the hub or the host and then step far enough for animations to end. Settings and the
 * session are static, so where the start itself is tested they are prepared before the hub is
 * built.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Records;
using Zendria.Core.Records.People;
using Zendria.Engine.Input;

namespace Zendria.Client.Tests.Ui;

public sealed class HubTests
{
    [Fact]
    public void Back_closes_the_dialog_then_asks_the_screen_then_whether_to_quit()
    {
        using var hub = new HubFixture().Opened("play");
        var dialogs = hub.Hub.dlgMgr;
        hub.Host.Press(Key.Escape);
        // The screen has taken the key, so no dialog was opened; -1 is the number for none.
        Assert.Equal(-1, dialogs.ActiveDialogUID);

        hub["play"].TakesBack = false;
        hub.Host.Press(Key.Escape);
        Assert.True(dialogs.DialogActive);
        // The waits between the presses give the dialog time to open or close before the next key
        // arrives.
        hub.Host.Step(30);
        hub.Host.Press(Key.Escape);
        Assert.False(dialogs.DialogActive);
        hub.Host.Step(30);
        hub.Host.Press(Key.Escape);
        Assert.True(dialogs.DialogActive);
    }

    [Fact]
    public void The_quit_question_can_be_asked_again_after_all_dialogs_were_dropped()
    {
        using var hub = new HubFixture().Opened("play");
        hub.Hub.dlgMgr.ShowMessageBox("first", "OK");
        hub.Host.Step(20);
        hub.Hub.ShowExitDialog();
        // CancelAll drops the question without an answer. The hub must not go on believing that it
        // is still being asked, or the next request would show nothing.
        hub.Hub.dlgMgr.CancelAll();
        hub.Host.Step(30);
        hub.Hub.ShowExitDialog();
        hub.Host.Step();
        Assert.True(hub.Hub.dlgMgr.DialogActive);
    }

    [Fact]
    public void Everything_is_forgotten_only_after_two_questions()
    {
        using var hub = new HubFixture().Opened("play");
        var preference = SettingsManager.Instance["audio.muteAll"];
        preference.AsBool = true;
        hub.Hub.AskForFactoryReset();
        foreach (var question in (ReadOnlySpan<string>)["SETTINGS_FACTORY_RESET_CONFIRM", "SETTINGS_FACTORY_RESET_CONFIRM_2"])
        {
            hub.Host.Step(40);
            Assert.Equal(LocMan.Get(question), hub.ReadDialog());
            // The setting has to survive until the second yes, so it is checked before each
            // answer.
            Assert.True(preference.AsBool);
            hub.Hub.dlgMgr.OnQuestionBoxYes();
        }
        hub.Host.Step(40);
        Assert.False(SettingsManager.Instance["audio.muteAll"].AsBool);
    }

    [Fact]
    public void Quitting_fades_out_first_and_a_second_request_does_not_wait()
    {
        foreach (var twice in (ReadOnlySpan<bool>)[false, true])
        {
            // Each pass needs a hub of its own, since the first one ends with its game quitting.
            using var hub = new HubFixture().Opened("play");
            var session = StaticData.ConstructMasterClient();
            hub.Hub.fader.InstantOpen();
            // The switch is still under way when the game is asked to quit, so the store could yet
            // be opened during the fade.
            hub.Hub.SwitchTo("store");
            hub.Host.App.Quit();
            // The first request only starts the fade. The game quits when the fade is over, or at
            // once if a second request comes.
            Assert.False(hub.Host.App.IsQuitting);
            Assert.True(hub.Hub.fader.IsAnimating);
            if (twice) hub.Host.App.Quit();
            else hub.Host.Step(40);
            Assert.True(hub.Host.App.IsQuitting);
            Assert.Null(StaticData.masterClient);
            Assert.Equal(MasterClient.State.Disconnected, session.ConnectionState);
            // It would look for the session that has gone.
            Assert.Empty(hub["store"].Calls);
        }
    }

    [Fact]
    public void The_stored_volumes_hold_from_the_start()
    {
        var host = new CleanGame();
        // The volume is stored and read before the hub exists, so the test covers a value found at
        // the start and not a change made while the hub runs. A volume of 0 gives the level -80.
        SettingsManager.Instance["audio.musicVolume"].AsFloat = 0;
        GamePrefs.ReadSettings();
        using var hub = new HubFixture(host: host);
        Assert.Equal(-80, host.App.Audio.GetLevel("MusicVolume"));
    }

    [Fact]
    public void A_banner_waits_for_the_window()
    {
        using var hub = new HubFixture().Opened("play");
        hub.Host.App.SetPaused(true);
        hub.Hub.notificationMgr.ShowNotification("News", "");
        // Both titles belong to the same talk, so the later one replaces the earlier while they
        // wait. The news has no talk and keeps its place.
        foreach (var title in (ReadOnlySpan<string>)["Ann: hi", "Ann: are you there?"]) hub.Hub.notificationMgr.ShowNotification(title, "", talk: "ann");
        Assert.Empty(hub.TakeBanners());
        hub.Host.App.SetPaused(false);
        Assert.Equal(["News", "Ann: are you there?"], hub.TakeBanners());
    }

    [Fact]
    public void Whoever_was_away_hears_of_an_invitation_that_still_holds_whatever_the_friend_has_written_after_it()
    {
        using var hub = new HubFixture().Opened("play");
        hub.Host.App.SetPaused(true);
        foreach (var id in (ReadOnlySpan<string>)["ann", "bob"])
            hub.Hub.HandleMasterClientEvent(new(MasterClient.ClientEventType.MatchRequestReceived, data: new SimpleUser { UserID = id, Name = id }));
        hub.Host.Step(10);
        // The message shares its talk with the invitation from ann but must not push it out. The
        // invitation from bob is withdrawn while it waits, so it gets no banner.
        hub.Hub.notificationMgr.ShowNotification("ann: where are you?", "", talk: "ann");
        hub.Hub.HandleMasterClientEvent(new(MasterClient.ClientEventType.MatchRequestCanceled, data: new SimpleUser { UserID = "bob", Name = "bob" }));
        hub.Host.App.SetPaused(false);
        Assert.Equal(["ann: where are you?", "ann"], hub.TakeBanners());
    }

    [Fact]
    public void The_session_is_first_driven_in_the_eleventh_frame()
    {
        var session = StaticData.masterClient = new(new VorizaServerInfo());
        // While the queue counts as busy, the poll is only put in line. It becomes pending when
        // the hub drives the session for the first time, which makes that frame visible to the
        // test.
        session.Requests.CurrentlyProcessing = true;
        session.Requests.Process(new EventsPoll(""));
        session.Requests.CurrentlyProcessing = false;
        // The session has to be in place by now, because the constructor already runs the first
        // ten frames.
        using var hub = new HubFixture(10);
        Assert.False(session.Requests.IsRequestPending(RequestTypes.EventsPoll));
        hub.Host.Step();
        Assert.True(session.Requests.IsRequestPending(RequestTypes.EventsPoll));
    }

    [Fact]
    public void An_element_flies_to_its_target_and_is_back_in_its_place_afterwards()
    {
        using var hub = new HubFixture().Opened("play");
        // The groups before and after the card show whether it returns to its old place among its
        // siblings and not just to its old parent.
        var before = hub["play"].Object.AddGroup("Before");
        var card = hub["play"].Object.AddImage("Card", null).At(Anchor.TopLeft, 20, -20, 100, 100).Object;
        hub["play"].Object.AddGroup("After");
        var slot = hub["item"].Object.AddImage("Slot", null).At(Anchor.BottomRight, -50, 90, 100, 100).Object;
        // The card changes its parent on the way, so the target is kept as a position in the
        // scene, but home as one within the parent.
        var (home, target) = (card.Transform.LocalPosition, slot.Transform.Position);

        // The pair has to be pushed before the switch, which picks it up and moves the card to the
        // bridge.
        UIManager.PushTransitionalItem(card, slot);
        hub.Hub.SwitchTo("item");
        Assert.Same(hub.Hub.transitionBridge, card.Parent);
        Assert.False(slot.ActiveSelf);
        hub.Host.StepUntil(() => hub.Hub.CurrentPanel == hub["item"]);
        Assert.Equal(target, card.Transform.Position);
        hub.Host.Step(10);
        Assert.True(slot.ActiveSelf);
        Assert.Same(before.Parent, card.Parent);
        Assert.Equal(before.SiblingIndex + 1, card.SiblingIndex);
        Assert.Equal(home, card.Transform.LocalPosition);
    }

    [Fact]
    public void A_new_window_size_lays_out_everything_that_moves_between_states()
    {
        using var hub = new HubFixture().Opened("play");
        var ball = hub["play"].Object.AddImage("Ball", null).Centered(Anchor.Center, 0, 0, 100, 100).Object.AddComponent<Choreographer>(static ball =>
            (ball.states, ball.initialState) = ([new("left", new(-0.5f, 0), new(0.5f, 0), default), new("right", new(0.5f, 0), new(-0.5f, 0), default)], "left"));
        // Half the parent's width to the left and half its own to the right: -360 + 50 = -310.
        // After the resize the layout is 1920 wide, which gives -960 + 50 = -910.
        Assert.Equal(-310, ball.Object.Rect.AnchoredPosition.X, 2);
        hub.Host.Resize(1440, 960);
        hub.Host.Step();
        Assert.Equal(-910, ball.Object.Rect.AnchoredPosition.X, 2);
        ball.TransitionTo("right", 0.5f);
        // Fifteen frames are half of the transition, and the old state's name holds until its end.
        hub.Host.Step(15);
        Assert.Equal("left", ball.CurrentStateName);
        hub.Host.Step(20);
        Assert.Equal("right", ball.CurrentStateName);
        Assert.Equal(910, ball.Object.Rect.AnchoredPosition.X, 2);
    }

    [Fact]
    public void A_tab_is_raised_with_its_screen_and_clicks_wait_for_the_switch()
    {
        using var hub = new HubFixture().Opened("play");
        var tabs = hub.Hub.tabSwitcher?.Buttons ?? [];
        tabs[1].OnClick();
        // The switch to the team is already running, so this click must not lead to the store.
        tabs[2].OnClick();
        hub.Host.Step(40);
        Assert.Same(hub["team"], hub.Hub.CurrentPanel);
        Assert.Equal([false, true, false], tabs.Select(tab => tab.IsRaised));
    }

    [Fact]
    public void The_hub_of_a_match_has_dialogs_and_banners_but_no_screens()
    {
        using var host = new CleanGame();
        host.App.Scenes.Load(static scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            HubLayout.BuildMatch(scene);
        });
        // The managers are reached through the static members here, as code without a hub at hand
        // would do it.
        UIManager.DialogMgr.ShowMessageBox("Half-time", "OK");
        UIManager.Notifications.ShowNotification("Marta", "Hello");
        host.Step(20);
        Assert.True(UIManager.DialogMgr.DialogActive);
        Assert.Null(UIManager.instance?.CurrentPanel);
        Assert.Empty(host.Errors);
    }

    /// <summary>
    /// The text needs four lines, of which the third is not kept, and the second must be a number.
    /// If anything is missing or unreadable, even the parts that could be read give way to the
    /// defaults.
    /// </summary>
    [Theory]
    [InlineData("desktop\n12\n-\nmain\n", "desktop", 12, "main")]
    [InlineData("desktop\n12\n-", "Unknown", -1, "UNKNOWN")]
    [InlineData("desktop\nx\n-\nmain", "Unknown", -1, "UNKNOWN")]
    [InlineData(null, "Unknown", -1, "UNKNOWN")]
    public void Build_information_is_read_whole_or_not_at_all(string? text, string platform, long id, string branch) =>
        Assert.Equal(new BuildInfo(platform, id, branch), BuildInfo.Parse(text));
}

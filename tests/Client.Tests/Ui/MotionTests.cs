/*
 * Tests the moving parts of the interface frame by frame on a hub that has the "play" screen open.
 * A test starts a movement, advances the host with Step and then checks what is visible, audible
 * or reported through events. Parts without a place in the hub are added below the body of "play",
 * while the curtain, banners and lessons are mostly those of the hub itself. Step counts are part
 * of what is tested, so a changed duration or an extra frame of delay can break a test.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Tutorial;
using Zendria.Client.Tutorial.Steps;
using Zendria.Core.Records.People;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tests.Ui;

/// <summary>Shutters, fading panels, badges, bars, banners and the curtain.</summary>
public sealed class MotionTests : IDisposable
{
    private readonly HubFixture _hub = new HubFixture().Opened("play");

    private SceneObject Body => _hub["play"].Object;

    public void Dispose() => _hub.Dispose();

    /// <summary>
    /// Close is followed by Open at once, and the curtain must still finish closing and report it.
    /// The second round shows that the callback is used up by the first: closing again leaves the
    /// count at 1.
    /// </summary>
    [Fact]
    public void The_curtain_takes_the_sound_with_it_and_calls_back_once()
    {
        GamePrefs.CheckSettings();
        var (fader, calls, levels) = (_hub.Hub.fader, 0, new Dictionary<int, float>());
        fader.speed = 3;
        fader.InstantOpen();
        fader.SetCloseCallback(_ => calls++, null);
        fader.Close();
        // A screen that appears behind it takes nobody's match away.
        fader.Open();
        for (var frame = 0; frame <= 22; frame++)
        {
            // The step comes before the reading, so levels[0] is the level after the first step
            // and levels[10] that after the eleventh.
            _hub.Host.Step();
            levels[frame] = _hub.Host.App.Audio.GetLevel("MasterVolume");
        }
        // -24.08 dB is a sixteenth of the full amplitude, since 20 * log10(1/16) = -24.08. Silence
        // must be reached by frame 18 and last.
        Assert.Equal([0, -24.08f, AudioMixer.Silence, AudioMixer.Silence], ((int[])[0, 10, 18, 22]).Select(frame => MathF.Round(levels[frame], 2)));
        Assert.Equal(1, calls);
        fader.Open();
        _hub.Host.Step(30);
        fader.Close();
        _hub.Host.Step(30);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void The_curtain_keeps_a_colour_chosen_before_its_first_frame()
    {
        // A curtain of its own is needed here, because that of the hub has already had frames.
        var fader = _hub.Hub.Object.Parent!.AddGroup("Curtain").AddComponent<FaderPanelController>();
        fader.SetColor(Color.White);
        _hub.Host.Step();
        Assert.Equal(Color.White, fader.Object.GetComponentsInChildren<RawImage>()[0].Color);
    }

    /// <summary>
    /// No Step follows the load, so the width read here is the one set up while the scene was
    /// built. A half at least as wide as half the curtain leaves no gap on its side.
    /// </summary>
    [Fact]
    public void The_curtain_of_a_new_scene_is_closed_before_its_first_frame()
    {
        FaderPanelController? fader = null;
        _hub.Host.App.Scenes.Load(scene =>
        {
            fader = HubLayout.BuildMatch(scene).fader;
            fader.SetColor(Color.White);
        });
        var half = fader!.Object.GetComponentsInChildren<Image>()[0];
        Assert.InRange(half.Object.Rect.Rect.Width, fader.Object.Rect.Rect.Width / 2, float.MaxValue);
    }

    /// <summary>
    /// Both counts are exact. Fading in ends when the alpha reaches 1, fading out only when the
    /// object has been switched off.
    /// </summary>
    [Fact]
    public void A_panel_fades_in_in_29_frames_and_out_in_15()
    {
        var panel = AddFading("Panel").AddComponent<PanelController>();
        panel.Hide();
        panel.FadeIn();
        Assert.Equal(29, CountFrames(() => panel.Object.GetComponent<CanvasGroup>()?.Alpha >= 1));
        panel.FadeOut();
        Assert.Equal(15, CountFrames(() => !panel.Object.ActiveSelf));
    }

    /// <summary>
    /// The box can be used only when its group becomes interactable, after 20 or 21 frames. The
    /// click then hands back the button's text and the control string given to DisplayMessage,
    /// which is how a caller tells its messages apart.
    /// </summary>
    [Fact]
    public void A_message_box_tells_which_message_was_confirmed()
    {
        var box = AddFading("Box").AddComponent<MessageBoxController>();
        var group = box.Object.GetComponent<CanvasGroup>();
        var clicked = new List<(string, string)>();
        box.ButtonClicked += (_, button, control) => clicked.Add((button, control));
        _hub.Host.Step();
        box.DisplayMessage("Sold!", "Great", "sale-7");
        Assert.InRange(CountFrames(() => group?.Interactable == true), 20, 21);
        box.OnButtonOK();
        Assert.InRange(CountFrames(() => !box.Object.ActiveSelf), 20, 21);
        Assert.Equal([("Great", "sale-7")], clicked);
    }

    [Fact]
    public void A_shutter_reverses_on_its_way_and_hides_silently_while_inactive()
    {
        var shutter = AddFading("Shutter").AddComponent<Shutter>();
        var events = new List<string>();
        shutter.startedShowing += () => events.Add("showing");
        shutter.fullyShown += () => events.Add("shown");
        shutter.startedHiding += () => events.Add("hiding");
        shutter.fullyHidden += () => events.Add("hidden");
        _hub.Host.Step();
        // Ten steps are too few to finish hiding, so "hidden" must not appear in the list; ten
        // more are enough to open fully again.
        shutter.Hide();
        _hub.Host.Step(10);
        shutter.Show();
        _hub.Host.Step(10);
        Assert.Equal(["hiding", "showing", "shown"], events);

        events.Clear();
        // An inactive shutter reports the start of hiding without any step and never reports the
        // end. IsShown already follows the request, while IsOpen still tells the position in which
        // it stopped.
        shutter.Object.SetActive(false);
        shutter.Hide();
        Assert.Equal(["hiding"], events);
        Assert.False(shutter.IsShown);
        Assert.True(shutter.IsOpen);
    }

    /// <summary>
    /// The clock runs three times as fast as real time. A wait counted in scaled time would be over
    /// after a third of the steps, long before the 55th, where the shutter must still be at rest.
    /// </summary>
    [Fact]
    public void A_timed_hide_follows_real_time()
    {
        var shutter = AddFading("Shutter").AddComponent<Shutter>();
        shutter.HideIn(1);
        _hub.Host.App.Clock.TimeScale = 3;
        _hub.Host.Step(55);
        Assert.False(shutter.IsTransitioning);
        _hub.Host.Step(20);
        Assert.False(shutter.Object.ActiveSelf);
    }

    [Fact]
    public void A_badge_shows_while_there_is_something_to_count()
    {
        // The setup callback makes the shutter start closed, and the object is inactive too, so
        // the badge has to switch it on before it can open.
        var shutter = AddFading("Bubble").AddComponent<Shutter>(static shutter => shutter.initialShown = false);
        shutter.Object.SetActive(false);
        var badge = Body.AddComponent<BadgeController>(badge => badge.shutterAnimator = shutter);
        _hub.Host.Step(5);
        Assert.False(shutter.IsOpen);
        badge.Number = 3;
        _hub.Host.Step(30);
        Assert.Equal((true, 1f), (shutter.IsOpen, shutter.Object.GetComponent<CanvasGroup>()?.Alpha));
        // Zero closes the shutter again and ends with its object switched off.
        badge.Number = 0;
        _hub.Host.Step(30);
        Assert.False(shutter.Object.ActiveSelf);
    }

    /// <summary>
    /// Values count in tenths of a point, and the start is 225, that is 22.5 points. 255 is 30
    /// more, shown as "+3", while its 25.5 points are cut to 25 and not rounded up.
    /// </summary>
    [Theory]
    [InlineData(250, "+2.5", "25/100")]
    [InlineData(255, "+3", "25/100")]
    [InlineData(220, "-0.5", "22/100")]
    public void A_bar_tells_its_change_in_whole_points_and_tenths(float value, string change, string points)
    {
        var bar = ValueBarLayout.Fill(Body.AddGroup("Bar"));
        (bar.startingValue, bar.startingMax) = (225, 1000);
        bar.Value = value;
        // The texts are read before any step, so they change at once; the slider gets 40 steps to
        // arrive.
        Assert.Equal(change, bar.Object.GetComponentInChildren<Label>()?.Text);
        Assert.Equal(points, bar.ptsDisplayText?.Text);
        _hub.Host.Step(40);
        Assert.Equal(value, bar.Value);
        Assert.Equal(value, bar.Object.GetComponent<Slider>()?.Value);
    }

    /// <summary>
    /// Numbers are given out in order from 1, also to banners that still wait. A banner that was
    /// tapped can't be cancelled any more, one that was not can.
    /// </summary>
    [Fact]
    public void Banners_wait_for_each_other_and_for_a_screen_that_allows_them()
    {
        var banners = _hub.Hub.notificationMgr;
        var box = () => _hub.Host.App.Scenes.Active.FindPath("/Interface/Banners/Banner");
        var clicked = new List<(int, object?)>();
        // A screen that refuses to be left also holds banners back.
        _hub["play"].Stays = true;
        Assert.Equal(1, banners.ShowNotification("Marta", "Hello", null, (id, data) => clicked.Add((id, data)), 0, 7, "data"));
        Assert.Equal(2, banners.ShowNotification("Second"));
        _hub.Host.Step(5);
        // The banner object may not exist yet, so null passes here as well as false.
        Assert.NotEqual(true, box()?.ActiveSelf);
        _hub["play"].Stays = false;
        _hub.Host.Step(100);
        // A click on the text counts for the banner around it. The call after it must not report
        // the same banner a second time.
        EventSystem.Click(_hub.Host.App.Scenes.Active.FindPath("/Interface/Banners/Banner/Text")!);
        banners.OnActivateNotification();
        Assert.Equal([(7, "data")], clicked);
        Assert.True(banners.CancelNotification(2));
        _hub.Host.Step(30);
        Assert.False(box()?.ActiveSelf);
        Assert.False(banners.CancelNotification(1));
    }

    /// <summary>
    /// Right after the banner has gone, a click at its place reaches nothing (0); 60 steps later
    /// the button below gets it (1).
    /// </summary>
    [Fact]
    public void A_tap_that_comes_too_late_for_a_banner_is_not_for_what_lies_below()
    {
        _hub.Hub.fader.InstantOpen();
        var below = Body.AddButton("Below", "", Theme.Buttons.Plain, static () => { }).At(Anchor.Top, 0, 0, 600, 120);
        _hub.Hub.notificationMgr.ShowNotification("Marta", "challenges you", null, static (_, _) => { });
        _hub.Host.Step(30);
        while (Banner.ActiveSelf) _hub.Host.Step();
        Assert.Equal(0, _hub.Host.Click(below.Object));
        _hub.Host.Step(60);
        Assert.Equal(1, _hub.Host.Click(below.Object));
    }

    /// <summary>
    /// The banner is only made invisible during the lesson and not dropped: its alpha goes from 1
    /// to 0 and back to 1.
    /// </summary>
    [Fact]
    public void A_banner_makes_way_for_a_lesson_and_comes_back_after_it()
    {
        var lesson = _hub.Hub.tutorialRunner;
        _hub.Hub.notificationMgr.ShowNotification("Marta", "challenges you", null, static (_, _) => { });
        _hub.Host.Step(30);
        Assert.Equal(1, Banner.GetComponent<CanvasGroup>()?.Alpha);
        // The pause keeps the lesson running until Abandon ends it.
        lesson.Play(new TutorialRunner.TutorialSequence { steps = { new PauseStep(60) } });
        _hub.Host.Step(60);
        Assert.Equal(0, Banner.GetComponent<CanvasGroup>()?.Alpha);
        lesson.Abandon();
        _hub.Host.Step(60);
        Assert.Equal(1, Banner.GetComponent<CanvasGroup>()?.Alpha);
    }

    /// <summary>
    /// Outside a lesson the news is a banner and no dialog. When a lesson starts, the same news
    /// moves from the banner into a dialog, so that it is not lost while banners are hidden.
    /// </summary>
    [Theory]
    [InlineData(MasterClient.ClientEventType.MatchRequestReceived)]
    [InlineData(MasterClient.ClientEventType.MatchRequestCanceled)]
    public void A_friend_who_invites_or_refuses_is_heard_in_the_middle_of_a_lesson(MasterClient.ClientEventType news)
    {
        _hub.Hub.HandleMasterClientEvent(new(news, data: new SimpleUser { UserID = "marta", Name = "Marta" }));
        _hub.Host.Step(30);
        Assert.Equal((1, false), (Banner.GetComponent<CanvasGroup>()?.Alpha, UIManager.DialogMgr.DialogActive));
        _hub.Hub.tutorialRunner.Play(new TutorialRunner.TutorialSequence { steps = { new PauseStep(60) } });
        _hub.Host.Step(60);
        Assert.Equal((false, true), (Banner.ActiveSelf, UIManager.DialogMgr.DialogActive));
    }

    /// <summary>
    /// The closed curtain holds the banner back altogether. With the curtain open it shows during
    /// the match, but its button is disabled, and it goes by itself. When the match is over it
    /// returns with a working button.
    /// </summary>
    [Fact]
    public void An_invitation_during_a_match_is_told_once_behind_the_open_curtain_and_can_be_answered_after_it()
    {
        _hub.Hub.gameplayMode = true;
        _hub.Hub.fader.InstantClose();
        _hub.Hub.HandleMasterClientEvent(new(MasterClient.ClientEventType.MatchRequestReceived, data: new SimpleUser { UserID = "marta", Name = "Marta" }));
        _hub.Host.Step(30);
        Assert.Null(HubFixture.ReadText(_hub.Hub.notificationMgr, "Title"));
        _hub.Hub.fader.InstantOpen();
        _hub.Host.Step(360);
        Assert.Equal((true, false), (Banner.ActiveSelf, Banner.GetComponent<Button>()?.Enabled));
        _hub.Host.Step(120);
        Assert.False(Banner.ActiveSelf);
        _hub.Hub.gameplayMode = false;
        _hub.Host.Step(240);
        Assert.Equal((true, true), (Banner.ActiveSelf, Banner.GetComponent<Button>()?.Enabled));
    }

    /// <summary>
    /// The talk argument names the conversation a banner belongs to. Once "marta" is open, both her
    /// visible banner and her waiting one are dropped, so that Igor's is next.
    /// </summary>
    [Fact]
    public void No_banner_tells_what_the_open_conversation_shows()
    {
        foreach (var text in (string[])["Hello!", "invites you"]) _hub.Hub.notificationMgr.ShowNotification("Marta", text, talk: "marta");
        _hub.Hub.notificationMgr.ShowNotification("Igor", "invites you", talk: "igor");
        _hub.Host.Step(30);
        Assert.Equal("Hello!", HubFixture.ReadText(_hub.Hub.notificationMgr, "Text"));
        _hub["play"].TalksTo = "marta";
        _hub.Host.Step(30);
        Assert.Equal("Igor", HubFixture.ReadText(_hub.Hub.notificationMgr, "Title"));
    }

    [Fact]
    public void In_a_wide_window_a_banner_stays_inside_the_heading()
    {
        _hub.Host.Resize(1600, 900);
        _hub.Hub.notificationMgr.ShowNotification("Marta", "challenges you", null, static (_, _) => { });
        _hub.Host.Step(30);
        // World coordinates grow upwards and the window is 900 high, so the lower edge of the
        // banner must not fall below the scaled height of the heading.
        Assert.InRange(Banner.Rect.WorldArea.Min.Y, 900 - ScreenFrame.HeadHeight * UIManager.canvasScale, 900);
    }

    /// <summary>
    /// Use this only once a banner has been shown; the lookup finds nothing before the object
    /// exists.
    /// </summary>
    private SceneObject Banner => _hub.Host.App.Scenes.Active.FindPath("/Interface/Banners/Banner")!;

    /// <summary>
    /// The CanvasGroup is added before the caller adds the part that fades it, so that the part
    /// finds it from the start.
    /// </summary>
    private SceneObject AddFading(string name)
    {
        var element = Body.AddGroup(name);
        element.AddComponent<CanvasGroup>();
        return element;
    }

    /// <summary>
    /// Checks before each step, so a condition that already holds gives 0. The condition has to
    /// come true in the end, because nothing else ends the loop.
    /// </summary>
    private int CountFrames(Func<bool> isOver)
    {
        var frames = 0;
        for (; !isOver(); frames++) _hub.Host.Step();
        return frames;
    }
}

/*
 * Checks the settings list, the questions behind its buttons, logging out, Escape, bug reports and
 * the hidden way to the developers' screen. Each test builds an OptionsFixture, triggers a row by
 * its tag through NotifyClick and answers the boxes that follow. Tests that need a server hand the
 * fixture the host of a scripted backend and dispose the backend instead of the fixture.
 */
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.Ui.Settings;
using Zendria.Engine.Input;
using static Zendria.Client.Ui.DialogManager.DialogResult;

namespace Zendria.Client.FrontEnd.Tests.Options;

public sealed class SettingsPanelTests
{
    /// <summary>
    /// Tags in the order of the list, with "#" for a title row. The test joins the real rows the
    /// same way, so a row that is moved, added or missing breaks the comparison.
    /// </summary>
    private const string Sound = "# audio.masterVolume audio.muteAll audio.fxVolume audio.musicVolume audio.crowdVolume";
    private const string Pitch = "# hud.playerLabels hud.playerLabelScale hud.myHoverColor hud.myHoverOpacity hud.opponentHoverColor hud.opponentHoverOpacity";
    private const string Actions = "report-bug factory-reset # tutorial-replay tutorial-complete tutorial-reset # about";

    private static SettingsPanel Panel => OptionsFixture.Find<SettingsPanel>("settings");

    [Theory]
    [InlineData(false, false, $"{Sound} {Pitch} # video.crowdDensity # ingame.edgeScroll ingame.cameraFollowsBall ingame.autoselectPlayer ingame.autoSwitchSides {Actions}")]
    [InlineData(true, true, $"{Sound} {Pitch} # video.orientation video.crowdDensity video.powerSave # ingame.cameraFollowsBall ingame.autoselectPlayer ingame.autoSwitchSides # log-out {Actions}")]
    public void The_list_suits_the_machine(bool isPhone, bool canLogOut, string expected)
    {
        using var game = new OptionsFixture();
        // Phone and log-out flag are set before the panel is initialized, because the list depends
        // on them: a phone gains orientation and power saving and loses edge scrolling, and the
        // flag adds a group with "log-out".
        game.Host.App.Platform.IsPhone = isPhone;
        if (canLogOut) BootPanel.EnableFileFlag(BootPanel.DebugFlag.ALLOW_LOGOUT);
        Panel.Initialize(true, true);
        Assert.Equal(expected, string.Join(' ', Panel.settingsList.ItemControllers.Select(static row => row.MyItem).Select(static entry => entry.MyType == SettingsEntry.Type.Title ? "#" : entry.Tag)));
    }

    [Fact]
    public void Reset_settings_are_shown_and_heard_at_once_but_only_after_two_questions()
    {
        using var game = new OptionsFixture();
        Panel.Initialize(true, true);
        game.Open("settings");
        // Row 0 is the title of the sound group, so row 1 is the master volume.
        var volume = Panel.settingsList.ItemControllers[1].Object.GetComponentInChildren<Slider>(true)!;
        volume.Value = 0.25f;
        Assert.Equal(0.25f, GamePrefs.masterVolume);
        Panel.NotifyClick("factory-reset");
        // Yes and then No must leave the volume at 0.25; only Yes twice sets it back to 1, in the
        // slider and in the preferences alike.
        Assert.NotNull(game.Answer(Yes));
        Assert.NotNull(game.Answer(No));
        Assert.Equal(0.25f, volume.Value);
        Panel.NotifyClick("factory-reset");
        game.Answer(Yes);
        game.Answer(Yes);
        Assert.Equal("All settings are as they were on day one.", game.Answer(OK));
        Assert.Equal((1, 1), (volume.Value, GamePrefs.masterVolume));
    }

    [Fact]
    public void Who_logs_out_leaves_no_mute_to_the_next_player()
    {
        using var backend = new BackendFixture();
        var game = new OptionsFixture(backend.Host);
        game.Open("settings");
        SettingsManager.Instance["audio.muteAll"].AsBool = true;
        // Carries the changed setting over into GamePrefs, so that the mute is really on before
        // logging out has to lift it.
        GamePrefs.ReadSettings();
        Panel.NotifyClick("log-out");
        Assert.Equal("Log out?", game.Answer(Yes));
        Assert.False(GamePrefs.muteAllAudio);
    }

    [Fact]
    public void Escape_closes_an_open_list_before_its_screen()
    {
        using var game = new OptionsFixture();
        game.Open("settings");
        Panel.Initialize(true, true);
        // Brings the row with the dropdown into view first, because the search below, unlike the
        // one for the volume slider, doesn't ask for inactive objects.
        Panel.settingsList.ScrollTo(Panel.settingsList.ItemControllers.First(static row => row.MyItem.Tag == "video.crowdDensity"));
        game.Host.Step(2);
        var list = Panel.Object.GetComponentInChildren<Dropdown>()!;
        list.Select();
        list.Open();
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        Assert.Equal((false, "settings"), (list.IsOpen, OptionsFixture.Screen));
        game.Host.Press(Key.Escape);
        game.Host.Step(60);
        Assert.Equal("play", OptionsFixture.Screen);
    }

    [Fact]
    public void A_report_that_got_lost_is_offered_again()
    {
        using var backend = new BackendFixture();
        var game = new OptionsFixture(backend.Host);
        game.Open("settings");
        // Every request fails from here on, until the answer is replaced below.
        backend.Server.Answer = static _ => ScriptedServer.Reply(status: 1, error: "No.");
        Panel.NotifyClick("report-bug");
        Send("");
        // An empty report is dropped before it reaches the server.
        Assert.DoesNotContain(backend.Server.Calls, static call => call.Url.Contains("send-logs"));
        Panel.NotifyClick("report-bug");
        Send("The ball is square");
        Assert.Equal("Your report didn't get through. Try again!", game.Answer(OK));
        // The box is back with the lost text still in it, so OK alone sends it again, and each
        // call must carry the same words.
        Assert.Equal("The ball is square", UIManager.DialogMgr.Object.GetComponentInChildren<InputField>()!.Text);
        backend.Server.Answer = static _ => ScriptedServer.Reply();
        UIManager.DialogMgr.OnInputOK();
        Assert.Equal("Thank you! We'll look into it.", game.Answer(OK));
        Assert.All(backend.Server.Calls.Where(static call => call.Url.Contains("send-logs")), static call => Assert.Equal("The ball is square", call.Form!["bugInfo"]));

        void Send(string text)
        {
            game.Host.Step(40);
            UIManager.DialogMgr.Object.GetComponentInChildren<InputField>()!.Text = text;
            UIManager.DialogMgr.OnInputOK();
            game.Host.Step(40);
        }
    }

    [Fact]
    public void Only_the_whole_sequence_opens_the_developers_screen()
    {
        using var game = new OptionsFixture();
        game.Open("about");
        var about = OptionsFixture.Find<AboutPanel>("about");
        // The wrong press is the first of the sequence, but begins nothing.
        Press("RRDLUDR" + "RDLUDLU");
        Assert.Equal("about", OptionsFixture.Screen);
        // The sequence is RRDLUDLU. Above, the seventh press was R instead of L; had it counted as
        // a new beginning, the seven presses after it would have completed the sequence. Here a
        // wrong U comes first and must not spoil the full sequence behind it.
        Press("U" + "RRDLUDLU");
        Assert.Equal("debug-flags", OptionsFixture.Screen);

        void Press(string keys)
        {
            foreach (var key in keys)
                (key switch { 'U' => about.OnCheatUp, 'D' => about.OnCheatDown, 'L' => about.OnCheatLeft, _ => (Action)about.OnCheatRight })();
            game.Host.Step(60);
        }
    }
}

/*
 * Checks renaming a team and opening its editor on the team screen, against a simulated session.
 * xUnit makes a new instance of the class for each test, so every case starts with its own
 * TeamScreens, which Dispose ends. Rename opens the dialog, types a name and confirms it. A test
 * then gives the server's reply with Session.Answer and reads the outcome from the label, the
 * session's team or the dialog manager. Settle has to follow an input before the screen's reaction
 * is asserted.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Team;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Team;

public sealed class TeamTests : IDisposable
{
    private static readonly DateTime s_last = new(2018, 1, 1);

    private readonly TeamScreens<NuTeamPanel> _screens = new();

    private SampleSession Session => _screens.Session;

    public void Dispose() => _screens.Dispose();

    [Fact]
    public void A_team_is_renamed_once()
    {
        // Starting from an old change time makes the first rename allowed.
        Session.MyAccount!.TeamNameChangeTime = s_last;
        Rename("Night Owls");
        // One save is under way, but the label keeps the old name until the answer comes.
        Assert.Equal(("Tidal Sharks", 1), (_screens.Screen.lblTeamName.Text, Session.Saves));
        Session.Answer(true);
        _screens.Settle();
        Assert.Equal(("Night Owls", false), (_screens.Screen.lblTeamName.Text, UIManager.DialogMgr.DialogActive));

        // The successful rename has used up the change, so the second attempt leaves both the name
        // and the count of saves as they were.
        Rename("Day Owls");
        Assert.Equal(("Night Owls", 1), (Session.Team.Name, Session.Saves));
    }

    /// <summary>
    /// Spaces around the old name don't make it a new one, and a blank or a single letter is
    /// refused. A mere change of case does count as new.
    /// </summary>
    [Theory]
    [InlineData(" Tidal Sharks ", 0)]
    [InlineData("  ", 0)]
    [InlineData("X", 0)]
    [InlineData("tidal sharks", 1)]
    public void Only_a_valid_new_name_is_sent(string name, int saves)
    {
        Rename(name);
        Assert.Equal(saves, Session.Saves);
        if (saves == 0) Assert.Equal("Tidal Sharks", Session.Team.Name);
    }

    [Fact]
    public void A_refused_name_is_explained_and_can_be_corrected_at_once()
    {
        // With 11 letters the name is within the length that the message gives, so it is refused
        // for something other than its length.
        Rename("Nachtfüchse");
        Assert.Contains("2 to 30 characters", UIManager.DialogMgr.Object.GetComponentsInChildren<Label>().Select(static label => label.Text).First(static text => text.Contains("team's name")));
        UIManager.DialogMgr.OnMessageBoxOK();
        _screens.Settle();
        Assert.Equal("Nachtfüchse", UIManager.DialogMgr.Object.GetComponentInChildren<InputField>()?.Text);
    }

    [Fact]
    public void A_newcomer_is_led_back_to_a_refused_name_and_the_second_time_asked_at_once()
    {
        var (dialogs, runner) = (UIManager.DialogMgr, UIManager.instance!.tutorialRunner);
        StaticData.introMode = true;
        Rename("Żwawe Łosie");
        dialogs.OnMessageBoxOK();
        _screens.Settle();
        // There is only one way on.
        Assert.Equal((false, true, false), (dialogs.DialogActive, runner.Running, runner.MessagePanel.IsNextOffered));
        UIManager.Fader.InstantOpen();
        Assert.Equal(1, _screens.Host.Click(_screens.Screen.lblTeamName.Object));
        _screens.Settle();
        // The first round has the kept name refused again and closes the message. The second only
        // checks that the dialog is back with the name and without the tutorial.
        foreach (var isRefused in (bool[])[true, false])
        {
            Assert.Equal(("Żwawe Łosie", false), (dialogs.Object.GetComponentInChildren<InputField>()?.Text, runner.Running));
            if (!isRefused) continue;
            dialogs.ConfirmDialog(dialogs.ActiveDialogUID);
            _screens.Settle();
            dialogs.OnMessageBoxOK();
            _screens.Settle();
        }
    }

    [Fact]
    public void Whoever_leaves_after_a_refused_name_is_no_newcomer_any_more()
    {
        StaticData.introMode = true;
        Rename("Żwawe Łosie");
        UIManager.DialogMgr.OnMessageBoxOK();
        _screens.Settle();
        // The refusal alone doesn't end the intro; going on to the team's editor does.
        Assert.True(StaticData.introMode);
        _screens.Screen.OnManageTeam();
        _screens.Settle();
        Assert.False(StaticData.introMode);
    }

    [Theory]
    [InlineData(false, "Tidal Sharks")]
    [InlineData(true, "Night Owls")]
    public void A_refused_name_is_forgotten_and_one_without_an_answer_stays(bool isLost, string name)
    {
        Rename("Night Owls");
        // This flag decides what a failed answer means. Without it the old name and change time
        // return; with it the new name stays and counts as a change.
        Session.HasUnsavedTeam = isLost;
        Session.Answer(false);
        Assert.Equal((name, name), (Session.Team.Name, _screens.Screen.lblTeamName.Text));
        Assert.Equal(isLost, Session.MyAccount!.TeamNameChangeTime > s_last);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_editor_waits_for_the_store_whichever_request_is_answered(bool success)
    {
        // The editor can't open yet, so a dialog covers the wait. StoreLoaded then opens the
        // editor, while a failed answer only closes the dialog.
        Session.IsStoreReady = false;
        _screens.Screen.OnManageTeam();
        _screens.Settle();
        Assert.True(UIManager.DialogMgr.DialogActive);
        Session.IsStoreReady = success;
        if (success) _screens.Screen.HandleMasterClientEvent(new(MasterClient.ClientEventType.StoreLoaded));
        else Session.Answer(false);
        _screens.Settle();
        Assert.Equal(success, _screens["edit-team"].Calls.Contains("shown"));
        Assert.Equal(!success, UIManager.DialogMgr.DialogActive);
    }

    private void Rename(string name)
    {
        _screens.Screen.OnRenameTeam();
        _screens.Settle();
        // Without a running input field no text is entered, and the confirmation goes to whatever
        // dialog is active.
        if (UIManager.instance!.Object.Scene.Find<InputField>() is { IsRunning: true } field) field.Text = name;
        UIManager.DialogMgr.ConfirmDialog(UIManager.DialogMgr.ActiveDialogUID);
        _screens.Settle();
    }
}

/*
 * Carries out what the buttons below the preferences ask for. FixedRows gives them their tags, and
 * NotifyClick turns a tag into an action. Some actions run at once, others only as the callback of
 * a dialog, and those that wait for the server wrap their handler in Await. Logging out and the
 * factory reset share RestoreDefaults.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.Tutorial;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.FrontEnd.Options;

// The buttons below the preferences. Whatever can't be undone is asked for first.
public sealed partial class SettingsPanel
{
    /// <summary>
    /// Names without the "tutorial." that MarkTutorials puts before them to get the preference's
    /// key.
    /// </summary>
    private static readonly string[] s_tutorials = ["main-gameplay", .. SettingDefaults.Tours];

    private static MasterClient Session => Need(StaticData.masterClient);

    /// <summary>
    /// The tags must match those in FixedRows letter for letter; an unknown one does nothing,
    /// without an error.
    /// </summary>
    public void NotifyClick(string tag)
    {
        switch (tag)
        {
            case "tutorial-complete": OnCompleteTutorial(); break;
            case "tutorial-reset": OnResetTutorial(); break;
            case "replays": OnWatchReplays(); break;
            case "about": UIManager.PushPanel("about"); break;
            case "server": TellServer(); break;
            case "log-out": AskToLogOut(); break;
            case "report-bug": AskForReport(""); break;
            case "fb-unlink": Dialogs.Ask("Unlink your account from Facebook?", Unlink); break;
            case "tutorial-replay": Ask("SETTINGS_TUTORIAL_MATCH_QUESTION", PlayTutorialMatch); break;
            case "factory-reset": OnResetSettings(); break;
        }
    }

    public static void OnCompleteTutorial() => MarkTutorials(true, "SETTINGS_TUTORIAL_COMPLETE_MSG");

    public static void OnResetTutorial() => MarkTutorials(false, "SETTINGS_TUTORIAL_RESET_MSG");

    public void OnResetSettings() => UIManager.AskBeforeReset(ResetSettings);

    /// <summary>
    /// Runs only while Initialize copies the rows, so both conditions are read anew at that time.
    /// The two titles come whatever the conditions say, and FindMiddle relies on having at least
    /// one.
    /// </summary>
    private static IEnumerable<SettingsEntry> FixedRows()
    {
        if (NamedServer.Address is not null) yield return Button("SETTINGS_BTN_SERVER", "server");
        if (CanLogOut) yield return Button("SETTINGS_BTN_LOG_OUT_AND_EXIT", "log-out");
        yield return Button("SETTINGS_BTN_REPORT_BUG", "report-bug");
        yield return Button("SETTINGS_BTN_FACTORY_RESET", "factory-reset");
        yield return SettingsEntry.Title(LocMan.Get("SETTINGS_CAT_TUTORIAL"));
        yield return Button("SETTINGS_BTN_PLAY_TUTORIAL_MATCH", "tutorial-replay");
        yield return Button("SETTINGS_BTN_DISABLE_TUTORIALS", "tutorial-complete");
        yield return Button("SETTINGS_BTN_RESET_TUTORIALS", "tutorial-reset");
        yield return SettingsEntry.Title(LocMan.Get("SETTINGS_CAT_ABOUT"));
        yield return Button("SETTINGS_BTN_CREDITS", "about");

        static SettingsEntry Button(string key, string tag) => SettingsEntry.Button(LocMan.Get(key), tag);
    }

    private static void Ask(string key, Action agreed) => Dialogs.Ask(LocMan.Get(key), agreed);

    private static void Tell(string key) => Dialogs.ShowMessageBox(LocMan.Get(key));

    private static void TellServer()
    {
        var place = LocMan.Format("SETTINGS_SERVER", Session.ServerInfo?.displayName, NamedServer.Name);
        Dialogs.ShowMessageBox($"{place}\n\n{LocMan.Format("BOOT_WAY_HOME", NamedServer.Source)}");
    }

    private static void MarkTutorials(bool complete, string messageKey)
    {
        // True means done, so a reset writes false. The tour is forgotten under the same key as
        // the preference, and one Save after the loop stores them all.
        foreach (var key in s_tutorials.Select(static tutorial => $"tutorial.{tutorial}"))
        {
            TutorialTour.Forget(key);
            Stored[key].AsBool = complete;
        }
        Stored.Save();
        Tell(messageKey);
    }

    /// <summary>A guest has no way back to his team.</summary>
    private static void AskToLogOut()
    {
        // A guest must agree twice, the second time to a risky question, before LogOut runs. An
        // account that is null doesn't match the pattern and gets the single question.
        if (Session.MyAccount is { Guest: true }) Ask("SETTINGS_GUEST_LOG_OUT_1", static () => Dialogs.AskRisky(LocMan.Get("SETTINGS_GUEST_LOG_OUT_2"), LogOut));
        else Ask("SETTINGS_LOG_OUT_CONFIRM", LogOut);
    }

    private static void LogOut()
    {
        // Defaults are restored and saved first, and the restart comes last, so that the front end
        // starts again with the logout flags already set.
        RestoreDefaults();
        Session.LogoutMode = true;
        StaticData.autologinOverride = false;
        UIManager.instance?.RestartFrontEnd();
    }

    private static void AskForReport(string text) =>
        Dialogs.ShowInputBox(LocMan.Get("SETTINGS_REPORT_BUG_TITLE"), LocMan.Get("SETTINGS_REPORT_BUG_SEND"), text, static (_, result, _, typed) =>
        {
            // Cancelling or sending an empty text ends it here, with no message.
            if (result == DialogManager.DialogResult.OK && typed is string { Length: > 0 } report) SendReport(report);
        });

    private static void SendReport(string text)
    {
        EngineLog.Info("Sending report from settings");
        // The handler is static and can't capture the text, so the text also goes along as the
        // last argument and is read back from forwardedData to fill the box again. Without a
        // UIManager the arguments aren't even evaluated, and no waiting dialog opens.
        UIManager.instance?.SendLogReport(text, UIManager.GetLogMessages(), null, Await(static response =>
        {
            Tell(response.success ? "REPORT_PROBLEM_SUCCESS" : "REPORT_PROBLEM_FAIL");
            // Nobody types it twice.
            if (!response.success) AskForReport(response.forwardedData as string ?? "");
        }), text);
    }

    /// <summary>
    /// The panel is left after a failure as well as after a success.
    /// </summary>
    private void Unlink() => Session.UnlinkFromSocial(MasterClient.ExternalAuthType.Facebook, Await(response =>
    {
        Dialogs.ShowMessageBox(response.success ? "Success!" : "FAIL!");
        // Whoever didn't wait for the answer is somewhere else by now.
        if (Object.ActiveInHierarchy) UIManager.PopPanel();
    }));

    private static VorizaRequest.ResponseHandler Await(VorizaRequest.ResponseHandler handler) =>
        Dialogs.AwaitReply(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), handler);

    private static void PlayTutorialMatch()
    {
        var (rules, team) = (Session.ServerRules, Session.TeamManager);
        var (opponents, formation) = LocalMatchSetup.InventOpponents(rules, LocMan.Get("INTRO_OPPONENT_TEAM_NAME"), team.Team);
        // Marks the tutorial as not done, the same value that MarkTutorials writes for a reset; it
        // has to be set before the match starts.
        Stored["tutorial.main-gameplay"].AsBool = false;
        UIManager.instance?.StartPracticeMatch(rules, team.Team, team.DefaultFormation, opponents, formation);
    }

    private void ResetSettings()
    {
        RestoreDefaults();
        Tell("SETTINGS_FACTORY_RESET_DONE");
        // The stored values have changed beneath rows that already exist, so the list is told to
        // read them again.
        settingsList.RefreshExistingData();
    }

    /// <summary>They are heard at once.</summary>
    private static void RestoreDefaults()
    {
        // The order matters: GamePrefs reads the values only after the reset, and the mixer is
        // updated after that, or the old volumes would still be heard.
        SavedLogin.FactoryReset();
        Stored.Save();
        GamePrefs.ReadSettings();
        GamePrefs.UpdateAudioMixer();
    }
}

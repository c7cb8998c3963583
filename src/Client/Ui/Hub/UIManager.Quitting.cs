using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Engine.Platform;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    internal const string StorePage = "https://zendria.example/get";

    /// <summary>Seconds for the backend to hear of it.</summary>
    private const float LongestFarewell = 2, ShortestFarewell = 0.3f;

    private int _dlgQuitGame = -1;

    /// <summary>Put to whoever wants to leave a running match, by its menu or by the window's button.</summary>
    internal LeaveQuestion LeaveQuestion => field ??= new(dlgMgr);

    /// <summary>Asks whether to quit; closes the question if it is open.</summary>
    public void ShowExitDialog()
    {
        // Whoever cancels all dialogs drops a waiting question without an answer.
        if (!dlgMgr.HasDialog(_dlgQuitGame)) _dlgQuitGame = -1;
        if (_dlgQuitGame < 0)
        {
            _dlgQuitGame = dlgMgr.ShowQuestionBox(LocMan.Format("GENUI_QUIT_GAME_CONFIRM"), QuitResponseHandler);
            return;
        }
        dlgMgr.CancelDialog(_dlgQuitGame);
        _dlgQuitGame = -1;
    }

    public void AskForFactoryReset() => AskBeforeReset(ForgetEverything);

    /// <summary>Asks twice: a guest loses his team with the saved log-in.</summary>
    public static void AskBeforeReset(Action agreed) => DialogMgr.Ask(
        LocMan.Get("SETTINGS_FACTORY_RESET_CONFIRM"),
        () => DialogMgr.AskRisky(LocMan.Get("SETTINGS_FACTORY_RESET_CONFIRM_2"), agreed));

    /// <summary>Where there is a newer version of the game.</summary>
    public static void OpenStorePage()
    {
        EngineLog.Info("Opening the store's page...");
        PlatformServices.OpenPage(StorePage);
    }

    public void ExitGame() => QuitApplication();

    /// <summary>Fades out and ends the app; at once when asked again meanwhile.</summary>
    public void QuitApplication() => App.Quit();

    /// <summary>Ends the app at once.</summary>
    public void OnQuit()
    {
        Cleanup();
        StaticData.killingTime = true;
        App.Quit();
    }

    /// <summary>Ends everything that talks to others. The app goes on.</summary>
    public static void forceKill()
    {
        GameBootstrapper.notifyQuit(bailout: true, matchID: "");
        StaticData.masterClient?.Stop();
        StaticData.masterClient = null;
    }

    public void OnExitGame(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result is DialogManager.DialogResult.OK or DialogManager.DialogResult.Yes) OnQuit();
    }

    /// <summary>Answer of the boxes after which the game can't go on.</summary>
    public void QuitAppHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        QuitApplication();

    protected override bool OnQuitRequested()
    {
        // Whoever presses the window's button again doesn't want to be asked, or to wait.
        if (StaticData.killingTime || LeaveQuestion.IsOpen) return EndAtOnce();
        if (LosesMatch) LeaveQuestion.Ask(BeginQuitting);
        else BeginQuitting();
        return false;
    }

    /// <summary>The user plays against somebody who wins if he goes.</summary>
    private bool LosesMatch => gameplayMode && HasLiveMatch && StaticData.masterClient?.CurrentMatchClient is { Spectator: false };

    private static bool EndAtOnce()
    {
        Watchdog.Instance.Stop();
        StaticData.killingTime = true;
        var session = StaticData.masterClient;
        Cleanup();
        // Else the opponent would wait for somebody who has gone.
        var start = TimeProvider.System.GetTimestamp();
        while (session is { IsRunning: true, LeaveResponded: false } && TimeProvider.System.GetElapsedTime(start).TotalSeconds < ShortestFarewell)
        {
            Thread.Sleep(5);
            NetWrapper.UpdateHttpRequests();
        }
        if (session is { LeaveResponded: true }) StartNames.Close(isHeard: true);
        NetWrapper.killingTime = true;
        NetWrapper.killAllEngineRequests();
        return true;
    }

    /// <summary>Nobody is there to be asked whether he gives his match up. The next start tells him how it went.</summary>
    public void QuitUnasked()
    {
        if (StaticData.masterClient?.CurrentMatchClient is { State: < MatchState.MatchOver } match) match.CutOff();
        BeginQuitting();
    }

    /// <summary>Saves what is being edited, leaves a running match and fades out; then the app ends.</summary>
    private void BeginQuitting()
    {
        Watchdog.Instance.Stop();
        // Behind the curtain he must not be found any more.
        if (StaticData.masterClient is { MatchmakingActive: true }) CancelMatchmaking();
        SayGoodbye();
        StaticData.killingTime = true;
        EngineLog.Info("Quitting...");
        SaveEdits();
        SettingsManager.Instance.Save();
        fader.CloseForGood();
        StartRoutine(Leave());
    }

    /// <summary>Behind the curtain the last changes go out, and then the farewell. A backend that doesn't answer holds nobody.</summary>
    private IEnumerator Leave()
    {
        var latest = App.Clock.RealTime + LongestFarewell;
        var session = StaticData.masterClient;
        while (session is { IsConnected: true } && App.Clock.RealTime < latest)
        {
            if (!session.Requests.IsRequestPending(RequestTypes.SubmitTeamUpdate))
            {
                // Still so after an attempt, when the backend has just died: the next one finds a new backend.
                if (!session.HasUnsavedTeam) break;
                if (!session.Requests.IsSquadChanging) session.PushTeamUpdates();
            }
            yield return null;
        }
        while (fader.IsAnimating) yield return null;
        // Nobody sees the last screen any more, and it would find no session.
        CurrentPanel?.Object.SetActive(false);
        GameBootstrapper.notifyQuit(bailout: true, matchID: "");
        Cleanup();
        while (session is { IsRunning: true, LeaveResponded: false } && App.Clock.RealTime < latest) yield return null;
        if (session is { LeaveResponded: true }) StartNames.Close(isHeard: true);
        OnQuit();
    }

    // Whatever goes wrong here, the user wants to leave.
    private void SayGoodbye()
    {
        if (StaticData.masterClient is not { } session) return;
        try
        {
            NotificationManager.ScheduleNotifications();
            Qovlytics.Log(QAEv.AppClose, SignedReport.By(session, ("usage.totalRuntime", App.Clock.RealTime)));
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    private void QuitResponseHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        _dlgQuitGame = -1;
        if (result == DialogManager.DialogResult.Yes) QuitApplication();
    }

    private void ForgetEverything()
    {
        SavedLogin.FactoryReset();
        SettingsManager.Instance.Save();
        QuitApplication();
    }

    private static void Cleanup()
    {
        if (StaticData.netClient is { } client)
        {
            EngineLog.Info("Stopping netClient...");
            client.Stop();
            GameBootstrapper.netClient = null;
        }
        if (StaticData.masterClient is not { } session) return;
        EngineLog.Info("Stopping masterClient...");
        if (session.IsConnected) StartNames.Close(isHeard: false);
        session.Stop();
        StaticData.masterClient = null;
    }
}

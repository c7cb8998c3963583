using Zendria.Client.Backend.Http;
using Zendria.Client.MatchNetwork;
using Zendria.Engine.Platform;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    internal const string StorePage = "https://zendria.example/get";

    private int _dlgQuitGame = -1;

    /// <summary>Asks whether to quit; closes the question if it is open.</summary>
    public void ShowExitDialog()
    {
        // Whoever cancels all dialogs drops a waiting question without an answer.
        if (!dlgMgr.HasDialog(_dlgQuitGame)) _dlgQuitGame = -1;
        if (_dlgQuitGame < 0)
        {
            _dlgQuitGame = dlgMgr.ShowQuestionBox(LocMan.Format("GENUI_QUIT_GAME_CONFIRM"), quitResponseHandler);
            return;
        }
        dlgMgr.CancelDialog(_dlgQuitGame);
        _dlgQuitGame = -1;
    }

    public void AskForFactoryReset() =>
        dlgMgr.ShowQuestionBox(LocMan.Get("SETTINGS_FACTORY_RESET_CONFIRM"), factoryResetHandler);

    /// <summary>Where there is a newer version of the game.</summary>
    public static void OpenStorePage() => PlatformServices.OpenPage(StorePage);

    public void ExitGame() => QuitApplication();

    /// <summary>Fades out and ends the app; at once when asked again meanwhile.</summary>
    public void QuitApplication() => App.Quit();

    /// <summary>Ends the app at once.</summary>
    public void OnQuit()
    {
        cleanup();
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
        Watchdog.Instance.Stop();
        if (StaticData.killingTime)
        {
            cleanup();
            NetWrapper.killingTime = true;
            NetWrapper.killAllEngineRequests();
            return true;
        }
        SayGoodbye();
        StaticData.killingTime = true;
        EngineLog.Info("Quitting...");
        SettingsManager.Instance.Save();
        GameBootstrapper.notifyQuit(bailout: true, matchID: "");
        cleanup();
        fader.SetCloseCallback(faderQuitCallback, null);
        fader.SetColor(Color.Black);
        fader.Close();
        return false;
    }

    // Whatever goes wrong here, the user wants to leave.
    private void SayGoodbye()
    {
        if (StaticData.masterClient is not { } session) return;
        try
        {
            NotificationManager.ScheduleNotifications();
            var report = DescribeClient(session);
            report["usage.totalRuntime"] = App.Clock.RealTime;
            Qovlytics.Log(QAEv.AppClose, report);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    private void quitResponseHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        _dlgQuitGame = -1;
        if (result == DialogManager.DialogResult.Yes) QuitApplication();
    }

    private void factoryResetHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.Yes) return;
        SettingsManager.Instance.FactoryReset();
        SettingsManager.Instance.Save();
        QuitApplication();
    }

    private void faderQuitCallback(object? data) => OnQuit();

    private static void cleanup()
    {
        if (StaticData.netClient is { } client)
        {
            EngineLog.Info("Stopping netClient...");
            client.Stop();
            GameBootstrapper.netClient = null;
        }
        if (StaticData.masterClient is not { } session) return;
        EngineLog.Info("Stopping masterClient...");
        session.Stop();
        StaticData.masterClient = null;
    }
}

using System.Collections;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Engine;

namespace Zendria.Client.MatchScene.Control;

// From the launcher's match to the first picture: build, wait for the painters, then begin together with the other side.
public sealed partial class DoZiriVadeded
{
    private const float WaitingSignAfter = 1;
    private const float LeaveButtonAfter = 10;

    private static GenericNetworkClient Client => netClient ?? throw new InvalidOperationException("There is no match client.");

    public void StartBooting() => StartRoutine(BootRoutine());

    private IEnumerator BootRoutine()
    {
        Log("Routine started...");
        FindStadium();
        Log("Setting up sound...");
        setupSound();
        if (!GameBootstrapper.gameReady)
        {
            ReportFailedLaunch();
            yield break;
        }
        if (ReplayMode) PrepareReplay();
        Log("Starting init()");
        Init();
        Log("MATCHID = " + Client.MatchID);
        Client.LogGetter = UIManager.GetLogMessages;
        Log("Setting up audience members...");
        audienceController.Prepare();
        Log("init() done");
        yield return null;
        yield return WaitForPainters();
        yield return BeginTogether();
        Log("Routine done, enabling game manager.");
        _active = true;
        Enabled = true;
        UIManager.Fader.Open();
        UIManager.Fader.loadingPanel.Hide();
    }

    private void ReportFailedLaunch()
    {
        EngineLog.Error("[BOOT] The match couldn't be launched.");
        // Something to see behind the message.
        introCamera.Object.SetActive(true);
        introCamera.Object.GetComponent<Cameras.IntroCameraGenericController>()?.ResetToStart();
        UIManager.Fader.Open();
        UIManager.DialogMgr.ShowMessageBox(
            LocMan.Get("GENUI_COULDNT_JOIN_MATCH"), LocMan.Get("DLG_OK"), ConnectionLostHandler);
    }

    private IEnumerator BeginTogether()
    {
        if (State < MatchState.PreIntroSync)
        {
            if (Client.SyncedThisState) Log("We haven't synced to at least PreIntroSync, but a sync is pending, doing nothing");
            else Submit("We haven't synced to at least PreIntroSync, sending sync");
        }
        var start = App.Clock.RealTime;
        while (State < MatchState.PreIntroSync)
        {
            if (Client.CanStillSubmit) Client.Submit();
            Client.Update();
            ShowWaiting(App.Clock.RealTime - start);
            yield return null;
        }
        if (Client.State > MatchState.PreIntroSync) Log("Match is already in progress, opening fader");
        else yield return WaitForIntro(start);
        waitingText.Hide();
        btnWaitingLeave.Hide();
        _matchStartTime = App.Clock.RealTime;
        PushMatchStartAnalytics();
        handleStateChange(MatchState.NotStarted, Client.State);
    }

    private IEnumerator WaitForIntro(float start)
    {
        Submit("PreIntroSync state reached, sending sync to start the intro");
        if (GameBootstrapper.otherClient is { } other)
        {
            Log("Waking AI client...");
            other.SyncMode = GenericNetworkClient.AutosyncMode.AIMode;
            other.Submit();
            Log("Other client submitted.");
        }
        Log("Waiting for intro state...");
        while (State < MatchState.Intro)
        {
            if (Client.CanStillSubmit) Submit("Sending intro sync...");
            ShowWaiting(App.Clock.RealTime - start);
            yield return null;
        }
        Log("Intro state reached");
    }

    private static void Submit(string reason)
    {
        Log(reason);
        if (Client.CanStillSubmit) Client.Submit();
    }

    private void ShowWaiting(float seconds)
    {
        if (seconds > WaitingSignAfter && !waitingText.IsOpen)
        {
            waitingText.Show();
            UIManager.Fader.loadingPanel.Hide();
            Log("Waiting PreIntro for more than a second, showing waiting sign");
        }
        if (seconds <= LeaveButtonAfter || btnWaitingLeave.IsOpen) return;
        btnWaitingLeave.Show();
        Log("Waiting PreIntro for more than 10 seconds, showing leave button");
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);
}

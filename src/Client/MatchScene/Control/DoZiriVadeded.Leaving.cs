/*
 * Takes the user out of the match and passes app pauses on to client and server. OnManualLeave
 * asks the client to leave and closes no curtain itself, while OnLeaveGame stops the client and
 * goes straight on to FadeOut. Both call Depart before they touch the client, which marks the
 * coming connection loss as expected and reports the match's end. FadeOut then chooses what the
 * closed curtain leads to: SwitchToFrontEnd or TerminateApp.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.Services;
using Zendria.Client.Ui;
using Zendria.Core.Simulation;
using Zendria.Engine;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Control;

// Every way out ends behind the closed curtain.
public sealed partial class DoZiriVadeded
{
    private bool _clientStopped;
    private bool _lastPaused;
    private float _pauseTime;

    /// <summary>A match that nobody else started leads back to the front end, too, instead of ending the game.</summary>
    public static bool HasFrontEnd { get; set; }

    /// <summary>Seconds since the match began.</summary>
    public float TimeElapsed => App.Clock.RealTime - _matchStartTime;

    /// <summary>The menu's way out. The match is told first; the scene ends when that is through.</summary>
    public void OnManualLeave()
    {
        BringLeaveForward(LeaveGrace);
        if (UIManager.Fader.IsAnimating) return;
        Depart();
        netClient?.InitiateLeave();
        menuShutter.Hide();
    }

    public void OnWaitingLeave() => OnLeaveGame();

    /// <summary>Leaves at once.</summary>
    public void OnLeaveGame()
    {
        Depart();
        // Stopping reports a lost connection, which leads here again.
        if (!_clientStopped)
        {
            // Marked before the call: a nested OnLeaveGame would otherwise call Stop again and
            // again.
            _clientStopped = true;
            netClient?.Stop();
        }
        FadeOut();
    }

    public void SwitchToFrontEnd(object? data)
    {
        GameBootstrapper.notifyQuit(false, netClient?.MatchID);
        if (HasMatch) (GameBootstrapper.lastHomeScore, GameBootstrapper.lastAwayScore) = (match.HomeScore, match.AwayScore);
        App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
    }

    public void TerminateApp(object? data)
    {
        GameBootstrapper.notifyQuit(false, "");
        App.Quit();
    }

    protected override void OnAppPause(bool paused)
    {
        // A repeated report is dropped, so suspend and resume alternate, starting with a suspend.
        if (paused == _lastPaused) return;
        _lastPaused = paused;
        EngineLog.Info("Game paused : " + paused);
        if (paused)
        {
            _pauseTime = App.Clock.RealTime;
            netClient?.OnGameSuspend();
            GameBootstrapper.netServer?.OnGameSuspend();
        }
        else
        {
            EngineLog.Info($"We're resuming after {App.Clock.RealTime - _pauseTime} seconds...");
            netClient?.OnGameResume();
            GameBootstrapper.netServer?.OnGameResume();
        }
    }

    private void Depart()
    {
        (_expectConnectionLoss, _active) = (true, false);
        // Any state but MatchOver counts as interrupted, and so does having no client at all.
        GameBootstrapper.lastInterrupted = netClient is not { State: MatchState.MatchOver };
        // Without a client the end is reported, not an abort.
        if (netClient is { State: MatchState.MatchAborted }) PushMatchAbortedAnalytics();
        else PushMatchEndAnalytics();
    }

    private void FadeOut()
    {
        // One of these is enough to go back to the front end; only if all four fail does the app
        // quit.
        if (HasFrontEnd || IsOnline || StaticData.masterClient != null || GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.LocalPractice)
        {
            FadeToFrontEnd();
            return;
        }
        UIManager.Fader.SetColor(Color.Black);
        // Set before Close, so that the callback is in place when the curtain shuts.
        UIManager.Fader.SetCloseCallback(TerminateApp, null);
        UIManager.Fader.Close();
    }

    private void FadeToFrontEnd()
    {
        UIManager.Fader.SetColor(Color.White);
        UIManager.Fader.SetCloseCallback(SwitchToFrontEnd, null);
        UIManager.Fader.Close(true);
    }
}

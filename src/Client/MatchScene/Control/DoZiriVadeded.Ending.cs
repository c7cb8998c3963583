/*
 * Announces the result of a match and leads the user out of the scene. ShowEndAnnouncement chooses
 * the words, sounds and crowd reaction from Client.EndState. OnManualLeave and OnLeaveGame both go
 * through Depart, which marks the coming loss of connection as expected and reports the match to
 * the analytics, before they touch the client. OnAppPause passes suspension and resumption on to
 * the client and to a server held in this process.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Analytics;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Control;

// How the match ended, for the user and for the crowd.
public sealed partial class DoZiriVadeded
{
    public void ShowEndAnnouncement()
    {
        EngineLog.Info($"End announcement! Shootout mode = {match.PenaltyShootoutMode}, done = {match.PenaltyShootoutDone}");
        var end = Client.EndState;
        if (end is EndStateType.HomeWon or EndStateType.AwayWon) AnnounceWinner(end == EndStateType.HomeWon ? 0 : 1);
        else if (end == EndStateType.Draw) AnnounceDraw();
        gameAudioSource.PlayOnce(sounds.matchOver);
        // Again: the last turn may have been missing from the statistics until now.
        if (!match.PenaltyShootoutMode) ShowStats();
    }

    public void ShowAbortAnnouncement() => announcer.SetText(AbortTexts.Explain(Client.AbortState, match), true);

    private void AnnounceWinner(int winner)
    {
        // Who only watches gets the winner's name, without confetti or a change in the crowd.
        if (!ActivePlayerMode) Announce(LocMan.Format("GAME_SPEC_PLAYER_WINS", (winner == 0 ? homeTeam : awayTeam).Name));
        else if (winner == MyTeamID)
        {
            Announce(LocMan.Get("GAME_END_YOU_WON"));
            winnerConfetti.Object.SetActive(true);
            Crowd.Excite(2);
            audienceController.CheerMix(true, true, 15, 0.3f, 3, 2, 1, 0.5f, 0.75f);
            stadiumInfo.React(stadiumInfo.crowdReactionWin);
        }
        else
        {
            Announce(LocMan.Get("GAME_END_YOU_LOST"));
            Crowd.Excite(0);
            stadiumInfo.React(stadiumInfo.crowdReactionLose);
        }
        // Reached from all three branches: the moods follow the winner, not the user.
        AnimationSetup.ShowMoods(this, winner);
    }

    private void AnnounceDraw()
    {
        Announce(LocMan.Get("GAME_END_DRAW"));
        // Between the 2 of a win and the 0 of a defeat.
        Crowd.Excite(1);
        if (!IsOnline || SpectatorMode) return;
        Prompts.Ask();
    }

    private void Announce(string text)
    {
        UpdateSemaphores();
        announcer.SetText(text, true);
    }

    // Every way out ends behind the closed curtain.

    private bool _clientStopped;
    private bool _lastPaused;
    private float _pauseTime;

    private MatchExit Exit => field ??= new(App);

    private MatchAnalytics Analytics => field ??= new(App.Clock);

    public void PushMatchStartAnalytics() => MatchAnalytics.PushStart(netClient);

    public void PushMatchEndAnalytics() => Analytics.PushEnd(netClient);

    public void PushMatchAbortedAnalytics() => Analytics.PushAborted(netClient);

    /// <summary>The menu's way out. The match is told first; the scene ends when that is through.</summary>
    public void OnManualLeave()
    {
        // Stands before the check, so it takes effect even during a fade; the rest is then
        // skipped, and a second press doesn't tell the client again.
        Deadline.BringForward(0);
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
            // Set before Stop, because Stop leads back into this method: the inner call must find
            // the flag set, or it would stop the client again.
            _clientStopped = true;
            netClient?.Stop();
        }
        Exit.FadeOut();
    }

    public void SwitchToFrontEnd(object? data) => Exit.ShowFrontEnd();

    public void TerminateApp(object? data) => Exit.Quit();

    protected override void OnAppPause(bool paused)
    {
        // A repeated report is dropped, so suspending and resuming take turns. The first report
        // counts only if it is a pause.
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

    /// <summary>
    /// Reads the client's state, so it has to run before the client is stopped or told to leave.
    /// </summary>
    private void Depart()
    {
        (_expectConnectionLoss, _active) = (true, false);
        // The pattern also fails on null, so a missing client counts as interrupted, like a match
        // in a state other than MatchOver.
        GameBootstrapper.lastInterrupted = netClient is not { State: MatchState.MatchOver };
        if (netClient is { State: MatchState.MatchAborted }) PushMatchAbortedAnalytics();
        else PushMatchEndAnalytics();
    }
}
